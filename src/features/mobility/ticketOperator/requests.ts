import type { DataClient } from '#/app/services/dataSource';

/** Lets the user into the ticket operator's own site for a quarter of an hour. */
export interface OperatorTemporaryLogin {
  internalId: string | number;
  code: string | number;
  validTo?: string | number;
}

export async function generateTemporaryLogin(
  client: DataClient,
): Promise<OperatorTemporaryLogin | undefined> {
  const response = await client.post<{ return?: OperatorTemporaryLogin }>(
    '/wallet/mobilet/generate-tmp-code-for-account',
    { isUnseen: true },
  );
  const login = response?.status === 200 ? response.data?.return : undefined;
  return login?.code == null || login.internalId == null ? undefined : login;
}
