/** Of a travel policy, as much as its renewal needs. */
interface RenewablePolicy {
  details?: {
    insureds?: { data?: { birth_date?: string; first_name?: string; last_name?: string } }[] | null;
  } | null;
}

export interface RenewData {
  insuredAmount: number;
  insuredData: { birthDate?: string; firstName?: string; lastName?: string }[];
}

/** What a new calculation of a travel insurance starts with: the persons of an earlier policy, or one to be named. */
export function renewDataPrepare({ details }: RenewablePolicy = {}): RenewData {
  const insuredData = (details?.insureds ?? []).map(({ data }) => ({
    birthDate: data?.birth_date,
    firstName: data?.first_name,
    lastName: data?.last_name,
  }));
  return { insuredAmount: insuredData.length || 1, insuredData };
}
