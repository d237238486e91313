import { closeFailure, useNotices } from '#/app/services/notices';
import { useText } from '#/i18n';
import { InfoModal } from '#/ui/sheets/InfoModal';

/** Says above everything that something asked for didn't work. The screen stays as it was. */
export function FailureSheet() {
  const t = useText();
  const failure = useNotices((notices) => notices.failure);
  const isUnknown = useNotices((notices) => notices.isUnknown);
  return (
    <InfoModal
      isVisible={failure !== null}
      setIsVisible={closeFailure}
      isSuccess={false}
      iconName={isUnknown ? 'questionMark' : undefined}
      label={t('attention')}
      content={failure ?? ''}
      onConfirm={() => {}}
    />
  );
}
