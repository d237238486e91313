/*
 * Asks when the ride starts: right now, or at a day and hour picked by the user. The day and hour
 * live in the parent's plan, and only the choice between the two modes is local. Opening the step
 * writes nothing to the plan, so the parent must already hold a start that fits "now".
 */
import { useState } from 'react';
import { clock } from '#/app/services/clock';
import { polishTime } from '#/app/services/dates';
import { recordAction } from '#/app/services/userActions';
import { useText } from '#/i18n';
import { InfoCard } from '#/ui/cards/InfoCard';
import { DateTimeField } from '#/ui/forms/DateTimeField';
import { FormRadio } from '#/ui/forms/FormRadio';
import { type Plan, type StepProps, startWindow } from './trip';

export function rightNow(): Plan {
  // Splits at the space: the part before it is the day, the part after it the hour.
  const [day, hour] = polishTime(clock.now()).split(' ');
  return { day, hour };
}

export function EtollTripDateStep({ plan: { day, hour }, onChange }: StepProps) {
  const t = useText();
  const [when, setWhen] = useState<'now' | 'plan'>('now');

  // Looks for the key, not its value, so a change of mode, which sends both keys, records both
  // actions.
  const set = (start: Partial<Plan>) => {
    if ('day' in start) recordAction('ETOLL', 'DatePick');
    if ('hour' in start) recordAction('ETOLL', 'TimePick');
    onChange(start);
  };

  return (
    <>
      <FormRadio<typeof when>
        data={[
          { value: 'now', text: t('now') },
          { value: 'plan', text: t('plan') },
        ]}
        value={when}
        onChange={(chosen) => {
          setWhen(chosen);
          // Planning starts from blanks. `isStartValid` rejects them, so `tripOf` gives no trip
          // until both fields are picked.
          set(chosen === 'now' ? rightNow() : { day: '', hour: '' });
        }}
      />
      {when === 'plan' && (
        <>
          <DateTimeField
            label={t('date')}
            value={day}
            resultFormat="YYYY-MM-DD"
            onChange={(picked) => set({ day: picked })}
            {...startWindow(new Date(clock.now()))}
          />
          <DateTimeField
            mode="time"
            label={t('more__hour')}
            value={hour}
            resultFormat="HH:mm"
            onChange={(picked) => set({ hour: picked })}
          />
        </>
      )}
      <InfoCard>
        Bilet można zakupić z datą wsteczną, do 3 dni (od daty zakończenia przejazdu) oraz z wyprzedzeniem do
        60 dni.
      </InfoCard>
    </>
  );
}
