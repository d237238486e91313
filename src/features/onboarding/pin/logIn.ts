import type { Form } from '#/app/services/changes';
import type { Response } from '#/app/services/dataSource';
import { endSession } from '#/app/services/endSession';
import { navigate } from '#/app/services/navigation';
import { showFailure, tellEnd, toast, toastText } from '#/app/services/notices';
import { tellPushToken } from '#/app/services/pushToken';
import { screenProps, takeLoginMode } from '#/app/services/screenProps';
import { session } from '#/app/services/session';
import { Storage, walletStorage } from '#/app/services/storage';
import { recordEvent } from '#/app/services/userActions';
import { t } from '#/i18n';
import { PushNotifications } from '#/platform/outside/push';
import { ValidationAlertPartial } from '#/ui/layer/ValidationAlert';
import { areRequiredGiven } from '../consents/agreements';
import { checkAgreements } from '../consents/requests';
import { checkByPhone } from '../phone/checkByPhone';
import { logoutSocial } from '../social/keptLogin';
import { tellFailure } from '../start/tellFailure';
import { LOCKED, lockedText, type PinAnswer, WRONG, wrongPinText } from './refusals';
import { sendPin, sendSocialLogin, storePin } from './requests';
import { storedPin } from './storedPin';

/**
 * What the pad does after a PIN was sent. "again": nobody knows whether it was right, so it stays and can be
 * sent once more; "anew": another one is typed; "left": the user has been led elsewhere.
 */
export type Outcome = 'again' | 'anew' | 'left';

interface Step {
  pin: string;
  /** False once the user has gone back: then nothing may lead them anywhere. */
  isHere: () => boolean;
}

const TOO_SIMPLE = 1008;

export const isSocial = async () => (await walletStorage.read('loginMode')) === 'social';

async function toLoginStart(): Promise<Outcome> {
  navigate((await isSocial()) ? 'NonMemberSocial' : 'NonMemberPhone', { isLogin: true });
  return 'left';
}

/** Nothing when the PIN was accepted. A refusal comes as 200 or as 400. */
async function refusal(answer: Response<PinAnswer> | undefined): Promise<Outcome | undefined> {
  const { status, code, data } = answer?.data ?? ({} as PinAnswer);
  if (answer?.status === 200 && status !== 'error') return undefined;
  if (code === TOO_SIMPLE) {
    ValidationAlertPartial(t('pin_change__validation'));
    return 'anew';
  }
  if (code === WRONG) {
    ValidationAlertPartial(wrongPinText(data));
    return 'anew';
  }
  if (code === LOCKED) {
    toast(lockedText(data), 'long');
    return toLoginStart();
  }
  if (!answer || answer.status >= 500) {
    tellFailure(answer);
    return 'again';
  }
  // The attempt is too old, or the account was closed meanwhile: the number check tells which.
  showFailure(t('error__somethingWasWrong'));
  return toLoginStart();
}

/** From a PIN to the wallet. Whatever doesn't need the other is asked for at once. */
export async function logIn({ pin, isHere }: Step): Promise<Outcome> {
  const isBySocial = await isSocial();
  const answer = await (isBySocial ? sendSocialLogin() : sendPin(pin));
  if (!isHere()) return 'left';
  const refused = await refusal(answer);
  if (refused) return refused;

  const token = answer?.data.data?.token;
  if (token) session.setToken(token);
  if (!isBySocial) void storedPin.keep(pin);
  const validity = await session.isValid();
  if (!isHere()) return 'left';
  if (!validity || validity.status >= 500) {
    tellFailure(validity);
    return 'again';
  }
  if (validity.data?.status !== 'ok' && !validity.data?.wakeUp) {
    showFailure(t('error__somethingWasWrong'));
    return toLoginStart();
  }

  session.setShouldLoginAgain(Storage.CONST.NO);
  void PushNotifications.getToken().then(tellPushToken);
  const [hasUser, reset, agreements] = await Promise.all([
    screenProps().getUser(),
    session.needResetEndpoints(),
    checkAgreements(),
    takeLoginMode(),
  ]);
  if (!isHere()) return 'left';
  if (!hasUser || reset?.status !== 200) {
    tellFailure(reset?.status === 200 ? undefined : reset);
    return 'again';
  }
  if ((await walletStorage.read('needResetEndpoints')) === Storage.CONST.YES) {
    endSession();
    // Or the first screen would let the user in again, and so on for ever.
    await logoutSocial();
    navigate('Introduce');
    return 'left';
  }
  session.login();
  if (agreements && !areRequiredGiven(agreements)) navigate('MemberAgreements', { agreements });
  else navigate('MemberHome');
  return 'left';
}

/** Gives the account its PIN. Nothing when it has it now. */
export async function createPin(form: Form, { pin, isHere }: Step): Promise<Outcome | undefined> {
  const outcome = await storePin(form, pin);
  if (!isHere()) return 'left';
  if (outcome.kind === 'refused') return refusal({ status: outcome.status, data: outcome.body });
  if (outcome.kind !== 'done') {
    tellEnd(outcome);
    return 'again';
  }
  recordEvent('sign_up_end');
  // A new PIN ends all sessions of the account, this one too. The empty one of a social account ends none.
  if (pin) session.setToken('');
  return undefined;
}

/** The first login with a new PIN begins with the number again, where there is one. */
export async function logInAfterCreation(step: Step): Promise<Outcome> {
  if (await isSocial()) return logIn(step);
  const answer = await checkByPhone(step.isHere);
  if (!step.isHere()) return 'left';
  if (answer?.status === 200) return logIn(step);
  if (answer?.status === 400) {
    toastText('pin_change__login', 'long');
    return toLoginStart();
  }
  tellFailure(answer);
  return 'again';
}
