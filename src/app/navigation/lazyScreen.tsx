import { type ComponentType, useEffect, useReducer, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Spinner } from '#/ui/Spinner';

export type Load<Props extends object = object> = () => Promise<{ default: ComponentType<Props> }>;

/** A component that is loaded when it is first shown. `React.lazy` would hold it back for 300 ms more. */
export function lazyScreen<Props extends object>(load: Load<Props>, Waiting: ComponentType = Loading) {
  let Loaded: ComponentType<Props> | undefined;
  const preload = async () => {
    Loaded = (await load()).default;
  };
  function LazyScreen(props: Props) {
    const [, refresh] = useReducer((count: number) => count + 1, 0);
    const [failure, setFailure] = useState<{ error: unknown }>();
    useEffect(() => {
      if (!Loaded) preload().then(refresh, (error) => setFailure({ error }));
    }, []);
    // The boundary around every screen offers to try again.
    if (failure) throw failure.error;
    return Loaded ? <Loaded {...props} /> : <Waiting />;
  }
  return Object.assign(LazyScreen, { preload });
}

const Loading = () => (
  <View style={styles.loading}>
    <Spinner />
  </View>
);

const styles = StyleSheet.create({
  loading: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
