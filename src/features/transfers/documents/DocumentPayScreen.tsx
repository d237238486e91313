/*
 * Puts the payment form and the bill's preview side by side as two tabs. The props are split
 * between them: path, name, type and details go to the preview, all the rest to the form, which is
 * told that it is among the bills.
 */
import { useText } from '#/i18n';
import { Tabs } from '#/ui/tabs/Tabs';
import { type AccountTransfer, AccountTransferForm } from '../account/AccountTransferForm';
import { DocumentPreview, type Previewed } from './DocumentPreview';

/** The payment of a bill, with the bill at hand to look something up. */
export default function DocumentPayScreen({
  path,
  fileName,
  fileType,
  data,
  ...transfer
}: Previewed & Omit<AccountTransfer, 'transferData'>) {
  const t = useText();
  return (
    <Tabs
      pages={[
        {
          name: 'DocumentPayForm',
          label: t('pay'),
          content: <AccountTransferForm {...transfer} isAmongBills />,
        },
        {
          name: 'DocumentPayFullScreen',
          label: t('preview'),
          content: <DocumentPreview path={path} fileName={fileName} fileType={fileType} data={data} />,
        },
      ]}
    />
  );
}
