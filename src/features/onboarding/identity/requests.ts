import { APINames, DataSource } from '#/app/services/dataSource';
import { failureText, refusalText } from '#/app/services/notices';
import { LOCKED, lockedText, type PinAnswer, WRONG, wrongPinText } from '../pin/refusals';

type PinVerdict = { isRight: true } | { isRight: false; message: string };

/** Asks whether it is the PIN of who is logged in. Nothing but the operator's own "ok" is a yes. */
export async function checkPin(pin: string): Promise<PinVerdict> {
  const answer = await DataSource.use(APINames.LARAVEL_WALLET).read<PinAnswer>('/wallet/users/pin/check', {
    body: { pin },
  });
  if (!answer) return { isRight: false, message: failureText() };
  const { status, code, data } = answer.data ?? {};
  if (answer.status === 200 && status === 'ok') return { isRight: true };
  if (code === WRONG && data) return { isRight: false, message: wrongPinText(data) };
  if (code === LOCKED && data) return { isRight: false, message: lockedText(data) };
  return { isRight: false, message: refusalText(answer.status) };
}
