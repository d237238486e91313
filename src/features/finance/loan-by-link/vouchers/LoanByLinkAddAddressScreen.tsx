import { useState } from 'react';
import { useNavigation } from '#/app/services/navigation';
import { validators } from '#/app/services/validators';
import { useText } from '#/i18n';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { Fields } from '#/ui/forms/Fields';
import { FormPage } from '#/ui/forms/FormPage';
import { CITY, EMAIL, FLAT, HOUSE, STREET, text, trimmed, ZIP_CODE } from '#/ui/forms/personQuestions';
import { areAnswered, type Questions, tidied } from '#/ui/forms/questions';
import { type RedeemAddress, saveAddress } from '../requests';
import { useSaving } from '../useSaving';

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
      check: (phone) => /^\+?[\d -]{7,20}$/.test(phone),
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
  const [values, setValues] = useState({ ...EMPTY, ...item });
  const { save, isBusy, result } = useSaving(
    item ? 'changes_have_been_saved' : 'lbl__address_add__success',
    goBack,
  );
  async function send() {
    const answer = await saveAddress(shopUuid, tidied(QUESTIONS, values));
    // At once: the user may have gone back to the offer meanwhile.
    if (answer?.status === 200 && answer.data?.data) onSaved(answer.data.data);
    return answer;
  }
  return (
    <FormPage>
      <Fields
        showRequired
        questions={QUESTIONS}
        values={values}
        onChange={(change) => setValues((now) => ({ ...now, ...change }))}
      />
      <ButtonNext
        inverted
        label={t('save')}
        disabled={!areAnswered(QUESTIONS, values)}
        isLoading={isBusy}
        onPress={() => save(send)}
      />
      {result}
    </FormPage>
  );
}
