import { Component, type ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useText } from '#/i18n';
import { PrimaryButton } from '#/ui/buttons/PrimaryButton';
import { font, usePalette } from '#/ui/theme';

/** A screen that can't be loaded or drawn says so and offers to try again; the rest of the app goes on. */
export class ScreenBoundary extends Component<{ children: ReactNode }, { hasFailed: boolean }> {
  state = { hasFailed: false };

  static getDerivedStateFromError = () => ({ hasFailed: true });

  render() {
    if (!this.state.hasFailed) return this.props.children;
    return <Failure onRetry={() => this.setState({ hasFailed: false })} />;
  }
}

function Failure({ onRetry }: { onRetry: () => void }) {
  const t = useText();
  const { neutral } = usePalette();
  return (
    <View style={styles.failure}>
      <Text role="alert" style={[styles.text, { color: neutral.darkGray }]}>
        {t('something_was_wrong')}
        {'\n'}
        {t('check_connection_to_the_internet')}
      </Text>
      <PrimaryButton label={t('more__try_again')} onPress={onRetry} />
    </View>
  );
}

const styles = StyleSheet.create({
  failure: { flex: 1, justifyContent: 'center', padding: 20, gap: 20 },
  text: { ...font(16), textAlign: 'center' },
});
