import { type ReactNode, useEffect, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { type TextKey, useText } from '#/i18n';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { PrimaryButton } from '#/ui/buttons/PrimaryButton';
import { useInsets } from '#/ui/insets';
import { LoadingOverlay } from '#/ui/LoadingOverlay';
import { font, usePalette } from '#/ui/theme';
import { AgreementsList } from './AgreementsList';
import { type Agreement, areRequiredGiven, setAgreements } from './agreements';

interface FormProps {
  agreements: Agreement[];
  hasAllTypes?: boolean;
  /** Above the consents. */
  heading?: ReactNode;
  buttonLabel: TextKey;
  /** Behind the last consent: above the tabs a fixed button would lie under the floating help. */
  isButtonInList?: boolean;
  onSaved: () => void;
  /** No answer, or a server that fails. Absent: the user is told, and can try again. */
  onFailure?: () => void;
}

/** Consents and the button that saves them, which waits for the required ones. */
export function AgreementsForm({
  agreements,
  hasAllTypes,
  heading,
  buttonLabel,
  isButtonInList = false,
  onSaved,
  onFailure,
}: FormProps) {
  const t = useText();
  const { neutral } = usePalette();
  const insets = useInsets();
  const [chosen, setChosen] = useState(agreements);
  const [isSaving, setIsSaving] = useState(false);
  const isComplete = areRequiredGiven(chosen);

  const save = () => {
    setIsSaving(true);
    void setAgreements(chosen, {
      onStatus200: onSaved,
      ...(onFailure && { onError: onFailure, onStatus500: onFailure }),
      onEnd: () => setIsSaving(false),
    });
  };

  const button = (
    <>
      {!isComplete && (
        <Text style={[font(13), styles.hint, { color: neutral.infoGray }]}>
          {t('accept_required_consents')}
        </Text>
      )}
      <ButtonNext
        inverted
        label={t(buttonLabel)}
        disabled={!isComplete}
        isLoading={isSaving}
        onPress={save}
      />
    </>
  );

  return (
    <View style={styles.page}>
      <ScrollView
        contentContainerStyle={[
          styles.list,
          { paddingTop: 16 + insets.top, paddingBottom: isButtonInList ? 90 : 50 },
        ]}
      >
        {heading}
        <AgreementsList agreements={chosen} hasAllTypes={hasAllTypes} onChange={setChosen} />
        {isButtonInList && button}
      </ScrollView>
      {!isButtonInList && (
        <View style={[styles.foot, { borderColor: neutral.borderGray, paddingBottom: 6 + insets.bottom }]}>
          {button}
        </View>
      )}
    </View>
  );
}

/** The form, once the consents have come; a failed request can be made again. */
export function LoadedAgreementsForm({
  load,
  ...form
}: Omit<FormProps, 'agreements'> & { load: () => Promise<Agreement[] | undefined> }) {
  const t = useText();
  const { neutral } = usePalette();
  const [agreements, setAgreements] = useState<Agreement[] | 'loading' | 'failed'>('loading');
  const [attempt, setAttempt] = useState(1);
  useEffect(() => {
    void load().then((loaded) => setAgreements(loaded ?? 'failed'));
  }, [load, attempt]);

  if (agreements === 'loading') return <LoadingOverlay />;
  if (agreements === 'failed') {
    return (
      <View style={styles.middle}>
        <Text role="alert" style={[font(16), { textAlign: 'center', color: neutral.darkGray }]}>
          {t('the_service_is_temporarily_unavailable')}
        </Text>
        <PrimaryButton
          inverted
          label={t('retry')}
          onPress={() => {
            setAgreements('loading');
            setAttempt(attempt + 1);
          }}
          style={styles.retry}
        />
      </View>
    );
  }
  return <AgreementsForm agreements={agreements} {...form} />;
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  list: { flexGrow: 1, gap: 10, paddingHorizontal: 16 },
  foot: { paddingHorizontal: 16, paddingTop: 8, borderTopWidth: 1 },
  hint: { textAlign: 'center' },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 30, gap: 20 },
  retry: { paddingHorizontal: 40 },
});
