import { format } from 'node:util';
import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, cleanup, render, screen, userEvent } from '@testing-library/react-native';
import { App } from '#/app/App';
import { endSession } from '#/app/services/endSession';
import { useNotices } from '#/app/services/notices';
import { BAD_SIGNS, PHONE, partly, SEEN_TOURS, type Stage, wholly } from './visit';

/** In milliseconds of the tests' own clock. */
const MOMENT = 100;
const PATIENCE = 10_000;

const HARMLESS = /^Non-serializable values were found in the navigation state/;

/** A view, as the test renderer tells of it. */
export interface Drawn {
  type: string;
  props: Record<string, any>;
  children: Mounted[];
  parent?: Drawn | null;
}

/** What waits behind a `Suspense` is hidden. */
type Mounted = (Drawn | { text: string }) & { isHidden?: boolean };

const isHidden = ({ props }: Drawn) => props['aria-hidden'] || props.accessibilityElementsHidden;

/** What the renderer has mounted. Its `toJSON` and `findAll` copy or wrap every view, each time they are asked. */
function mounted(): Mounted[] {
  let fiber = screen.UNSAFE_root._fiber;
  while (fiber.return) fiber = fiber.return;
  return fiber.stateNode.containerInfo.children;
}

/** The native views, but for those that `skip` names and all within them. */
function views(skip = (_view: Drawn): boolean => false): Drawn[] {
  const found: Drawn[] = [];
  const take = (view: Mounted) => {
    if (view.isHidden || 'text' in view || skip(view)) return;
    found.push(view);
    view.children.forEach(take);
  };
  mounted().forEach(take);
  return found;
}

export const viewsInFront = () => views(isHidden);

export const wordsOf = (view: Mounted): string =>
  view.isHidden ? '' : 'text' in view ? view.text : view.children.map(wordsOf).join('');

const isLoading = ({ props }: Drawn) =>
  props['aria-busy'] ||
  props.accessibilityState?.busy ||
  (props.role === 'progressbar' && (props['aria-valuenow'] ?? props.accessibilityValue?.now) === undefined);

const takesPresses = (view?: Drawn | null): boolean =>
  !view || (view.props.pointerEvents !== 'none' && takesPresses(view.parent));

/** A phone crashes at them, where the test renderer takes them without a word. */
const bareTexts = () =>
  views(({ type }) => /^(Text|TextInput)$/.test(type)).flatMap(({ type, children }) =>
    children.flatMap((child) =>
      'text' in child ? `"${child.text}" stands in a ${type}, outside of a Text` : [],
    ),
  );

/** The real root with the phone's code, under Jest's clock. It sees no layout. */
export function phoneStage(): Stage {
  const user = userEvent.setup({ advanceTimers: jest.advanceTimersByTime });
  const measured = new WeakSet<Drawn>();
  let errors: string[] = [];
  let underWay = 0;
  let asked = 0;

  // A screen's boundary swallows what is thrown; React still tells the console.
  for (const level of ['error', 'warn'] as const) {
    jest.spyOn(console, level).mockImplementation((...told) => {
      const text = format(...told);
      if (!HARMLESS.test(text)) errors.push(text.slice(0, 800));
    });
  }

  /** Much is drawn only once it has been told its size. */
  function measure(): void {
    const layout = { x: 0, y: 0, ...PHONE };
    for (const view of views()) {
      if (!view.props.onLayout || measured.has(view)) continue;
      measured.add(view);
      view.props.onLayout({ nativeEvent: { layout }, persist: () => {} });
    }
  }

  const moment = () =>
    act(async () => {
      measure();
      await jest.advanceTimersByTimeAsync(MOMENT);
    });

  async function until<Found>(find: () => Found | undefined | false, fault: string): Promise<Found> {
    for (let waited = 0; waited < PATIENCE; waited += MOMENT) {
      const found = find();
      if (found) return found;
      await moment();
    }
    throw new Error(fault);
  }

  return {
    async start(operator) {
      cleanup();
      endSession();
      await jest.advanceTimersByTimeAsync(0);
      useNotices.setState(useNotices.getInitialState());
      await AsyncStorage.clear();
      await AsyncStorage.multiSet(Object.entries(SEEN_TOURS));
      // The mocks would keep every screen that they were ever called with.
      jest.clearAllMocks();
      errors = [];
      global.fetch = (address, init) => {
        asked++;
        underWay++;
        return operator(new Request(address, init)).finally(() => underWay--);
      };
      render(<App />);
    },
    async inApp(run, given) {
      let result: unknown;
      await act(async () => {
        result = await run((globalThis as any).__zelvora, given!);
      });
      return result;
    },
    async press({ press, role }) {
      const find = () =>
        screen.queryAllByRole(role ?? 'button', { name: wholly(press), disabled: false }).find(takesPresses);
      await user.press(await until(find, `Can't reach the ${role ?? 'button'} ${press}`));
    },
    async type({ type, into }) {
      const find = () =>
        screen.queryAllByLabelText(wholly(into)).find((one) => String(one.type) === 'TextInput');
      await user.paste(await until(find, `Can't reach the field ${into}`), type);
    },
    async see(text) {
      await until(() => screen.queryAllByText(partly(text))[0], `Can't see ${text}`);
    },
    async settle(mayKeepWaiting) {
      let before = -1;
      await until(() => {
        const isQuiet = before === asked && underWay === 0;
        before = asked;
        errors.push(...bareTexts());
        return isQuiet && (mayKeepWaiting || !viewsInFront().some(isLoading));
      }, 'It keeps loading');
    },
    async faults() {
      const signs = Object.entries(BAD_SIGNS).filter(([id]) => screen.queryAllByTestId(id).length > 0);
      return [...errors, ...bareTexts(), ...signs.map(([, fault]) => fault)];
    },
  };
}
