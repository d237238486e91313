/** The business that the user lives on. */
export interface SelfEmploymentData {
  nip?: string;
  companyName?: string;
  addressCompany?: string;
  houseNumberCompany?: string;
  apartmentNumberCompany?: string;
  zipCodeCompany?: string;
  cityCompany?: string;
}

/** The person whose money it really is, when that is not the user. */
export interface Beneficiary {
  firstNameBeneficiary?: string;
  lastNameBeneficiary?: string;
  citizenshipBeneficiary?: string;
  addressBeneficiary?: string;
  houseNumberBeneficiary?: string;
  apartmentNumberBeneficiary?: string;
  zipCodeBeneficiary?: string;
  cityBeneficiary?: string;
  countryBirthBeneficiary?: string;
  idTypeBeneficiary?: string;
  identityCardBeneficiary?: string;
  passportBeneficiary?: string;
  peselBeneficiary?: string;
  dateBirthBeneficiary?: string;
  userPoliticsBeneficiary?: boolean;
  politicalParticipationBeneficiary?: string;
}

/**
 * What the operator must know of a customer. Any field may be missing; one that was emptied holds the empty
 * text. Nothing of it belongs in plain storage, a log or an error report.
 */
export interface PersonalData {
  firstName?: string;
  lastName?: string;
  email?: string;
  /** Digits, with the area code. */
  mobilePhone?: string;
  /** A country's code, such as "PL". */
  citizenship?: string;
  /** Of Polish citizens; all others have a `dateBirth`. */
  pesel?: string;
  /** "YYYY-MM-DD". */
  dateBirth?: string;
  /** The country of the address, in spite of its name. */
  countryBirth?: string;
  /** The street. */
  address?: string;
  houseNumber?: string;
  apartmentNumber?: string;
  /** "80-001". */
  zipCode?: string;
  city?: string;
  incomeSource?: string;
  selfEmploymentData?: SelfEmploymentData;
  /** "identity_card" or "passport": which of the two numbers there is. */
  idType?: string;
  identityCard?: string;
  passport?: string;
  monthlyTurnover?: string;
  userPolitics?: boolean;
  politicalParticipation?: string;
  userPoliticsRelatives?: boolean;
  politicalParticipationLovedOne?: string;
  politicalParticipationLovedOneFirstName?: string;
  politicalParticipationLovedOneLastName?: string;
  userBeneficiary?: boolean;
  beneficiary?: Beneficiary;
  /** False while the operator takes no changes of names, address and documents. */
  editable?: boolean;
}
