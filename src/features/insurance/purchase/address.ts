/*
 * Carries an address between the wallet's profile, the insurer's `Address` and the flat texts of a
 * form. Both ways into the form turn what is missing into '', so its fields hold strings from the
 * start; `addressOf` is the way out.
 */
import type { PersonalData } from '#/app/services/personalData';
import { CITY, FLAT, HOUSE, STREET, ZIP_CODE } from '#/ui/forms/personQuestions';
import type { Field } from '#/ui/forms/questions';
import type { Address } from '../requests';

/** An address as the forms hold it; `address` is the street. */
export interface AddressValues {
  city: string;
  address: string;
  houseNo: string;
  apartmentNo: string;
  zipCode: string;
}

/**
 * Keys after a spread win over the shared question: the street gets its own label here, and the
 * caller sets the limits for city and street.
 */
export const addressQuestions = (longest: { city: number; street: number }): Field<AddressValues>[] => [
  { name: 'city', ...CITY, maxLength: longest.city },
  { name: 'address', ...STREET, label: 'address', maxLength: longest.street },
  { name: 'houseNo', ...HOUSE },
  { name: 'apartmentNo', ...FLAT, maxLength: 6 },
  { name: 'zipCode', ...ZIP_CODE },
];

export const addressInProfile = (profile: PersonalData): AddressValues => ({
  city: profile.city ?? '',
  address: profile.address ?? '',
  houseNo: profile.houseNumber ?? '',
  apartmentNo: profile.apartmentNumber ?? '',
  zipCode: profile.zipCode ?? '',
});

/**
 * A policy without an address gives five empty texts.
 */
export const addressInPolicy = (old: Partial<Address> = {}): AddressValues => ({
  city: old.city ?? '',
  address: old.street ?? '',
  houseNo: old.house_no ?? '',
  apartmentNo: old.flat_no ?? '',
  zipCode: old.post_code ?? '',
});

/**
 * The form has no question about the country, so the caller supplies it.
 */
export const addressOf = (values: AddressValues, country: string): Address => ({
  country,
  post_code: values.zipCode,
  city: values.city,
  street: values.address,
  house_no: values.houseNo,
  flat_no: values.apartmentNo,
});
