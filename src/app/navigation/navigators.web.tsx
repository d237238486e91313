// In browsers the library's navigators only show one screen and hide the others, but redraw frames for headers and
// transitions at every press. These do without them.
import {
  createNavigatorFactory,
  type NavigationState,
  StackRouter,
  TabRouter,
  useNavigationBuilder,
} from '@react-navigation/native';
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

interface Props {
  initialRouteName: string;
  children: ReactNode;
}

const scene = (key: string, isShown: boolean, content: ReactNode) => (
  <View key={key} aria-hidden={!isShown} style={[styles.scene, !isShown && styles.hidden]}>
    {content}
  </View>
);

function Stack(props: Props) {
  const { state, descriptors, render } = useNavigationBuilder(StackRouter, props);
  const shown = state.routes[state.index].key;
  return render(
    <View style={styles.stack}>
      {
        // In the order of their opening: a screen that was moved in the page would lose its place and its frames.
        state.routes
          .map(({ key }) => key)
          .sort()
          .map((key) => scene(key, key === shown, descriptors[key].render()))
      }
    </View>,
  );
}

/** A tab is made when it is first shown, and then kept. */
function Tabs({ tabBar, ...props }: Props & { tabBar: (bar: { state: NavigationState }) => ReactNode }) {
  const { state, descriptors, render } = useNavigationBuilder(TabRouter, props);
  const shown = state.routes[state.index].key;
  const [visited, setVisited] = useState([shown]);
  if (!visited.includes(shown)) setVisited([...visited, shown]);
  return render(
    <>
      <View style={styles.tabs}>
        {state.routes.map(
          ({ key }) => visited.includes(key) && scene(key, key === shown, descriptors[key].render()),
        )}
      </View>
      {tabBar({ state })}
    </>,
  );
}

export const createStack = createNavigatorFactory(Stack);
export const createTabs = createNavigatorFactory(Tabs);

const styles = StyleSheet.create({
  scene: { ...StyleSheet.absoluteFill },
  hidden: { display: 'none' },
  stack: { flex: 1 },
  tabs: { flex: 1, overflow: 'hidden' },
});
