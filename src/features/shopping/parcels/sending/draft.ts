/*
 * Holds what the user has told of a parcel and derives the rest from it: its price, which steps
 * are complete, and the request for the carrier. `firstDraft` fills it from the profile, and the
 * two field lists then serve both `validSteps`, which checks the answers, and `shipmentOf`, which
 * tidies them. Phone numbers stay in dashed form in the draft and become digits only in the
 * request. No function here keeps any state.
 */
import { type Money, readMoney, readOptional, sumOf } from '#/app/services/money';
import type { PersonalData } from '#/app/services/personalData';
import { digitsOf } from '#/ui/forms/mask';
import {
  CITY,
  EMAIL,
  FIRST_NAME,
  HOUSE,
  LAST_NAME,
  STREET,
  text,
  trimmed,
  ZIP_CODE,
} from '#/ui/forms/personQuestions';
import { areAnswered, type Field, tidied } from '#/ui/forms/questions';
import { NO_INSURANCE, type Person, type ShipmentTemplate } from '../requests';
import type { ParcelLockerPoint } from './locker';

interface Contact {
  email: string;
  /** "600-100-200" */
  phoneNumber: string;
}

interface Sender extends Contact {
  firstName: string;
  lastName: string;
  address: string;
  houseNumber: string;
  zipCode: string;
  city: string;
}

/** A parcel as far as the user has told of it. */
export interface Draft {
  package: { packageSize: string; insuranceName: string };
  sender: Sender;
  receiver: Contact;
  parcel: { senderParcel?: ParcelLockerPoint; receiverParcel?: ParcelLockerPoint };
}

const PHONE_MASK = 'XXX-XXX-XXX';
/**
 * Looked for without a plus: "48600100200" becomes "600-100-200" in `firstDraft`, while
 * "+48600100200" leaves the field empty.
 */
const POLAND = '48';

/**
 * The check measures length alone, dashes included: "600-100-200" has the mask's 11 characters and
 * passes, "600-100-20" has 10 and fails.
 */
const PHONE = text('phone_number', {
  check: (typed) => typed.length === PHONE_MASK.length,
  error: 'phone_number_is_incorrect',
  input: { keyboardType: 'numeric', mask: PHONE_MASK },
});

/**
 * Spread into the sender's list too, so e-mail and phone follow the same rules on both sides.
 * `satisfies` checks the entries but keeps their own types, where an annotation would widen them
 * to `Field<Contact>`.
 */
export const RECEIVER_FIELDS = [
  { name: 'email', ...EMAIL, tidy: trimmed },
  { name: 'phoneNumber', ...PHONE },
] satisfies Field<Contact>[];

export const SENDER_FIELDS: Field<Sender>[] = [
  { name: 'firstName', ...FIRST_NAME },
  { name: 'lastName', ...LAST_NAME },
  ...RECEIVER_FIELDS,
  { name: 'address', ...STREET, tidy: trimmed },
  { name: 'houseNumber', ...HOUSE, tidy: trimmed },
  { name: 'zipCode', ...ZIP_CODE },
  { name: 'city', ...CITY, tidy: trimmed },
];

/**
 * "600100200" gives "600-100-200". Null, undefined and empty text give an empty field; a number
 * that is too short keeps a short last group, "600-100-20", and so fails the length check.
 */
const inThrees = (digits: string | null | undefined) => digits?.match(/.{1,3}/g)?.join('-') ?? '';

/** What is known before the user has typed anything. The carrier takes Polish phone numbers only. */
export const firstDraft = (user: PersonalData, receiver?: Person): Draft => ({
  package: { packageSize: 'A', insuranceName: NO_INSURANCE.name },
  sender: {
    firstName: user.firstName ?? '',
    lastName: user.lastName ?? '',
    email: user.email ?? '',
    phoneNumber: user.mobilePhone?.startsWith(POLAND) ? inThrees(user.mobilePhone.slice(POLAND.length)) : '',
    address: user.address ?? '',
    houseNumber: user.houseNumber ?? '',
    zipCode: user.zipCode ?? '',
    city: user.city ?? '',
  },
  receiver: { email: receiver?.email ?? '', phoneNumber: inThrees(receiver?.phone) },
  parcel: {},
});

/** Parcel and insurance together; null until both are chosen from what the carrier sells, at a price. */
export function priceOf({ package: chosen }: Draft, offer: ShipmentTemplate): Money | null {
  // `NO_INSURANCE` is looked up by name like the others. An insurance that isn't in the offer goes
  // into the sum as null, not as zero, so it can't pass for a free one.
  const parcel = offer.templates.find(({ template }) => template === chosen.packageSize);
  const insurance = offer.insurance_templates.find(({ name }) => name === chosen.insuranceName);
  return sumOf(readMoney(parcel?.price), insurance ? readOptional(insurance.cost) : null);
}

/**
 * Compared by name, since two picks of one locker are separate objects. The first test keeps an
 * empty draft from counting as one locker: without it two missing names would be equal.
 */
export const isOneLocker = ({ senderParcel, receiverParcel }: Draft['parcel']) =>
  senderParcel !== undefined && senderParcel.name === receiverParcel?.name;

/**
 * Each step is judged by itself, whatever the state of those before it. The fifth needs both
 * lockers, so it isn't valid with the receiver's alone, nor when both are the same.
 */
export function validSteps(draft: Draft, offer: ShipmentTemplate) {
  const { senderParcel, receiverParcel } = draft.parcel;
  return {
    isStep1Valid: priceOf(draft, offer) !== null,
    isStep2Valid: areAnswered(SENDER_FIELDS, draft.sender),
    isStep3Valid: areAnswered(RECEIVER_FIELDS, draft.receiver),
    isStep4Valid: Boolean(senderParcel),
    isStep5Valid: Boolean(senderParcel && receiverParcel) && !isOneLocker(draft.parcel),
  };
}

/** The draft as the carrier takes it. */
export function shipmentOf(draft: Draft) {
  // Nothing is checked here: a locker that isn't chosen goes out as an undefined point, so
  // `validSteps` has to be satisfied first. "No insurance" has a name in the draft, for `priceOf`
  // to find, but is sent as null.
  const { packageSize, insuranceName } = draft.package;
  const sender = tidied(SENDER_FIELDS, draft.sender);
  const receiver = tidied(RECEIVER_FIELDS, draft.receiver);
  return {
    pack: {
      template: packageSize,
      start_point: draft.parcel.senderParcel?.name,
      target_point: draft.parcel.receiverParcel?.name,
    },
    sender: {
      first_name: sender.firstName,
      last_name: sender.lastName,
      email: sender.email,
      phone: digitsOf(sender.phoneNumber),
      street: sender.address,
      building_number: sender.houseNumber,
      city: sender.city,
      post_code: sender.zipCode,
    },
    receiver: { email: receiver.email, phone: digitsOf(receiver.phoneNumber) },
    insurance: insuranceName && insuranceName !== NO_INSURANCE.name ? insuranceName : null,
  };
}
