import { Animated, StyleSheet } from 'react-native';
import { useText } from '#/i18n';
import type { GlyphName } from '#/ui/artwork/Glyph';
import { TextAction } from '#/ui/buttons/TextAction';
import { useEntrance } from '#/ui/motion';
import { Text } from '#/ui/Text';
import { font, useLinkText, usePalette } from '#/ui/theme';
import { InfoCard } from './InfoCard';

/** A notice that the user can ask not to see again. The owner remembers that, and draws it no more. */
export function DismissibleInfoCard({
  data = [],
  sign = 'exclamation',
  onDontShowPress = () => {},
}: {
  /** The parts of one running text; a part with `onPress` is a link. */
  data?: { text: string; onPress?: () => void }[];
  sign?: GlyphName;
  onDontShowPress?: () => void;
}) {
  const t = useText();
  const { neutral } = usePalette();
  const link = useLinkText();
  const entrance = useEntrance({ y: -40 });
  return (
    <Animated.View style={[styles.box, entrance]}>
      <InfoCard sign={sign} isContentText={false}>
        <Text style={[styles.text, { color: neutral.darkGray }]}>
          {data.map(({ text, onPress }, index) =>
            onPress ? (
              <Text
                key={`${index} ${text}`}
                role="link"
                onPress={() => onPress()}
                style={[font(12, 'medium'), link]}
              >
                {text}
              </Text>
            ) : (
              text
            ),
          )}
        </Text>
        <TextAction
          fontSize={10}
          label={t('dont_show_again')}
          onPress={() => onDontShowPress()}
          style={styles.dismiss}
        />
      </InfoCard>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  box: { width: '100%' },
  text: { ...font(12), width: '100%', textAlign: 'justify' },
  // The finger's room reaches into the card's padding.
  dismiss: { width: '100%', marginBottom: -16 },
});
