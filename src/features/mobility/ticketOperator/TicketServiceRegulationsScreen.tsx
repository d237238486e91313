/*
 * Shows the notice on who provides the ticket service and under which terms, with one button to go
 * on. Pressing it stores the mark that the notice was read, if a way to do so was given, and then
 * opens the ticket screen named in `navigateTo`.
 */
import { StyleSheet, View } from 'react-native';
import { TicketOperator } from '#/app/services/appConfig';
import { useNavigation } from '#/app/services/navigation';
import { useText } from '#/i18n';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { FormPage } from '#/ui/forms/FormPage';
import { Link, Paragraph, SiteLink } from './Paragraph';
import type { TicketHome } from './TicketRegulationsGate';

const COMPANY = 'Mobile Traffic Data Sp. z o.o.';

/** Who sells the tickets, and under which terms. The law wants it in Polish. */
export default function TicketServiceRegulationsScreen({
  setRead,
  navigateTo,
}: {
  /**
   * Without it the button just moves on and stores nothing.
   */
  setRead?: () => Promise<void>;
  navigateTo: TicketHome;
}) {
  const t = useText();
  const navigation = useNavigation();
  const goOn = async () => {
    // The screen that follows looks for the mark at once.
    await setRead?.();
    // A reset leaves only the ticket screen in the history, so going back does not lead to the
    // notice again.
    navigation.reset([{ name: navigateTo }]);
  };
  return (
    <FormPage>
      <View style={styles.texts}>
        <Paragraph>
          Usługę świadczy {COMPANY}, {TicketOperator.registration}.
        </Paragraph>
        <Paragraph>
          Korzystanie z usługi moBILET odbywa się na zasadach określonych w{' '}
          <Link to={TicketOperator.terms}>Regulaminie</Link>.
        </Paragraph>
        <Paragraph>
          Regulamin można zaakceptować na stronie <SiteLink />.
        </Paragraph>
        <Paragraph>Brellum nie ponosi odpowiedzialności za usługi świadczone przez {COMPANY}</Paragraph>
      </View>
      <ButtonNext inverted label={t('next')} onPress={() => void goOn()} />
    </FormPage>
  );
}

/**
 * The texts take the free height, which keeps the button beneath them at the end of the page.
 */
const styles = StyleSheet.create({ texts: { flexGrow: 1, paddingTop: 20 } });
