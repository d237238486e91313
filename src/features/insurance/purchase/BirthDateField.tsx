/*
 * Asks for a birth date as "YYYY-MM-DD", within limits computed once, when the field mounts, so
 * that they don't shift between renders.
 */
import { useState } from 'react';
import { clock } from '#/app/services/clock';
import { DateTimeField } from '#/ui/forms/DateTimeField';
import { BIRTH_DATE } from '#/ui/forms/personQuestions';

export function BirthDateField(field: { value: string; onChange: (day: string) => void }) {
  const [limits] = useState(() => BIRTH_DATE.limits(clock.now()));
  return <DateTimeField label="Data urodzenia" resultFormat="YYYY-MM-DD" {...limits} {...field} />;
}
