import { withQuery } from '#/app/services/dataSource';
import type { PersonalData } from '#/app/services/personalData';

/** What the booking page is told of the user. */
export type ProfiAutoData = ReturnType<typeof customerOf>;

export const customerOf = (person: PersonalData) => ({
  email: person.email ?? '',
  firstName: person.firstName ?? '',
  lastName: person.lastName ?? '',
  phone: person.mobilePhone ?? '',
  zip: person.zipCode ?? '',
  city: person.city ?? '',
  street: person.address ?? '',
  houseno: person.houseNumber ?? '',
  roomno: person.apartmentNumber ?? '',
});

export const NOBODY = customerOf({});

/** The page wants every parameter, also the empty ones, and in this order. */
export const bookingAddress = (page: string, height: number, customer: ProfiAutoData) =>
  withQuery(page, {
    h: height,
    'vehicle-registration-number': '',
    email: customer.email,
    'first-name': customer.firstName,
    'last-name': customer.lastName,
    phone: customer.phone,
    'address-city': customer.city,
    'address-houseno': customer.houseno,
    'address-roomno': customer.roomno,
    'address-zip': customer.zip,
    'address-street': customer.street,
  });
