/*
 * Explains how to get an invoice or complain, and makes a temporary login for the operator's site.
 * The button at the bottom requests the login; once it is there, two rows to copy from and a
 * countdown take the button's place. The `login` state alone decides which of the two is drawn.
 */
import { useRef, useState } from 'react';
import { type ScrollView, StyleSheet, View } from 'react-native';
import { TicketOperator } from '#/app/services/appConfig';
import { copyText } from '#/app/services/clipboard';
import { showFailure } from '#/app/services/notices';
import { useText } from '#/i18n';
import { SvgIcon } from '#/ui/artwork/SvgIcon';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { FormPage } from '#/ui/forms/FormPage';
import { isMotionReduced } from '#/ui/motion';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { EdgeLabelled } from '../EdgeLabelled';
import { CountdownTimer, secondsUntil } from './CountdownTimer';
import { useTicketClient } from './client';
import { Link, Paragraph, SiteLink } from './Paragraph';
import { generateTemporaryLogin, type OperatorTemporaryLogin } from './requests';

/** How to get an invoice from the ticket operator, or to complain there. */
export default function OperatorVatInfoScreen() {
  const client = useTicketClient();
  // `seconds` is worked out once, when the login arrives. Worked out in render it would differ
  // from one render to the next, and `CountdownTimer` starts anew whenever it gets another value.
  const [login, setLogin] = useState<OperatorTemporaryLogin & { seconds?: number }>();
  const [isLoading, setIsLoading] = useState(false);
  // Lets the page scroll to its end when the content grows, so that the new login comes into view
  // below the long text. Before there is a login the handler does nothing, and the page opens at
  // its top. With reduced motion it jumps instead of gliding.
  const page = useRef<ScrollView>(null);

  const generate = async () => {
    setIsLoading(true);
    const made = await generateTemporaryLogin(client);
    // Cleared before the result is looked at, so that after a failure the button can be pressed
    // again.
    setIsLoading(false);
    // A `validTo` that lies 15 minutes ahead gives 900 seconds, shown as 00:15:00.
    if (made) setLogin({ ...made, seconds: made.validTo ? secondsUntil(made.validTo) : undefined });
    else showFailure();
  };

  // The phone number is shown with its spaces, but the `tel:` address is built without them: "12
  // 34 56" opens as `tel:123456`.
  const { phone, email } = TicketOperator;
  return (
    <FormPage
      ref={page}
      onContentSizeChange={() => login && page.current?.scrollToEnd({ animated: !isMotionReduced() })}
    >
      <View style={styles.texts}>
        <Paragraph>
          <Text style={font(16, 'semiBold')}>Aby otrzymać fakturę VAT za bilet lub złożyć reklamację</Text>
        </Paragraph>
        <Paragraph>
          1. W celu otrzymania faktury wygeneruj nazwę użytkownika i hasło za pomoca przycisku na dole (będą
          ważne 15 minut)
        </Paragraph>
        <Paragraph>
          2. Wejdź na stronę <SiteLink />
        </Paragraph>
        <Paragraph>3. Wprowadź nazwę użytkownika i hasło i kliknij "Zaloguj"</Paragraph>
        <Paragraph>
          4. Reklamacje związane z działaniem usługi moBilet należy składać poprzez formularz znajdujący się
          na stronie <SiteLink /> lub telefonicznie na infolinii mobilet
        </Paragraph>
        <Paragraph>
          <Link to={`tel:${phone.replace(/\s/g, '')}`}>{phone}</Link>
        </Paragraph>
        <Paragraph>
          Infolinia mobilet czynna od poniedziałku do piątku w godz 8-17. Możesz również napisać na adres{' '}
          <Link to={`mailto:${email}`}>{email}</Link>
        </Paragraph>
      </View>
      {login ? (
        <>
          <CopyRow label="Login" value={String(login.internalId)} />
          <CopyRow label="Hasło" value={String(login.code)} />
          <CountdownTimer label="Ważność danych" valueRemaining={login.seconds} />
        </>
      ) : (
        <ButtonNext
          inverted
          label="Wygeneruj dane logowania"
          isLoading={isLoading}
          onPress={() => void generate()}
        />
      )}
    </FormPage>
  );
}

/**
 * The whole row is one button, not just the icon. Its spoken label joins the action, the name and
 * the value, since the label replaces the texts inside for a screen reader.
 */
function CopyRow({ label, value }: { label: string; value: string }) {
  const t = useText();
  const { neutral } = usePalette();
  const copy = () => copyText(value, 'Dane zostały skipiowane');
  return (
    <EdgeLabelled label={label}>
      <Press
        aria-label={`${t('more__copy')}: ${label} ${value}`}
        onPress={() => void copy()}
        style={styles.row}
      >
        <Text style={[font(18, 'medium'), { color: neutral.darkGray }]}>{value}</Text>
        <SvgIcon name="copy" size={15} color={neutral.darkGray} />
      </Press>
    </EdgeLabelled>
  );
}

/**
 * `texts` grows into the free height of the page, which keeps the button or the login rows below
 * it.
 */
const styles = StyleSheet.create({
  texts: { flexGrow: 1, paddingTop: 20 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 50,
    paddingHorizontal: 16,
  },
});
