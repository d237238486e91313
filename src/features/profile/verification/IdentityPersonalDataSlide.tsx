/*
 * Asks for the user's personal data and, below it, for the kind of document. Nothing is stored
 * here: values come from the parent, and changes go back through setState and onDocType.
 */
import { StyleSheet, View } from 'react-native';
import { useText } from '#/i18n';
import { SvgIcon } from '#/ui/artwork/SvgIcon';
import { Fields } from '#/ui/forms/Fields';
import { Press } from '#/ui/Press';
import { Text } from '#/ui/Text';
import { font, usePalette } from '#/ui/theme';
import { identityQuestions } from '../questionnaire/questions';
import type { StepProps } from '../questionnaire/steps';
import { DOC_TYPE, type DocType } from './documents';

/**
 * The order here is the order on the screen. With as const the icons and labels keep their literal
 * types, so they are checked against the known names.
 */
const DOCUMENTS = [
  { icon: 'idDoc', value: DOC_TYPE.ID_CARD, label: 'identity_card' },
  { icon: 'passport', value: DOC_TYPE.PASSPORT, label: 'passport' },
] as const;

/** Who the user is, and which document they will show. */
export function IdentityPersonalDataSlide({
  state,
  setState,
  docType,
  onDocType,
  ...asking
}: StepProps & { docType: DocType; onDocType: (docType: DocType) => void }) {
  // What is left in asking, such as showEmailField and isVerify, goes to identityQuestions to
  // settle which fields appear.
  const t = useText();
  const { neutral, primary } = usePalette();
  return (
    <>
      <Fields questions={identityQuestions(asking)} values={state} onChange={setState} />
      <Text style={[font(16), styles.question, { color: neutral.darkGray }]}>{t('pick_doc_type')}</Text>
      <View role="radiogroup" aria-label={t('pick_doc_type')} style={styles.choices}>
        {DOCUMENTS.map(({ icon, value, label }) => {
          // The choice shows in three ways: full opacity instead of 0.2, bolder print and a
          // coloured line. A press on the chosen document still calls onDocType, so the parent
          // must cope with an unchanged value.
          const isChosen = value === docType;
          return (
            <Press
              key={value}
              role="radio"
              aria-checked={isChosen}
              onPress={() => onDocType(value)}
              style={styles.choice}
            >
              <SvgIcon name={icon} size="45%" style={{ opacity: isChosen ? 1 : 0.2 }} />
              <Text
                style={[
                  font(14, isChosen ? 'semiBold' : 'regular'),
                  styles.name,
                  { color: neutral.darkGray, borderColor: isChosen ? primary.main : 'transparent' },
                ]}
              >
                {t(label)}
              </Text>
            </Press>
          );
        })}
      </View>
    </>
  );
}

/**
 * The line under a name is 2 thick even when transparent, so choosing a document doesn't shift the
 * layout.
 */
const styles = StyleSheet.create({
  question: { marginTop: 12, paddingHorizontal: 28 },
  choices: { flexDirection: 'row', marginVertical: 10 },
  choice: { flex: 1, alignItems: 'center', gap: 6 },
  name: { borderBottomWidth: 2, textAlign: 'center' },
});
