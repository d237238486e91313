/*
 * Asks yes-or-no questions and lets the user on to the calculation only when each is answered yes.
 * The answers sit in one record, keyed by the text of the question, and are checked when the
 * button is pressed, which is not disabled while some are missing. Otherwise a modal opens, and
 * confirming it leads back to the top of the stack. The answers are not passed on to the next
 * screen.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useNavigation } from '#/app/services/navigation';
import { InfoCard } from '#/ui/cards/InfoCard';
import { AgreementRow } from '#/ui/forms/AgreementRow';
import { ConfirmModal } from '#/ui/sheets/ConfirmModal';
import { StepPage } from '../purchase/StepPage';

/**
 * The text is both the React key and the key of the answer, so no two questions may be worded
 * alike: they would share one answer. A question added here is shown and required with no other
 * change.
 */
const QUESTIONS = [
  'Czy jesteś zainteresowany produktem ubezpieczeniowym, zapewniającym wsparcie finansowe Tobie lub Twoim bliskim w przypadku skutków nieszczęśliwego wypadku?',
  'Czy chcesz zapewnić poczucie bezpieczeństwa w przypadku zdarzenia losowego sobie lub swoim bliskim?',
  'Czy Twoje miejsce zamieszkania znajduje się na terenie Rzeczypospolitej Polskiej lub jesteś w wieku 18-65 lat (na dzień zawarcia umowy)?',
  'Czy jesteś zainteresowany ubezpieczeniem na wypadek śmierci w wyniku nieszczęśliwego wypadku, śmierci w wyniku wypadku komunikacyjnego, pobytu w szpitalu w wyniku nieszczęśliwego wypadku oraz całkowitej niezdolności do pracy?',
  'Czy potrzebujesz ubezpieczenia na okres nie dłuższy niż 12 miesięcy?',
];

/**
 * One string with blank lines between its parts, because the card shows it as a single text.
 */
const EXCLUSIONS = [
  'Upewnij się, że w szczególności poniższe wyłączenia przyczyn nieszczęśliwego wypadku nie są w sprzeczne z Twoimi potrzebami ubezpieczeniowymi ',
  '1. Nieprzestrzeganie zaleceń lekarza lub poddawanie się zabiegom o charakterze medycznym poza kontrolą lekarską lub uprawnionych do tego osób, za wyjątkiem udzielania Ubezpieczonemu pierwszej pomocy, w związku z nieszczęśliwym wypadkiem. ',
  '2. Rekreacyjne uprawianie sportu o wysokim stopniu ryzyka lub Zawodowe uprawianie sportu',
].join('\n\n');

/** The questionnaire of needs: the product is offered only to who says yes to all. */
export default function LifeInsuranceAPKScreen() {
  const { navigate, popToTop } = useNavigation();
  const [answers, setAnswers] = useState<Record<string, boolean>>({});
  const [isTurnedAway, setIsTurnedAway] = useState(false);

  // A row that was left untouched reads `undefined` and counts as a no: four times yes and one row
  // untouched open the modal just as a plain no does.
  const goOn = () =>
    QUESTIONS.every((question) => answers[question])
      ? navigate('LifeInsuranceCalculation')
      : setIsTurnedAway(true);

  return (
    <StepPage button={{ label: 'Dalej', onPress: goOn }}>
      <InfoCard style={{ textAlign: 'center' }}>
        Ankieta Twoich potrzeb jest nam niezbędna, aby przedstawić ofertę ubezpieczeniową
      </InfoCard>
      <View style={styles.questions}>
        {QUESTIONS.map((question) => (
          <AgreementRow
            key={question}
            content={question}
            value={answers[question]}
            onChangeValue={(isYes) => setAnswers((before) => ({ ...before, [question]: isYes }))}
          />
        ))}
      </View>
      <InfoCard sign="exclamation" style={{ textAlign: 'auto' }}>
        {EXCLUSIONS}
      </InfoCard>
      <ConfirmModal
        isVisible={isTurnedAway}
        setIsVisible={setIsTurnedAway}
        label="Uwaga!"
        content="Niestety nie mamy aktualnie ubezpieczenia na życie, które sprosta Twoim oczekiwaniom. Stale poszerzamy naszą ofertę, tak więc odwiedź nas ponownie."
        onConfirmLabel="Wróc"
        hideCancelButton
        onConfirm={popToTop}
      />
    </StepPage>
  );
}

const styles = StyleSheet.create({ questions: { gap: 8, marginTop: 20, marginBottom: 10 } });
