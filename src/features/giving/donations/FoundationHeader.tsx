/*
 * Heads both tabs of a foundation with a back button, logo, name, description and, where there is
 * one, a web address to open. It takes the foundation's fields directly as props, so callers
 * spread the record into it. It holds no state, and only the logo moves on entrance.
 */
import { Animated, StyleSheet, View } from 'react-native';
import { useNavigation } from '#/app/services/navigation';
import { openAddress } from '#/app/services/openAddress';
import { useText } from '#/i18n';
import { Glyph } from '#/ui/artwork/Glyph';
import { SectionLabel } from '#/ui/blocks/SectionLabel';
import { LinkButton } from '#/ui/buttons/LinkButton';
import { useEntrance } from '#/ui/motion';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { EDGE_COLOR, font, usePalette } from '#/ui/theme';
import { FoundationLogo } from './FoundationLogo';
import type { Foundation } from './requests';

export function FoundationHeader({ name, logo, description, url }: Foundation) {
  const t = useText();
  const { goBack } = useNavigation();
  const { neutral, primary } = usePalette();
  const entrance = useEntrance({ y: -30 });
  // The address is turned into a real boolean before `&&`. An empty one would otherwise leave the
  // string itself as a child outside a Text, which React Native doesn't accept.
  return (
    <>
      <View style={styles.row}>
        <Press aria-label={t('go_back')} onPress={goBack} style={styles.back}>
          <Glyph name="chevron-left" size={32} color={primary.main} />
        </Press>
        <Animated.View style={entrance}>
          <FoundationLogo logo={logo} size={90} />
        </Animated.View>
        <Text role="heading" aria-level={1} style={[styles.name, { color: neutral.darkGray }]}>
          {name}
        </Text>
      </View>
      <SectionLabel label={t('description')} />
      <Text style={[styles.description, { color: neutral.darkGray }]}>{description}</Text>
      {!!url && (
        <LinkButton
          label={url}
          onPress={() => void openAddress(url)}
          labelStyle={font(13)}
          style={styles.link}
        />
      )}
    </>
  );
}

/**
 * The back button is 44 square around a glyph of 32, to give the finger more room. The name takes
 * the rest of the row and wraps there, and the link can't grow wider than the page.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingTop: 20, paddingBottom: 5 },
  back: { width: 44, height: 44, justifyContent: 'center' },
  name: { ...font(18, 'semiBold'), flex: 1, marginStart: 14 },
  description: { ...font(14), paddingTop: 10, borderTopWidth: 1, borderColor: EDGE_COLOR },
  link: { alignSelf: 'flex-start', maxWidth: '100%' },
});
