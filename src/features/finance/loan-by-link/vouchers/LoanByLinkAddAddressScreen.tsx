/*
 * Shows a form for one redeem address and saves it for the shop. The questions drive the fields,
 * the tidying before the save and the check that enables the button. A saved address is first
 * handed to the caller through `onSaved`, and then the button's own callback goes back.
 */
import { useState } from 'react';
import type { Form } from '#/app/services/changes';
import { useNavigation } from '#/app/services/navigation';
import { validators } from '#/app/services/validators';
import { useText } from '#/i18n';
import { Fields } from '#/ui/forms/Fields';
import { FormPage } from '#/ui/forms/FormPage';
import { CITY, EMAIL, FLAT, HOUSE, STREET, text, trimmed, ZIP_CODE } from '#/ui/forms/personQuestions';
import { areAnswered, type Questions, tidied } from '#/ui/forms/questions';
import { SaveButton } from '#/ui/forms/SaveButton';
import { type RedeemAddress, saveAddress } from '../requests';

/**
 * Gives each field a text to start with, also those an existing address lacks, and sets which
 * names the questions may use.
 */
const EMPTY = {
  name: '',
  address: '',
  house_number: '',
  apartment_number: '',
  zip_code: '',
  city: '',
  country: '',
  mobile_phone: '',
  email: '',
};

const QUESTIONS: Questions<typeof EMPTY> = [
  { name: 'name', ...text('name', { tidy: trimmed, check: validators.isValidNotEmpty }) },
  { name: 'address', ...STREET },
  { name: 'house_number', ...HOUSE },
  { name: 'apartment_number', ...FLAT },
  { name: 'zip_code', ...ZIP_CODE },
  { name: 'city', ...CITY },
  { name: 'country', ...CITY, label: 'country', canBeEmpty: true },
  {
    name: 'mobile_phone',
    ...text('phone_number', {
      // An optional plus, then 7 to 20 digits, spaces or hyphens: "+48 500 100 200" has 14 after
      // the plus and passes, "500" doesn't.
      check: (phone) => /^\+?[\d -]{7,20}$/.test(phone),
      error: 'wrong_phone',
      canBeEmpty: true,
      input: { keyboardType: 'phone-pad' },
    }),
  },
  { name: 'email', ...EMAIL, canBeEmpty: true },
];

/** Adds an address at which vouchers are redeemed, or edits `item`. */
export default function LoanByLinkAddAddressScreen({
  shopUuid,
  item,
  onSaved,
}: {
  shopUuid: string;
  item?: RedeemAddress;
  onSaved: (address: RedeemAddress) => void;
}) {
  const t = useText();
  const { goBack } = useNavigation();
  // The item comes second so that its values win. It also brings in its id, by which `saveAddress`
  // tells an edit from a new address.
  const [values, setValues] = useState({ ...EMPTY, ...item });
  const save = async (form: Form) => {
    const outcome = await saveAddress(form, shopUuid, tidied(QUESTIONS, values));
    // It is chosen also for who has gone back meanwhile.
    if (outcome.kind === 'done' && outcome.body?.data) onSaved(outcome.body.data);
    return outcome;
  };
  return (
    <FormPage>
      <Fields
        showRequired
        questions={QUESTIONS}
        values={values}
        onChange={(change) => setValues((now) => ({ ...now, ...change }))}
      />
      <SaveButton
        label={t('save')}
        disabled={!areAnswered(QUESTIONS, values)}
        save={save}
        success={{ label: t(item ? 'changes_have_been_saved' : 'lbl__address_add__success') }}
        onSaved={goBack}
      />
    </FormPage>
  );
}
