import { t } from '#/i18n';
import { type AppStateName, watchAppState } from '#/platform/device/appState';
import { watchUserActivity } from '#/platform/input/userActivity';
import { watchNetwork } from '#/platform/outside/network';
import { activity } from './services/activity';
import { type Cancel, clock } from './services/clock';
import { reportConnection } from './services/connection';
import { signer } from './services/dataSource';
import { endSession, onSessionEnd } from './services/endSession';
import { logOut } from './services/logOut';
import { navigate } from './services/navigation';
import { toast } from './services/notices';
import { screenProps } from './services/screenProps';
import { session } from './services/session';
import { Storage } from './services/storage';

const IDLE_LIMIT = { sms: 300_000, social: 1_800_000 };
const WARNING = 30_000;
const REFRESH_AFTER = 10_000;
const LONGEST_ABSENCE = 300_000;
const LOOK_AGAIN = 10_000;
/** Between two masts, or from one network to the next, a phone has none for a moment. */
const SHORT_GAP = 3_000;

const isSocial = () => screenProps().loginMode === 'social';

/** The operator has ended the session: after a new PIN, for instance. The user is told before the next login. */
function beRefused(): void {
  // Within a login its own steps say what went wrong.
  if (!session.isLoggedIn()) return;
  endSession();
  navigate('Errors', { errorType: 'token' });
}

let timers: Cancel[] = [];
/** A sleeping computer stops its timers, but not its clock. */
let idleAt = Number.POSITIVE_INFINITY;

function stopIdleTimer(): void {
  for (const cancel of timers) cancel();
  timers = [];
  idleAt = Number.POSITIVE_INFINITY;
}

function restartIdleTimer(): void {
  stopIdleTimer();
  if (!session.isLoggedIn()) return;
  const limit = isSocial() ? IDLE_LIMIT.social : IDLE_LIMIT.sms;
  idleAt = clock.now() + limit;
  timers = [
    clock.after(limit, logOut),
    clock.after(limit - WARNING, () => {
      if (screenProps().loginMode !== 'sms') return;
      toast(`${t('logging_out_01')}${WARNING / 1000}${t('logging_out_02')}`, 'long');
    }),
  ];
}

function endIfIdle(): void {
  if (clock.now() > idleAt) logOut();
}

/** The first touch after a night must not pass for one of the same visit. */
function noteActivity(): void {
  endIfIdle();
  restartIdleTimer();
}

function leave(): void {
  stopIdleTimer();
  session.setShouldLoginAgain(Storage.CONST.NO);
  // A call and then the home key: the absence began with the first.
  if (!session.getToBackgroundTimestamp()) session.setToBackgroundTimestamp(String(clock.now()));
}

function comeBack(): void {
  const time = clock.now() - Number(session.getToBackgroundTimestamp());
  session.setToBackgroundTimestamp(undefined);
  // Nobody knows how long, when the clock was set back meanwhile: then it was too long.
  const absence = time >= 0 ? time : Number.POSITIVE_INFINITY;
  restartIdleTimer();
  if (!session.isLoggedIn() || absence < REFRESH_AFTER) return;
  const props = screenProps();
  const { checkNotifications, checkUnreadNotifications, checkUnreadEmails, getUser } = props;
  // Money may have come, or gone by a card, meanwhile.
  props.getAvailableResources();
  checkNotifications();
  checkUnreadNotifications();
  checkUnreadEmails();
  getUser();
  if (absence > LONGEST_ABSENCE) logOut();
  else session.setShouldLoginAgain(Storage.CONST.NO);
}

let isOffline = false;
let gap: Cancel | undefined;

/** Only a loss that lasts counts, and only while the user is there: asleep, phones cut the network themselves. */
function judgeConnection(): void {
  gap?.();
  const isLost = isOffline && screenProps().appState === 'active';
  gap = isLost ? clock.after(SHORT_GAP, () => reportConnection(false)) : undefined;
}

function followNetwork(isConnected: boolean): void {
  isOffline = !isConnected;
  if (isConnected) reportConnection(true);
  judgeConnection();
}

function follow(state: AppStateName): void {
  const { appState, setState } = screenProps();
  if (state === 'active' && appState !== 'active') comeBack();
  else if (state !== 'active') leave();
  setState({ appState: state });
  judgeConnection();
}

/** Guards an open session against idling, long absence and a lost network, for the life of the app. */
export function watchSession(): () => void {
  signer.onRefused = beRefused;
  const ends = [
    watchAppState(follow),
    watchUserActivity(activity.report),
    activity.watch(noteActivity),
    clock.every(LOOK_AGAIN, endIfIdle),
    onSessionEnd(stopIdleTimer),
    watchNetwork(followNetwork),
    () => gap?.(),
    stopIdleTimer,
  ];
  restartIdleTimer();
  return () => {
    for (const end of ends) end();
  };
}
