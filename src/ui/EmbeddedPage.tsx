import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { activity } from '#/app/services/activity';
import { openAddress } from '#/app/services/openAddress';
import { PageFrame, type PageFrameProps } from '#/platform/frames/PageFrame';
import { LoadFailure } from './LoadFailure';
import { LoadingOverlay } from './LoadingOverlay';

/**
 * Somebody else's page within a screen, such as that of a payment operator. It fills the space it gets. The
 * owner can follow its addresses, take its messages, and run scripts in it.
 */
export function EmbeddedPage({
  onAddress,
  ...page
}: Omit<PageFrameProps, 'onLink' | 'onLoaded' | 'onFailed' | 'onAddress' | 'onActivity'> & {
  /** Of the web; `webAddress` checks those that come from outside. */
  address: string;
  title: string;
  /** Tells where the page has moved on to. Phones tell the same address several times. */
  onAddress?: PageFrameProps['onAddress'];
}) {
  const [attempt, setAttempt] = useState(0);
  const [state, setState] = useState<'loading' | 'shown' | 'failed'>('loading');
  return (
    <View style={styles.page}>
      {state === 'failed' ? (
        <LoadFailure
          mayBeOffline
          onRetry={() => {
            setAttempt(attempt + 1);
            setState('loading');
          }}
        />
      ) : (
        <PageFrame
          key={attempt}
          {...page}
          onAddress={(...present) => {
            // Who fills in a page is there, though the touches don't reach us.
            activity.report();
            onAddress?.(...present);
          }}
          onActivity={activity.report}
          onLink={openAddress}
          onLoaded={() => setState((before) => (before === 'failed' ? before : 'shown'))}
          onFailed={() => setState('failed')}
        />
      )}
      {state === 'loading' && <LoadingOverlay />}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, width: '100%' },
});
