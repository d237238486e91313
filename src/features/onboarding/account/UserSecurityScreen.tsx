/*
 * Lays out fixed, translated advice on security: a card with an introduction and two numbered
 * boxes of points.
 */
import { ScrollView } from 'react-native';
import { tList, useText } from '#/i18n';
import { InfoCard } from '#/ui/cards/InfoCard';
import { PointsBox } from '#/ui/cards/PointsBox';
import { HELP_ROOM, useInsets } from '#/ui/insets';

/** What the wallet does for the safety of one's money, and what one can do oneself. */
export default function UserSecurityScreen() {
  const t = useText();
  // The room at the end of the list lets the last point scroll clear of the help button and the
  // screen's lower inset.
  const { bottom } = useInsets();
  // `tabIndex` 0 puts the scroll area itself into the tab order, so it can be scrolled from a
  // keyboard.
  return (
    <ScrollView
      tabIndex={0}
      contentContainerStyle={{ paddingHorizontal: 20, paddingBottom: HELP_ROOM + bottom }}
    >
      <InfoCard sign="exclamation" style={{ textAlign: 'center' }}>
        {t('user_security_text__label')}
      </InfoCard>
      <PointsBox
        point="1"
        label={t('user_security_text__point_1__label')}
        data={tList('user_security_text__point_1__list')}
      />
      <PointsBox
        point="2"
        label={t('user_security_text__point_2__label')}
        data={tList('user_security_text__point_2__list')}
      />
    </ScrollView>
  );
}
