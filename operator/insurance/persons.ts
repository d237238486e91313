/*
 * Describes and checks the people of an insurance contract. The schemas for a person and an
 * address are shared by holder, insured and heirs, and the types come from their parsed output, so
 * defaults are already filled in.
 */
import { z } from 'zod';
import { isPesel, peselBirthDay } from '../profile/documentNumbers';

/**
 * At least one character, with no blank at either end. Document numbers follow the same rule.
 */
const name = z.string().regex(/^\S(.*\S)?$/);

/**
 * Someone private may leave out both PESEL and document; a PESEL that is given must be valid and
 * agree with the birth date.
 */
const data = z
  .object({
    first_name: name,
    last_name: name,
    birth_date: z.iso.date(),
    type: z.enum(['private', 'foreigner']),
    pesel: z.string().refine(isPesel).optional(),
    nationality: z.string().nullish(),
    document_no: name.optional(),
    document_type: z.enum(['DO', 'PA']).optional(),
  })
  .refine(
    ({ pesel, birth_date }) => !pesel || peselBirthDay(pesel) === birth_date,
    'Not the day of the PESEL',
  )
  .refine(
    ({ type, pesel, document_no }) => type === 'private' || (!pesel && !!document_no),
    'A foreigner has a document, and no PESEL',
  );

const address = z.object({
  country: z.string().length(2),
  post_code: z.string().min(1),
  city: z.string().min(1),
  street: z.string().min(1),
  house_no: z.string().min(1),
  flat_no: z.string().default(''),
});

/** The people of a policy, as a calculation names them. */
export const persons = z.object({
  insurancePolicyHolder: z.object({
    data,
    address,
    email: z.email(),
    telephone: z.string().regex(/^\+\d{5,15}$/),
    agreements: z.array(z.object({ code: z.string(), value: z.boolean() })),
  }),
  insuranceInsureds: z.array(z.object({ data, address: address.optional() })).min(1),
  insuranceSalarieds: z
    .array(z.object({ data, address, percent: z.int().min(0).max(100) }))
    .min(1)
    .max(2)
    .nullish(),
});

export type Persons = z.output<typeof persons>;
export type PersonData = z.output<typeof data>;
export type Address = z.output<typeof address>;
