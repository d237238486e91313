import { createContext, type ReactNode, use, useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { type Params, ScreenContext } from '#/app/services/navigation';
import { covered, OUT_OF_VIEW } from '#/ui/covered';
import { carryIntoLayer } from '#/ui/layer/Floating';
import { usePagePlace } from './pageFocus';
import { SegmentedTopTabBar } from './SegmentedTopTabBar';
import { SwipedPages } from './SwipedPages';

interface TabPage {
  name: string;
  /** A page without a label has no place in the bar; others lead to it by `navigate`. */
  label?: string;
  content: ReactNode;
}

interface TabPlace {
  /** Shows the page with that name in the same set. */
  navigate: (name: string, params?: Params) => void;
  /** What the page was opened with. */
  params: Params;
}

const TabContext = createContext<TabPlace | null>(null);
carryIntoLayer(TabContext);

/** For the pages of a tab set: the way to their neighbours. */
export function useTabs(): TabPlace {
  const place = use(TabContext);
  if (!place) throw new Error('useTabs works inside of tab pages only');
  return place;
}

/**
 * The tabs within a screen. A page is built when it is first shown and then kept. `useNavigation` gives it
 * the screen's handle, with a focus that the page has only while it is in front.
 */
export function Tabs({
  pages,
  index,
  hideTopTabBar = false,
  swipeEnabled = false,
  onChange,
}: {
  pages: TabPage[];
  /** Shows the page at this place whenever it changes. The number 0 and nothing leave it to the user. */
  index?: number | string | null;
  hideTopTabBar?: boolean;
  /** A swipe over a page leads to its neighbour. */
  swipeEnabled?: boolean;
  onChange?: (name: string) => void;
}) {
  const [shown, setShown] = useState(() => pages[index ? Number(index) : 0]?.name ?? pages[0].name);
  const [params, setParams] = useState<Record<string, Params>>({});
  const [visited, setVisited] = useState([shown]);
  if (!visited.includes(shown)) setVisited([...visited, shown]);

  const latest = useRef({ pages, onChange, shown });
  useEffect(() => {
    latest.current = { pages, onChange, shown };
  });
  const navigate = useCallback((name: string, given?: Params) => {
    const now = latest.current;
    if (!now.pages.some((page) => page.name === name)) return;
    if (given) setParams((all) => ({ ...all, [name]: { ...all[name], ...given } }));
    setShown(name);
    if (name !== now.shown) now.onChange?.(name);
  }, []);
  useEffect(() => {
    const name = index && latest.current.pages[Number(index)]?.name;
    if (name) navigate(name);
  }, [index, navigate]);

  // The field of a page that waits would keep the phone's keyboard.
  const leaveFor = useCallback<TabPlace['navigate']>(
    (name, given) => {
      Keyboard.dismiss();
      navigate(name, given);
    },
    [navigate],
  );

  const labelled = pages.filter((page) => page.label !== undefined);
  const at = labelled.findIndex((page) => page.name === shown);
  const drawn = pages
    .filter((page) => visited.includes(page.name))
    .map(({ name, content }) => (
      <Page key={name} isShown={name === shown} navigate={leaveFor} params={params[name]}>
        {content}
      </Page>
    ));
  const turnTo = (place: number) => leaveFor(labelled[place].name);
  return (
    <View style={styles.fill}>
      {!hideTopTabBar && (
        <SegmentedTopTabBar
          routeNames={labelled.map((page) => page.label as string)}
          index={at}
          onChange={turnTo}
        />
      )}
      {swipeEnabled ? (
        <SwipedPages index={at} count={labelled.length} onChange={turnTo}>
          {drawn}
        </SwipedPages>
      ) : (
        drawn
      )}
    </View>
  );
}

const NONE = {};

function Page({
  isShown,
  navigate,
  params = NONE,
  children,
}: {
  isShown: boolean;
  navigate: TabPlace['navigate'];
  params?: Params;
  children: ReactNode;
}) {
  const place = usePagePlace(isShown);
  const tabs = useMemo(() => ({ navigate, params }), [navigate, params]);
  return (
    <View style={[styles.fill, !isShown && OUT_OF_VIEW]} {...covered(!isShown)}>
      <ScreenContext value={place}>
        <TabContext value={tabs}>{children}</TabContext>
      </ScreenContext>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
