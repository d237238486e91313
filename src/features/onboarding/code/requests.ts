import { APINames, DataSource, serviceHeaders } from '#/app/services/dataSource';
import { attempt } from '../phone/checkByPhone';

const wallet = () => DataSource.use(APINames.LARAVEL_WALLET);

/** The token comes with the status "ok", a text or its key with any other. */
interface CodeVerdict {
  status: string;
  code?: number;
  data: { token: string };
  message?: string;
}

export const checkCode = (code: string) =>
  wallet().read<CodeVerdict | null>('/users/check-code', {
    headers: serviceHeaders(),
    body: { ...attempt(), code },
  });

/** An `smsMessage` in the answer says that the SMS couldn't be sent. */
export const sendNewCode = () =>
  wallet().post<{ smsMessage?: unknown } | undefined>('/users/send-new-verification-code', {
    headers: serviceHeaders(),
    body: attempt(),
    statusOnly: true,
  });
