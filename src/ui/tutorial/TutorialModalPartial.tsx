import { type Campaign, campaignCheck, useHasCampaign } from '#/app/services/campaignCheck';
import { useText } from '#/i18n';
import { FloatingActionButton } from '#/ui/buttons/FloatingActionButton';
import { FIXED_FOOT } from '#/ui/insets';
import { usePalette } from '#/ui/theme';

/** A small "?" in the corner that shows the slides about a feature again. Without slides there is none. */
export function TutorialModalPartial({
  enabled = false,
  type = '',
  promotion,
  label = '',
  navigateTo = 'HomeCampaign',
  defaultAction = () => {},
}: Partial<Campaign> & { enabled?: boolean }) {
  const t = useText();
  const { neutral, irregular } = usePalette();
  const hasSlides = useHasCampaign(type);
  if (!enabled || !hasSlides) return null;
  return (
    <FloatingActionButton
      aria-label={t('tutorial')}
      icon="question"
      iconSize={25}
      iconColor={irregular.primaryToWhiteColor}
      onPress={() => campaignCheck({ type, promotion, label, navigateTo, defaultAction, showAgain: true })}
      style={{
        width: 45,
        height: 45,
        minHeight: 45,
        // Beside the floating help, which has the corner.
        start: FIXED_FOOT.paddingStart,
        end: 'auto',
        bottom: 7,
        marginBottom: 10,
        zIndex: 10,
        backgroundColor: neutral.white,
      }}
    />
  );
}
