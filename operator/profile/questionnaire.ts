import type { Demo } from '../shared/area';

export const filledQuestionnaires: Demo = (_books, { anna, piotr }) => {
  const common = {
    citizenship: 'PL',
    countryBirth: 'PL',
    idType: 'identity_card',
    userPolitics: false,
    userPoliticsRelatives: false,
    userBeneficiary: false,
  };
  anna.personalData = {
    ...common,
    pesel: '90051412343',
    identityCard: 'ABA300000',
    address: 'Bursztynowa',
    houseNumber: '12',
    apartmentNumber: '4',
    zipCode: '80-180',
    city: 'Gdańsk',
    incomeSource: 'umowa',
    monthlyTurnover: 'less_6000',
  };
  piotr.personalData = {
    ...common,
    pesel: '85110256716',
    identityCard: 'ABS123456',
    address: 'Portowa',
    houseNumber: '7a',
    zipCode: '81-350',
    city: 'Gdynia',
    incomeSource: 'dzialalnosc',
    selfEmploymentData: {
      nip: '1234563218',
      companyName: 'Stolarnia Pod Żaglem',
      addressCompany: 'Szkutnicza',
      houseNumberCompany: '3',
      zipCodeCompany: '81-350',
      cityCompany: 'Gdynia',
    },
    monthlyTurnover: 'less_20000',
  };
};
