/*
 * Demo page for the picking and masked form fields, with their values held in local state. Country
 * data is requested after the first drawing and read again on each drawing, so a forced redraw is
 * what brings a loaded list to the fields. What the user picks or types goes into state and comes
 * back as the field's value, and the checked fields get a validity worked out from that same
 * value.
 */
import { useEffect, useReducer, useState } from 'react';
import { Country } from '#/app/services/country';
import { CountryCodePicker } from '#/ui/forms/CountryCodePicker';
import { MaskedInputField, PhoneNumberField } from '#/ui/forms/NumberFields';
import { SearchHeader } from '#/ui/forms/SearchHeader';
import { FormElementSelect, SelectField } from '#/ui/forms/SelectField';
import { Case } from '../Case';

const STATUSES = [
  { value: 'single', label: 'Single' },
  { value: 'married', label: 'Married' },
  { value: 'other', label: 'In a relationship that no other word on this list describes' },
];

export default function Pickers() {
  // The count itself is never read. Raising it makes React draw again, which is needed because
  // Country's data isn't part of this component's state.
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  // The empty dependency list makes this run on mount and not after each redraw, which would ask
  // again without end.
  useEffect(() => {
    void Country.setDataFromApi('countries').then(redraw);
  }, []);
  const [areaCode, setAreaCode] = useState<number>(48);
  const [phone, setPhone] = useState('');
  // These 26 digits fill the mask exactly, yet with PL in front they leave 28 and not 1 in the
  // standard IBAN remainder test. A last digit of 4 would give 1.
  const [account, setAccount] = useState('61109010140000071219812875');
  // Null means nothing chosen yet. SelectField and FormElementSelect share this value, so a choice
  // in one shows in the other.
  const [status, setStatus] = useState<string | null>(null);
  const [currency, setCurrency] = useState('PLN');
  // The fallback serves while no validators are found for the area code. It has no
  // mobilePhoneLength, so the check below takes 9: 600100200 has nine characters and passes, while
  // no text at all counts as 'empty' and not as wrong.
  const validators = Country.getValidatorsByAreaCode(areaCode) ?? {
    mobilePhoneMask: 'XXX-XXX-XXX',
    accountNumberMask: 'XX XXXX XXXX XXXX XXXX XXXX XXXX',
  };
  return (
    <>
      <Case title="PhoneNumberField">
        <PhoneNumberField
          label="Phone number"
          value={phone}
          onChangeText={setPhone}
          validators={validators}
          maskName="mobilePhoneMask"
          areaCode={areaCode}
          areaCodeOnSelect={(country) => setAreaCode(country.areaCode)}
          isValid={phone ? phone.length === Number(validators.mobilePhoneLength ?? 9) : 'empty'}
          placeholder="600-100-200"
          required
        />
        <PhoneNumberField
          label="Not editable"
          value="600100200"
          validators={validators}
          maskName="mobilePhoneMask"
          areaCode="48"
          editable={false}
        />
      </Case>
      <Case title="MaskedInputField">
        <MaskedInputField
          label="Account number"
          value={account}
          onChangeText={setAccount}
          validators={{ accountNumberMask: 'XX XXXX XXXX XXXX XXXX XXXX XXXX' }}
          maskName="accountNumberMask"
          isValid={account ? Country.getValidationByIban(`PL${account}`) === 1 : 'empty'}
          required
        />
      </Case>
      <Case title="SelectField">
        <SelectField
          label="Marital status"
          items={STATUSES}
          selectedValue={status}
          onValueChange={setStatus}
          required
          showRequired
        />
        <SelectField label="Not now" items={STATUSES} selectedValue="married" isDisabled />
      </Case>
      <Case title="FormElementSelect">
        <FormElementSelect
          label="Delivery"
          items={STATUSES}
          selectedValue={status}
          onValueChange={setStatus}
          required
          isValid={status ? true : 'empty'}
        />
      </Case>
      <Case title="CountryCodePicker">
        <CountryCodePicker
          type="monetaryUnit"
          value={currency}
          onSelect={(country) => setCurrency(country.monetaryUnit)}
        />
        <CountryCodePicker type="iso3166Code" value="PL" disabled />
      </Case>
      <Case title="SearchHeader">
        <SearchHeader placeholder="Search" backButton filterButton filterActiveBadge locationButton />
      </Case>
    </>
  );
}
