/*
 * The form that adds a payment link to a shop or changes an existing one, depending on `isEdit`.
 * One list of questions drives the fields, decides whether saving is allowed and tidies the values
 * that are sent. The allowed amounts begin as the usual limits and are replaced when those for the
 * shop arrive. After a save the navigation stack is rebuilt, with the link on top.
 */
import { useState } from 'react';
import { clock } from '#/app/services/clock';
import { Common } from '#/app/services/common';
import { addDays, addMonths, dayText } from '#/app/services/dates';
import { isAmount, moneyNumber, readMoney, shortMoneyText } from '#/app/services/money';
import { useNavigation } from '#/app/services/navigation';
import { useOpening } from '#/app/services/useOpening';
import { validators } from '#/app/services/validators';
import { useText } from '#/i18n';
import { InfoCard } from '#/ui/cards/InfoCard';
import { Fields } from '#/ui/forms/Fields';
import { FormPage } from '#/ui/forms/FormPage';
import { text, trimmed } from '#/ui/forms/personQuestions';
import { areAnswered, type Questions, tidied } from '#/ui/forms/questions';
import { SaveButton } from '#/ui/forms/SaveButton';
import { type InCompany } from '../panel';
import { loadLimits, type PayLink, saveLink, USUAL_LIMITS } from '../requests';
import { LINK_STATUSES } from '../rules';

export default function LoanByLinkAddLinkScreen({
  isEdit = false,
  paylinkUuid,
  item,
  ...shop
}: InCompany & { isEdit?: boolean; paylinkUuid?: string; item?: PayLink }) {
  const t = useText();
  const { reset } = useNavigation();
  const [{ min, max }, setLimits] = useState(USUAL_LIMITS);
  // The form can be used before the answer is there. When it comes, the next render checks an
  // amount already typed against the new `min` and `max`.
  useOpening(() => void loadLimits(shop).then(setLimits));
  // The function runs for the first render only, so a later render does not overwrite what has
  // been typed. Without an `item` the status is '', and the question about it is left out below.
  const [values, setValues] = useState(() => ({
    status: item?.status ?? '',
    description: item?.order_info ?? '',
    amount: String(item?.order_total ?? ''),
    valid_to: addMonths(dayText(new Date(clock.now())), 1),
  }));

  const allowed = `${t('loan_by_link__min_max_amount_info')} ${shortMoneyText(min)} - ${shortMoneyText(max)}.`;
  // Built anew on each render, because the amount's check and its error text must use the current
  // limits.
  const questions: Questions<typeof values> = [
    values.status !== '' && { name: 'status', kind: 'choice', label: 'status', choices: LINK_STATUSES },
    {
      name: 'description',
      ...text('loan_by_link__product_service', {
        placeholder: 'loan_by_link__product_service_placeholder',
        tidy: trimmed,
        check: validators.isValidNotEmpty,
      }),
    },
    {
      name: 'amount',
      ...text('amount', {
        // When cleaning leaves nothing of the typed text, '0' takes its place, so the field's
        // value doesn't become empty.
        clean: (typed) => Common.onlyMonetaryAsString(typed) || '0',
        check: (amount) => isAmount(amount, min, max),
        error: { asIs: allowed },
        input: { keyboardType: 'decimal-pad' },
      }),
    },
    {
      name: 'valid_to',
      kind: 'date',
      label: 'valid_to',
      // The earliest day is tomorrow. With `T00:00` the text is read as local midnight; JavaScript
      // reads a bare date as UTC, which west of it falls on the day before.
      limits: (now) => ({ minimumDate: new Date(`${addDays(dayText(new Date(now)), 1)}T00:00`) }),
    },
  ];

  // The default steps in when the answer holds no link: an edit then shows the `item` it began
  // with, while an added link has none and ends on the list.
  const showLink = (link = item) => {
    // These routes lie beneath the detail page, so going back leads to the list and then to the
    // panel, not into the form that was just saved.
    const below = [{ name: 'LoanByLink' }, { name: 'LoanByLinkLinks', params: shop }] as const;
    if (link) reset([...below, { name: 'LoanByLinkLinksDetail', params: { ...shop, item: link } }]);
    else reset([...below]);
  };

  // In `save`, `amount` follows the spread on purpose: it replaces the tidied text with a number.
  // The uuid is passed only for an edit.
  return (
    <FormPage>
      <Fields
        questions={questions}
        values={values}
        onChange={(change) => setValues((now) => ({ ...now, ...change }))}
      />
      <InfoCard sign="exclamation">{allowed}</InfoCard>
      <SaveButton
        label={t(isEdit ? 'save' : 'add')}
        disabled={!areAnswered(questions, values)}
        save={(form) =>
          saveLink(form, shop, isEdit ? paylinkUuid : undefined, {
            ...tidied(questions, values),
            amount: moneyNumber(readMoney(values.amount)),
          })
        }
        success={{
          label: t(isEdit ? 'loan_by_link__edit_link__success' : 'loan_by_link__add_link__success'),
        }}
        onSaved={(answer) => showLink(answer?.data)}
      />
    </FormPage>
  );
}
