/*
 * Draws the assistant's top bar and the menu that floats below it. Choosing an entry closes the
 * menu and writes tabIndex to the route's params, so the header keeps no record of the current
 * page. The menu opens by its button or by showSubmenu, which is a request for one opening: it is
 * turned into local state and then cleared from the params.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { back, useNavigation } from '#/app/services/navigation';
import { useScreenProps } from '#/app/services/screenProps';
import { useText } from '#/i18n';
import { Glyph } from '#/ui/artwork/Glyph';
import { SvgIcon } from '#/ui/artwork/SvgIcon';
import { useCard } from '#/ui/cards/useCard';
import { useInsets } from '#/ui/insets';
import { Floating } from '#/ui/layer/Floating';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { REFERRALS } from './ChatAICoinScreen';
import { TAB, type TabIndex } from './tabs';

/**
 * Serves as the bar's least height and as the menu's distance below the top inset: with an inset
 * of 40 the menu begins at 96.
 */
const HEIGHT = 56;

/** The way back, the assistant's name, and the menu that is the only way between the pages. */
export function ChatAIHeader({ title, showSubmenu }: { title: string; showSubmenu: boolean }) {
  const t = useText();
  const { neutral, primary } = usePalette();
  const { top } = useInsets();
  const card = useCard();
  const { setParams } = useNavigation<{ tabIndex: TabIndex; showSubmenu: boolean }>();
  // Comparing as text accepts both 1 and '1'. A configuration that is not there becomes
  // 'undefined', and the entry stays out.
  const hasReferrals = useScreenProps(({ chatAIConfig }) => String(chatAIConfig?.subMenuCoin) === '1');
  const [isOpen, setIsOpen] = useState(false);

  // Set while rendering, so the menu is open in the first frame drawn. The check of isOpen is what
  // ends it, as setting state on each render would go round without end.
  if (showSubmenu && !isOpen) setIsOpen(true);
  useEffect(() => {
    // Uses the request up. Were the param to stay true, the line above would open the menu again
    // as soon as it closed.
    if (showSubmenu) setParams({ showSubmenu: false });
  }, [showSubmenu, setParams]);

  // Builds one row of the menu. It is called as a plain function, so its rows belong to the header
  // and share its state setter.
  const entry = (label: string, icon: string, tabIndex: TabIndex) => (
    <Press
      role="menuitem"
      onPress={() => {
        // The menu is local state, which a change of tab does not touch, so it has to be closed
        // here.
        setIsOpen(false);
        setParams({ tabIndex });
      }}
      style={styles.entry}
    >
      <SvgIcon name={icon} size={22} color={primary.main} />
      <Text style={[font(16), { color: neutral.darkGray }]}>{label}</Text>
    </Press>
  );

  return (
    <View style={styles.header}>
      <Press aria-label={t('go_back')} onPress={() => back()} style={styles.button}>
        <Glyph name="arrowleft" size={25} color={primary.main} />
      </Press>
      <Text
        role="heading"
        aria-level={1}
        numberOfLines={2}
        style={[font(16), styles.title, { color: neutral.darkGray }]}
      >
        {title}
      </Text>
      <Press aria-label={t('more__more_options')} onPress={() => setIsOpen(true)} style={styles.button}>
        <Glyph name="ellipsis1" size={35} />
      </Press>
      <Floating
        isVisible={isOpen}
        onRequestClose={() => setIsOpen(false)}
        label={t('more__more_options')}
        place="fill"
      >
        <View role="menu" style={[card, styles.menu, { top: top + HEIGHT }]}>
          {hasReferrals && entry(REFERRALS, 'chat', TAB.referrals)}
          {entry('Chat', 'chat', TAB.room)}
          {entry(t('history'), 'history', TAB.history)}
          {entry('Plan', 'security', TAB.plans)}
        </View>
      </Floating>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { minHeight: HEIGHT, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 10 },
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  title: { flex: 1, textAlign: 'center' },
  menu: { position: 'absolute', end: 12, paddingVertical: 6 },
  entry: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16 },
});
