import { type Cents, nextId } from '../shared/ledger';
import type { Books } from '../shared/operations';
import { newToken } from '../shared/secrets';
import { type Account, type Operation, part, type State } from '../shared/state';
import type { Persons } from './persons';
import type { Product, Wish } from './products';

/** All that was agreed on: only the payment is missing. */
export interface Contract {
  wish: Wish;
  product: Product;
  premium: Cents;
  persons: Persons;
  /** Make, model and plate, with Car Assistance. */
  car?: string;
}

export interface Policy extends Contract {
  id: string;
  number: string;
  /** Whoever knows it may fetch the document. */
  checksum: string;
  owner: string;
  at: number;
}

export const policiesOf = (state: State) => part<Policy[]>(state, 'policies', () => []);

function detailsOf({ id, number, checksum, persons }: Policy) {
  const holder = persons.insurancePolicyHolder;
  return {
    policy_number: number,
    policy_id: id,
    checksum,
    policy_holder: { ...holder, document_type: holder.data.document_type },
    insureds: persons.insuranceInsureds,
    salarieds: persons.insuranceSalarieds ?? null,
  };
}

/** The operation that paid for it tells what it cost in the end, and gets its details. */
export function issue(
  { state, clock }: Books,
  owner: Account,
  contract: Contract,
  payment?: Operation,
): void {
  const id = nextId(state);
  const policy: Policy = {
    ...contract,
    id: String(id),
    number: `${contract.wish.kind === 'travel' ? 'TW' : 'PPI'}-${200_000 + id}`,
    checksum: newToken(),
    owner: owner.uuid,
    at: payment?.at ?? clock.now(),
    premium: payment?.amount ?? contract.premium,
  };
  policiesOf(state).push(policy);
  if (payment) payment.details = { userInsurance: detailsOf(policy) };
}

/** Unlike the wallet's own services, the insurer writes its times in UTC. */
const utcText = (moment: string | number) => new Date(moment).toISOString().slice(0, 19).replace('T', ' ');

export const showPolicy = (policy: Policy) => ({
  insuranceType: policy.wish.kind === 'travel' ? 'insuranceTuEuropaTravel' : 'insuranceTuEuropaPPI',
  documentValidFrom: utcText(policy.wish.start),
  documentValidTo: utcText(policy.wish.end),
  createdAt: utcText(policy.at),
  documentValue: policy.premium / 100,
  documentCurrency: 'PLN',
  details: detailsOf(policy),
});
