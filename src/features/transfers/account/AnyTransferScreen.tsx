/*
 * Shows the account transfer form as a screen of its own.
 */
import { type AccountTransfer, AccountTransferForm } from './AccountTransferForm';

export default function AnyTransferScreen(given: AccountTransfer) {
  return <AccountTransferForm {...given} />;
}
