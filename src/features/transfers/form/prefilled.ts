/** What every transfer form can be opened with. Records of the operator have null where they have nothing. */
export interface Prefilled {
  recipient?: string | null;
  title?: string | null;
  amountOperation?: string | number | null;
  /** The currency of that amount, where it comes from an earlier transfer. */
  monetaryUnit?: string | null;
}

/** What a form that pays in `currency` begins with: 50 euros must not become 50 złoty. */
export const startingAmount = ({ amountOperation, monetaryUnit }: Prefilled, currency: string): string =>
  monetaryUnit && monetaryUnit !== currency ? '0' : String(amountOperation ?? '0');
