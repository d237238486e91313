/*
 * Tells the customer that NetCredit already knows them and offers the list of applications as the
 * way on. The configured phone and e-mail each serve twice, as the visible label and inside the
 * tel: or mailto: address, so both must be usable in an address just as they are written.
 */
import { NetCreditContact } from '#/app/services/appConfig';
import { openAddress } from '#/app/services/openAddress';
import { useText } from '#/i18n';
import { LinkButton } from '#/ui/buttons/LinkButton';
import { font } from '#/ui/theme';
import { showApplications } from '../WithApplication';
import { Outcome } from './Outcome';

export default function NetCreditExistsErrorScreen() {
  const t = useText();
  const { phone, email } = NetCreditContact;
  return (
    <Outcome
      icon="info"
      text="net_credit_exists_error_message"
      button="conclusions_list"
      onPress={showApplications}
    >
      <LinkButton
        label={`${t('phone_number')}: ${phone}`}
        labelStyle={font(15)}
        onPress={() => void openAddress(`tel:${phone}`)}
      />
      <LinkButton
        label={`${t('e_mail')}: ${email}`}
        labelStyle={font(15)}
        onPress={() => void openAddress(`mailto:${email}`)}
      />
    </Outcome>
  );
}
