/** What every transfer form can be opened with. Records of the operator have null where they have nothing. */
export interface Prefilled {
  recipient?: string | null;
  title?: string | null;
  amountOperation?: string | number | null;
}
