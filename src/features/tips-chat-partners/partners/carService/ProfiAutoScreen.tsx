/*
 * Offers two ways to the same booking page, one with the user's details and one without. Both go
 * through one function and differ only in the recorded step and in the customer handed over.
 */
import { Documents } from '#/app/services/appConfig';
import { navigate } from '#/app/services/navigation';
import { session } from '#/app/services/session';
import { FunnelTracking } from '#/app/services/userActions';
import { useText } from '#/i18n';
import { LinkButton } from '#/ui/buttons/LinkButton';
import { font } from '#/ui/theme';
import { PartnerStart } from '../PartnerStart';
import { customerOf, NOBODY, type ProfiAutoData } from './booking';

/**
 * The customer travels as a route parameter. NOBODY has the same fields as a real customer, all
 * empty, so the booking page needs no separate case for it.
 */
function book(step: string, customer: ProfiAutoData) {
  FunnelTracking.recordFunnel({ name: 'zelvora_profiauto', step });
  navigate('ProfiAutoWeb', { ProfiAutoData: customer });
}

/** The user chooses whether the car service gets their data. */
export default function ProfiAutoScreen() {
  const t = useText();
  return (
    <PartnerStart
      logo="profiAuto"
      label="Umów wizytę"
      onPress={() => book('click_goto_order_share_data', customerOf(session.getPersonalData()))}
      consent={t('profiauto_agree', { regulationUrl: Documents.RULE_PROFIAUTO })}
    >
      <LinkButton
        label="Umów wizytę bez przekazywania danych"
        labelStyle={[font(15), { textAlign: 'center' }]}
        onPress={() => book('click_goto_order_without_share_data', NOBODY)}
      />
    </PartnerStart>
  );
}
