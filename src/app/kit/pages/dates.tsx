/*
 * Shows date, time and combined fields that pass their values around as strings in the format each
 * one names. The first and last fields share one day, so a choice in either shows in both.
 */
import { useState } from 'react';
import { DAY } from '#/app/services/clock';
import { DateTimeField } from '#/ui/forms/DateTimeField';
import { Case } from '../Case';

/**
 * Read once when the module loads, so the limits built from it stay the same across renders.
 */
const NOW = Date.now();

export default function Dates() {
  // Compared with '2026-06-01' as text, which works because YYYY-MM-DD sorts in date order. The
  // starting day gives false, and so does the limit itself.
  const [day, setDay] = useState('2026-03-01');
  const [birthday, setBirthday] = useState('');
  const [time, setTime] = useState('09:05');
  const [start, setStart] = useState('');
  // The last field gets its visibility from here, and its onPress flips it.
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <Case title="DateTimeField">
        <DateTimeField
          label="Expiry date"
          value={day}
          onChange={setDay}
          resultFormat="YYYY-MM-DD"
          required
          showRequired
          isValid={day > '2026-06-01'}
          error="The document has expired"
        />
        <DateTimeField
          label="Date of birth"
          value={birthday}
          onChange={setBirthday}
          resultFormat="YYYY-MM-DD"
          maximumDate={new Date(NOW - DAY)}
          required
        />
        <DateTimeField label="Time" mode="time" value={time} onChange={setTime} resultFormat="HH:mm" />
        <DateTimeField
          label="Start of the trip"
          mode="datetime"
          value={start}
          onChange={setStart}
          resultFormat="YYYY-MM-DDTHH:mm"
          minimumDate={new Date(NOW)}
          maximumDate={new Date(NOW + 10 * DAY)}
        />
        <DateTimeField
          label="Opened by its owner"
          value={day}
          onChange={setDay}
          resultFormat="YYYY-MM-DD"
          show={isOpen}
          onPress={() => setIsOpen(!isOpen)}
        />
      </Case>
    </>
  );
}
