import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useWork } from '#/app/services/useWork';
import { type TextKey, useText } from '#/i18n';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { HELP_ROOM, useInsets } from '#/ui/insets';
import { Loaded } from '#/ui/Loaded';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { AgreementsList } from './AgreementsList';
import { type Agreement, areRequiredGiven } from './agreements';
import { setAgreements } from './requests';

interface FormProps {
  agreements: Agreement[];
  hasAllTypes?: boolean;
  /** Above the consents. */
  heading?: ReactNode;
  buttonLabel: TextKey;
  /** Behind the last consent: above the tabs a fixed button would lie under the floating help. */
  isButtonInList?: boolean;
  onSaved: () => void;
  /** Absent: the user is told, as of a refusal, and can try again. */
  onNoAnswer?: () => void;
}

const valuesOf = (agreements: Agreement[]) =>
  Object.fromEntries(agreements.map(({ uuid, value }) => [uuid, value]));

/** Consents and the button that saves them, which waits for the required ones. */
export function AgreementsForm({
  agreements,
  hasAllTypes,
  heading,
  buttonLabel,
  isButtonInList = false,
  onSaved,
  onNoAnswer,
}: FormProps) {
  const t = useText();
  const { neutral } = usePalette();
  const insets = useInsets();
  // They come anew in another language, and what was ticked stays ticked.
  const [values, setValues] = useState(() => valuesOf(agreements));
  const chosen = agreements.map((one) => ({ ...one, value: values[one.uuid] ?? one.value }));
  const [isSaving, run] = useWork();
  const isComplete = areRequiredGiven(chosen);

  const save = () =>
    run(async () => {
      if ((await setAgreements(chosen, {}, onNoAnswer)) === 'done') onSaved();
    });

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
          { paddingTop: 16 + insets.top, paddingBottom: isButtonInList ? HELP_ROOM : 50 },
        ]}
      >
        {heading}
        <AgreementsList
          agreements={chosen}
          hasAllTypes={hasAllTypes}
          // What is on its way is what is shown.
          onChange={isSaving ? () => {} : (changed) => setValues(valuesOf(changed))}
        />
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

/** The form, once the consents have come. */
export const LoadedAgreementsForm = ({
  load,
  ...form
}: Omit<FormProps, 'agreements'> & { load: () => Promise<Agreement[] | undefined> }) => (
  <Loaded load={load}>{(agreements) => <AgreementsForm agreements={agreements} {...form} />}</Loaded>
);

const styles = StyleSheet.create({
  page: { flex: 1 },
  list: { flexGrow: 1, gap: 10, paddingHorizontal: 16 },
  foot: { paddingHorizontal: 16, paddingTop: 8, borderTopWidth: 1 },
  hint: { textAlign: 'center' },
});
