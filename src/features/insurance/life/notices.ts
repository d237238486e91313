/*
 * Shows two Polish toasts for the life insurance forms: one on request when there is nothing to
 * load, one on opening when `renewData` is given.
 */
import { toast } from '#/app/services/notices';
import { useOpening } from '#/app/services/useOpening';
import type { RenewedPolicy } from './product';

export const tellProfileIsEmpty = () => toast('Brak danych do wczytania. Uzupełnij je w profilu', 'long');

/** Tells why a form opens filled in. */
export function useRenewalNotice(renewData: RenewedPolicy | undefined): void {
  useOpening(() => {
    if (renewData) toast('Wczytuję dane z poprzedniej polisy...');
  });
}
