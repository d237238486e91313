import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { activity } from '#/app/services/activity';
import { useText } from '#/i18n';
import { PageFrame, type PageFrameProps } from '#/platform/PageFrame';
import { PrimaryButton } from './buttons/PrimaryButton';
import { LoadingOverlay } from './LoadingOverlay';
import { font, usePalette } from './theme';

/**
 * Somebody else's page within a screen, such as that of a payment operator. It fills the space it gets. The
 * owner can follow its addresses, take its messages, and run scripts in it.
 */
export function EmbeddedPage({
  onAddress,
  ...page
}: Omit<PageFrameProps, 'onLoaded' | 'onFailed' | 'onAddress'> & {
  /** Of the web; `webAddress` checks those that come from outside. */
  address: string;
  title: string;
  /** Tells where the page has moved on to. Phones tell the same address several times. */
  onAddress?: PageFrameProps['onAddress'];
}) {
  const t = useText();
  const { neutral } = usePalette();
  const [attempt, setAttempt] = useState(0);
  const [state, setState] = useState<'loading' | 'shown' | 'failed'>('loading');
  return (
    <View style={styles.page}>
      {state === 'failed' ? (
        <View role="alert" style={styles.failure}>
          <Text style={[font(16), styles.text, { color: neutral.darkGray }]}>
            {`${t('something_was_wrong')}\n${t('check_connection_to_the_internet')}`}
          </Text>
          <PrimaryButton
            inverted
            label={t('more__try_again')}
            onPress={() => {
              setAttempt(attempt + 1);
              setState('loading');
            }}
          />
        </View>
      ) : (
        <PageFrame
          key={attempt}
          {...page}
          onAddress={(...present) => {
            // Who fills in a page is there, though his touches don't reach us.
            activity.report();
            onAddress?.(...present);
          }}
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
  failure: { flex: 1, justifyContent: 'center', gap: 20, paddingHorizontal: 40 },
  text: { textAlign: 'center' },
});
