/*
 * Gathers a trip and its insured persons in one `trip` object and asks the insurer for offers. The
 * fields write to it through `change`. The button first checks the trip on the device and only
 * then sends the request made from it. A hindrance found by that check and a refusal by the
 * insurer share one warning above the button. Offers are stored together with the request they
 * answer, and then the next screen opens.
 */
import { Fragment, useState } from 'react';
import { TRAVEL_INSURANCE_DOCUMENTS } from '#/app/services/appConfig';
import { clock } from '#/app/services/clock';
import { navigate } from '#/app/services/navigation';
import { recordAction } from '#/app/services/userActions';
import { BirthDateField } from '../purchase/BirthDateField';
import { CalendarRangePicker } from '../purchase/CalendarRangePicker';
import { FormDropdown } from '../purchase/FormDropdown';
import { MultiSelectChips } from '../purchase/MultiSelectChips';
import { ProductDocuments, ProductIntro } from '../purchase/Product';
import { Heading, StepPage } from '../purchase/StepPage';
import { tellUnavailable, useInsurerStep } from '../purchase/steps';
import { fetchOffers } from '../requests';
import { EXPLANATIONS, Option } from './Option';
import { addOfferData, addResponseData } from './store';
import {
  ACTIVITIES,
  birthDatesOf,
  type InsuredData,
  newTrip,
  offerRequestOf,
  type Trip,
  warningFor,
  warningOf,
} from './trip';

const INTRO =
  'Ubezpieczenie Travel World przeznaczone jest dla osób wyjeżdżających za granicę, ceniących sobię ochronę w razie choroby lub wypadku. W celu dopasowania produktu do Twoich potrzeb i zawarcia umowy ubezpieczenia prosimy o podanie poniższych informacji.\nKraje objęte ubezpieczeniem można podejrzeć w Ogólnych Warunkach Ubezpieczenia.';

/**
 * The numbers 1 to 10, offered for persons and for suitcases alike.
 */
const ONE_TO_TEN = Array.from({ length: 10 }, (_, index) => index + 1);

/** The trip, for which the insurer then makes offers. A renewal brings its persons. */
export default function InsuranceCalculationScreen({
  insuredAmount = 1,
  insuredData = [],
}: {
  /**
   * Without a renewal the form starts with one person, of whom nothing is known.
   */
  insuredAmount?: number;
  insuredData?: InsuredData;
}) {
  // The function runs on the first render only, so later props don't overwrite what the user has
  // entered.
  const [trip, setTrip] = useState(() => newTrip(birthDatesOf(insuredAmount, insuredData)));
  const [warning, setWarning] = useState<string>();
  // Passing the trip ties an answer to it: if a field changes while the request runs, the answer
  // is dropped, since its offers would belong to a trip that is no longer on the screen.
  const { isBusy, ask } = useInsurerStep(trip);

  // Merges into the latest state and not into that of this render, so two changes in quick
  // succession are both kept.
  const change = (changed: Partial<Trip>) => setTrip((before) => ({ ...before, ...changed }));
  // Works for options whose name is a key both of the trip and of `EXPLANATIONS`. "Aktywność
  // podczas wyjazdu" puts its own `onChangeValue` after the spread, because switching it must also
  // empty the chosen activities.
  const option = (name: keyof typeof EXPLANATIONS) => ({
    value: trip[name],
    explanation: EXPLANATIONS[name],
    // For `option('healthCare')`, switching on calls `change({ healthCare: true })`.
    onChangeValue: (isOn: boolean) => change({ [name]: isOn }),
  });

  const showOffers = () => {
    recordAction('INSURANCE_TRAVEL', 'CalculationShowClick');
    // The time is read at the press and not at the render, since the form may have been open for a
    // while. The first hindrance ends the step before anything is sent.
    const hindrance = warningOf(trip, clock.now());
    if (hindrance) return setWarning(hindrance);
    // The same object is sent and later stored, so the next steps work with the very dates and
    // birthdays for which the offers were made.
    const request = offerRequestOf(trip, clock.now());
    void ask(
      () => fetchOffers('travel', request),
      ({ offers, error }) => {
        // Looked at before the missing offers: a refusal comes without offers too, and in the
        // other order its reason would give way to the general notice.
        const refusal = warningFor(error);
        if (refusal) return setWarning(refusal);
        if (!offers) return tellUnavailable();
        // Both go into the store before the navigation, so that the next screen finds them there.
        addOfferData(request);
        addResponseData(offers);
        navigate('InsurancePreForm', { insuredData });
      },
    );
  };

  return (
    <StepPage
      warning={warning}
      button={{ label: 'Zobacz kalkulację', isLoading: isBusy, onPress: showOffers }}
    >
      <ProductIntro kind="travel">{INTRO}</ProductIntro>
      <Heading>Informacje dotyczące wyjazdu</Heading>
      <CalendarRangePicker
        label="Data podróży"
        minDate={new Date(clock.now())}
        range={trip.departureDate}
        onChange={(departureDate) => change({ departureDate })}
      />

      <Heading>Informacje dotyczące ubezpieczonych</Heading>
      <FormDropdown
        label="Liczba ubezpieczonych*"
        data={ONE_TO_TEN}
        value={trip.birthDates.length}
        onChange={(persons) => change({ birthDates: birthDatesOf(persons, insuredData) })}
      />
      {trip.birthDates.map((birthDate, index) => (
        <Fragment key={index}>
          <Heading isMinor>{`Ubezpieczony ${index + 1}`}</Heading>
          <BirthDateField
            value={birthDate}
            onChange={(day) =>
              change({ birthDates: trip.birthDates.map((own, at) => (at === index ? day : own)) })
            }
          />
        </Fragment>
      ))}

      <Option
        label="Czy wszyscy ubezpieczeni w momencie zawierania umowy znajdują się na terenie Polski lub mają jeszcze czynną polisę?"
        value={trip.insuredsArePresent}
        onChangeValue={(insuredsArePresent) => change({ insuredsArePresent })}
      />
      <Option
        label="Aktywność podczas wyjazdu"
        {...option('activity')}
        onChangeValue={(activity) => change({ activity, travelActivity: [] })}
      />
      {trip.activity && (
        <MultiSelectChips
          label="Rodzaj aktywności"
          data={Object.values(ACTIVITIES)}
          values={trip.travelActivity}
          onChange={(travelActivity) => change({ travelActivity })}
        />
      )}
      <Option label="Car Assistance" {...option('carAssistance')} />
      <Option label="Leczenie po powrocie z podróży zagranicznej" {...option('healthCare')} />
      <Option label="Bezpieczna walizka" {...option('baggageInsurance')} />
      {trip.baggageInsurance && (
        <FormDropdown
          label="Liczba walizek"
          data={ONE_TO_TEN}
          value={trip.suitcases}
          onChange={(suitcases) => change({ suitcases })}
        />
      )}
      <ProductDocuments addresses={TRAVEL_INSURANCE_DOCUMENTS} />
    </StepPage>
  );
}
