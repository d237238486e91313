import { UNREADABLE } from '#/app/services/dataSource';
import { replace } from '#/app/services/navigation/go';
import { activeRoute, update } from '#/app/services/navigation/service';
import { closeFailure, dismissToasts, useNotices } from '#/app/services/notices';
import { forgetLists } from '#/app/services/pagedList';
import { t } from '#/i18n';
import type { AnySight } from '.';
import { sentOddly } from './oddAnswers';
import { type Drawn, viewsInFront, wordsOf } from './phoneStage';
import { BAD_SIGNS, partly, type Stage, visit } from './visit';

type Operator = (request: Request) => Promise<Response>;

async function changed(answer: Response, change: (body: any) => unknown): Promise<Response> {
  if (!answer.headers.get('Content-Type')?.includes('json')) return answer;
  return new Response(JSON.stringify(change(await answer.json())), answer);
}

/** The ways in which every answer goes wrong. */
const FAILURES = {
  'a 500': async () => Response.json({ message: 'Server Error' }, { status: 500 }),
  'data null': async (request: Request, operator: Operator) =>
    // A body without that field is the data itself.
    changed(await operator(request), (body) => (body?.data === undefined ? null : { ...body, data: null })),
};

export type Failure = keyof typeof FAILURES;

/** Asked beside the user's way, which goes on without them. */
const SIDE_REQUESTS = /\/documents\/send$/;

const GARBAGE = /\b(undefined|null|NaN|Invalid Date)\b|\[object /;

const textsInView = () =>
  viewsInFront()
    .filter(({ type }) => type === 'Text')
    .map(wordsOf);

const isWayOn = ({ props }: Drawn) =>
  /^(button|link|tab|menuitem)$/.test(props.role ?? props.accessibilityRole) &&
  !props.accessibilityState?.disabled &&
  (props['aria-label'] ?? props.accessibilityLabel) !== t('more__help');

const isFailureInView = () => viewsInFront().some(({ props }) => props.testID === 'loadFailure');

/** One visit, with an operator that can be made to fail and a note of what was asked and shown. */
class Trial {
  readonly stage: Stage;
  /** Asked before every answer. */
  fails = (): boolean => false;
  hasFailed = false;
  /** The sight's step that is under way, and the key of the screen on which it was made. */
  step = { number: -1, on: '' };
  readonly asked: { what: string; by: string; during: Trial['step'] }[] = [];
  readonly texts = new Set<string>();

  constructor(
    stage: Stage,
    private readonly sight: AnySight,
    failure: Failure,
  ) {
    const counted =
      <Step>(make: (step: Step) => Promise<void>) =>
      (step: Step) => {
        this.noteTexts();
        this.step = { number: this.step.number + 1, on: activeRoute().key };
        return make(step);
      };
    const answer = async (request: Request, operator: Operator) => {
      const { name, key } = activeRoute();
      const path = new URL(request.url).pathname.replace(/[^/]*\d[^/]*/g, '*');
      this.asked.push({ what: `${name} ${path}`, by: key, during: this.step });
      if (!this.fails()) return changed(await operator(request), (body) => sentOddly(body));
      this.hasFailed = true;
      return FAILURES[failure](request, operator);
    };
    this.stage = {
      ...stage,
      press: counted(stage.press),
      type: counted(stage.type),
      start: (operator) => stage.start((request) => answer(request, operator)),
    };
  }

  noteTexts(): void {
    for (const text of textsInView()) this.texts.add(text);
  }

  /** Lets the clock run, for what is asked or said only after a pause. */
  async until(isThere: () => boolean): Promise<boolean> {
    for (let turn = 0; turn < 20 && !isThere(); turn++) await this.stage.settle(true);
    return isThere();
  }

  /** What is wrong with the screen in front now that its answers fail. It has to tell so where `isTold` is given. */
  async judge(isTold?: (text: string) => boolean): Promise<string[]> {
    const { stage, sight } = this;
    const faults: string[] = [];
    try {
      await stage.settle(sight.keepsWaiting);
      if (isTold && !(await this.until(() => textsInView().some(isTold)))) faults.push('It says nothing');
      faults.push(...textsInView().flatMap((text) => (GARBAGE.test(text) ? `It shows "${text}"` : [])));

      if (useNotices.getState().failure) {
        await stage.inApp(closeFailure);
        await stage.settle(sight.keepsWaiting);
      }
      if (!viewsInFront().some(isWayOn)) faults.push('It offers no way on');

      this.fails = () => false;
      for (let part = 0; part < 3 && isFailureInView(); part++) {
        await stage.press({ press: t('retry') });
        await stage.settle(sight.keepsWaiting);
      }
    } catch (error) {
      faults.push(error instanceof Error ? error.message : String(error));
    }
    // An answer that its caller can't read counts as none: what matters is what the screen makes of that.
    const others = (await stage.faults()).filter((fault) => !fault.startsWith(UNREADABLE));
    return [...new Set([...others, ...faults])].map((fault) =>
      fault === BAD_SIGNS.loadFailure ? "Trying again doesn't help" : fault,
    );
  }
}

/** Goes the sight's way with answers that fail whenever `fails` says so, and tells what is wrong where it ends. */
export async function visitFailing(
  stage: Stage,
  sight: AnySight,
  failure: Failure,
  fails: (step: number) => boolean,
  isTold?: (text: string) => boolean,
): Promise<string[]> {
  const trial = new Trial(stage, sight, failure);
  trial.fails = () => fails(trial.step.number);
  // That it doesn't get to the sight is no fault now.
  await visit(trial.stage, { ...sight, shows: undefined });
  return (await trial.until(() => trial.hasFailed)) ? trial.judge(isTold) : ['No answer has failed'];
}

/** Screens and their requests that have been made to fail. What several sights share is tried with the first. */
const tried = new Set<string>();

function isUntried(kind: string, asked: Trial['asked']): boolean {
  const before = tried.size;
  for (const { what } of asked) tried.add(`${kind} ${what}`);
  return tried.size > before;
}

/**
 * Visits a sight as usual. Then every answer fails: its screen opens anew with the same parameters, and each step
 * at which a screen asked something is made once more. Nothing may crash, load for ever or leave no way on.
 */
export async function visitAndFail(stage: Stage, sight: AnySight, failure: Failure): Promise<string[]> {
  const { steps = [], shows } = sight;
  const trial = new Trial(stage, sight, failure);
  const faults = await visit(trial.stage, sight);
  if (faults.length > 0) return faults;
  trial.noteTexts();
  const asked = [...trial.asked];
  const usual = new Set(trial.texts);
  // Without data a screen may be empty, and a press may have done its work. A 500 leaves no doubt.
  const isNew = failure === 'a 500' ? (text: string) => !usual.has(text) : undefined;

  const { key, name, params } = activeRoute();
  const atOpening = asked.filter(({ by, during }) => by === key && during.on !== key);
  if (isUntried('opening', atOpening)) {
    const isTold =
      isNew && shows && trial.step.on !== key
        ? (text: string) => isNew(text) || partly(shows).test(text)
        : undefined;
    trial.fails = () => true;
    await stage.inApp(() => {
      dismissToasts();
      // The screen that goes would hand its rows to the one that comes.
      forgetLists();
      update((state) => replace(state, key, name, params));
    });
    if (activeRoute().key === key) return ["It hasn't opened anew"];
    faults.push(...(await trial.judge(isTold)).map((fault) => `Opened with ${failure}: ${fault}`));
  }

  for (const [last, step] of steps.entries()) {
    const own = asked.filter(({ by, during }) => during.number === last && by === during.on);
    if (!isUntried('step', own)) continue;
    const isAwaited = 'press' in step && !own.every(({ what }) => SIDE_REQUESTS.test(what));
    const way = { ...sight, steps: steps.slice(0, last + 1) };
    const found = await visitFailing(stage, way, failure, (at) => at >= last, isAwaited ? isNew : undefined);
    faults.push(...found.map((fault) => `Step ${last + 1} with ${failure}: ${fault}`));
  }
  return faults;
}
