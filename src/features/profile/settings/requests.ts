import { APINames, DataSource } from '#/app/services/dataSource';

/** Tells whether the operator has it now. */
export async function saveSwitch(userId: string | number, name: string, isOn: boolean): Promise<boolean> {
  const answer = await DataSource.use(APINames.LARAVEL_WALLET).post('/wallet/configs/update', {
    body: { name: `${userId}_${name}`, value: Number(isOn) },
    statusOnly: true,
  });
  return answer?.status === 200;
}
