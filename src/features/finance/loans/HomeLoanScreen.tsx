import { useEffect } from 'react';
import { useNavigation } from '#/app/services/navigation';
import { useText } from '#/i18n';
import { Tabs } from '#/ui/tabs/Tabs';
import { LoanHistory } from './LoanHistory';
import { NewLoan } from './NewLoan';

interface Props {
  /** 1 shows the user's applications. */
  index?: number;
}

export default function HomeLoanScreen({ index }: Props) {
  const t = useText();
  const { setParams } = useNavigation<Props>();
  // The tabs follow a change only: taken back, the same wish counts again.
  useEffect(() => {
    if (index) setParams({ index: 0 });
  }, [index, setParams]);
  return (
    <Tabs
      index={index}
      pages={[
        { name: 'NewLoan', label: t('new_loan'), content: <NewLoan /> },
        { name: 'History', label: t('my_conclusions'), content: <LoanHistory /> },
      ]}
    />
  );
}
