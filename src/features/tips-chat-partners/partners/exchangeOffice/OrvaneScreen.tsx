import { Documents } from '#/app/services/appConfig';
import { navigate } from '#/app/services/navigation';
import { FunnelTracking } from '#/app/services/userActions';
import { useText } from '#/i18n';
import { PartnerStart } from '../PartnerStart';

function enter() {
  FunnelTracking.recordFunnel({ name: 'zelvora_orvane', step: 'click_goto' });
  navigate('OrvaneWeb');
}

/** The consent before the exchange office. It names the button by its Polish label in every language. */
export default function OrvaneScreen() {
  const t = useText();
  return (
    <PartnerStart
      logo="orvane"
      label="Dalej"
      onPress={enter}
      consent={t('orvane_agree', { regulationUrl: Documents.RULE_ORVANE })}
    />
  );
}
