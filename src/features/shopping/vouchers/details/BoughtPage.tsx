/*
 * Shows a bought voucher with its facts and what can be done with it. `factsOf` and `optionsOf`
 * decide what appears and in which groups; `options` adds the look and the action by name. An
 * action goes to another screen, asks a question first, or does its work through `run`, which lets
 * in one at a time and leaves an `outcome` for the modal at the end.
 */
import { useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { polishTime } from '#/app/services/dates';
import { keepFile } from '#/app/services/files';
import { navigate } from '#/app/services/navigation';
import { useGuard } from '#/app/services/paymentGuard';
import { type TextKey, useText } from '#/i18n';
import { useCard } from '#/ui/cards/useCard';
import { ConfirmModal } from '#/ui/sheets/ConfirmModal';
import { InfoModal } from '#/ui/sheets/InfoModal';
import { Text } from '#/ui/Text';
import { EDGE_COLOR, font, usePalette } from '#/ui/theme';
import {
  activateVoucher,
  type BoughtVoucher,
  fetchVoucher,
  fetchVoucherPdf,
  NEVER_EXPIRES,
} from '../requests';
import { factsOf, type OptionName, optionsOf } from './rules';
import { VoucherMessageModal } from './VoucherMessageModal';
import { type OptionLook, VoucherOptionButton } from './VoucherOptionButton';
import { VoucherPage } from './VoucherPage';

const DAY = 'DD.MM.YYYY';

/**
 * Activation has three ends, not two: when the answer is lost, neither success nor failure may be
 * claimed. `satisfies` checks each entry and leaves the names known, so a misspelt one doesn't
 * compile.
 */
const OUTCOMES = {
  activated: { isSuccess: true, label: 'confirmation', content: 'activate_voucher_success' },
  notActivated: {
    isSuccess: false,
    label: 'error_occured',
    content: 'activate_voucher_error',
    iconName: 'alarm',
  },
  unknown: {
    isSuccess: false,
    label: 'attention',
    content: 'more__change_unknown',
    iconName: 'questionMark',
  },
  saved: { isSuccess: true, label: 'document_share_success' },
  notSaved: { isSuccess: false, label: 'document_share_failure' },
} satisfies Record<string, Outcome>;

interface Outcome {
  isSuccess: boolean;
  label: TextKey;
  content?: TextKey;
  iconName?: string;
}

export function BoughtPage({
  voucher,
  isGift,
  onBuyAgain,
}: {
  voucher: BoughtVoucher;
  isGift: boolean;
  onBuyAgain: (offerUuid: string) => void;
}) {
  const t = useText();
  const card = useCard();
  const { neutral, other } = usePalette();
  const guard = useGuard();
  const [running, setRunning] = useState<OptionName>();
  // One state for both questions, so their modals can't be open together.
  const [question, setQuestion] = useState<'activate' | 'give'>();
  const [outcome, setOutcome] = useState<Outcome>();
  // Kept here and not in the modal, so that the text outlives its closing and can go along to
  // `SendTo`.
  const [message, setMessage] = useState('');
  const { id, talvek_service: offer, code_valid_to } = voucher;
  const { title } = offer;

  /** One thing at a time. */
  const run = async (name: OptionName, work: () => Promise<Outcome | undefined>) => {
    // Taken before the first await, so a second press finds the guard held and does nothing.
    // `work` has to turn its failures into an `Outcome`: the buttons and the guard are freed only
    // after it resolves.
    if (!guard.take()) return;
    setRunning(name);
    // An undefined result leaves the modal closed.
    setOutcome(await work());
    setRunning(undefined);
    guard.release();
  };

  const activate = async () => {
    const end = await activateVoucher(voucher);
    // A refusal is certain, so the voucher isn't asked for again.
    if (end === 'refused') return OUTCOMES.notActivated;
    // Perhaps only the answer got lost.
    const now = end === 'unknown' ? await fetchVoucher(id) : undefined;
    // After a lost answer the fetched status is compared with the one on the page: a different one
    // means that the activation went through. The same status, or no voucher at all, proves
    // nothing and stays `unknown`.
    if (end === 'done' || (now && now.code_status !== voucher.code_status)) return OUTCOMES.activated;
    return OUTCOMES.unknown;
  };

  const savePdf = async () => {
    const file = await fetchVoucherPdf(id, title);
    // Without a file nothing is kept and the end is falsy, which counts as not saved. 'dismissed'
    // has to be tested before the truth check below, as it would pass there for saved; it gives no
    // message, for the user closed the sheet knowingly.
    const end = file && (await keepFile(file));
    if (end === 'dismissed') return undefined;
    return end ? OUTCOMES.saved : OUTCOMES.notSaved;
  };

  const isIos = Platform.OS === 'ios';
  // The `Record` makes the compiler ask for an entry for each `OptionName`. All are built on each
  // draw, but only those that `optionsOf` names get a button.
  const options: Record<OptionName, OptionLook> = {
    barcode: {
      iconName: 'barcode',
      text: `${t('show')} ${t('barcode').toLowerCase()}`,
      color: neutral.darkGray,
      onPress: () => navigate('ShowBarcode', { barcode: voucher.barcode ?? '' }),
    },
    use: {
      iconName: 'qr',
      text: t('use_voucher'),
      color: other.talvekBlue,
      onPress: () => navigate('UseVoucher', { code: voucher.code ?? '', title }),
    },
    activate: {
      iconName: 'successInfo',
      text: t('activate_voucher'),
      color: other.talvekYellow,
      // Only opens the question; the work starts when it is confirmed.
      onPress: () => setQuestion('activate'),
    },
    show: {
      iconName: 'show',
      text: t('show_voucher'),
      color: other.talvekYellow,
      onPress: () => navigate('ShowVoucher', { uuid: id, title }),
    },
    give: {
      iconName: 'present',
      text: t('give_voucher'),
      color: other.talvekRed,
      onPress: () => setQuestion('give'),
    },
    buyAgain: {
      iconName: 'buyAgain',
      text: t('buy_again'),
      color: other.talvekGreen,
      onPress: () => onBuyAgain(offer.uuid),
    },
    pdf: {
      iconName: isIos ? 'voucherShare' : 'download',
      text: t(isIos ? 'share_or_download' : 'download_pdf'),
      color: other.talvekPurple,
      // Runs at once, without a question, but behind the same guard as the activation.
      onPress: () => void run('pdf', savePdf),
    },
  };

  // `Number` lets the months match whether they come as a number or as text.
  const expiry =
    Number(offer.code_valid_months) === NEVER_EXPIRES ? t('no_limit') : polishTime(code_valid_to, DAY);
  // A received voucher shows no purchase date. That date alone loses its leading zero:
  // "05.03.2024" becomes "5.03.2024", and "15.03.2024" stays. Without `code_valid_to` there is no
  // expiry line, even for a voucher with no limit. Lines left empty are filtered out below.
  const dates = [
    voucher.received
      ? ''
      : `${t('purchase_date')}: ${polishTime(voucher.operation_at, DAY).replace(/^0/, '')}`,
    code_valid_to ? `${t('expiry_date')}: ${expiry}` : '',
  ];

  // Each group must hold at least one option, since the first one's name is its key; a line is
  // drawn above each group but the first. While something runs, its own button is marked busy and
  // all of them are marked waiting.
  return (
    <VoucherPage
      offer={offer}
      record={voucher}
      heart={isGift && voucher.received ? 'gift' : undefined}
      hasPrice={!isGift && offer.price !== ''}
      dates={dates.filter(Boolean)}
    >
      {factsOf(voucher, isGift).map(({ label, value }) => (
        <View key={label} style={[card, styles.fact]}>
          <Text numberOfLines={1} style={[font(12), { color: neutral.infoGray }]}>
            {label}
          </Text>
          <Text selectable style={[font(15, 'medium'), { color: neutral.darkGray }]}>
            {value}
          </Text>
        </View>
      ))}
      {optionsOf(voucher, isGift).map((group, index) => (
        <View key={group[0].name} style={[styles.group, index > 0 && styles.divided]}>
          {group.map(({ name, isDisabled }) => (
            <VoucherOptionButton
              key={name}
              {...options[name]}
              disabled={isDisabled}
              isBusy={running === name}
              isWaiting={running !== undefined}
            />
          ))}
        </View>
      ))}
      <ConfirmModal
        isVisible={question === 'activate'}
        setIsVisible={() => setQuestion(undefined)}
        iconName="successInfo"
        label={t('confirmation')}
        content={t('are_you_sure_to_approve_voucher')}
        onConfirmLabel="OK"
        onConfirm={() => void run('activate', activate)}
      />
      <VoucherMessageModal
        showModal={question === 'give'}
        setShowModal={() => setQuestion(undefined)}
        message={message}
        setMessage={setMessage}
        onSend={() => navigate('SendTo', { message, id })}
      />
      <InfoModal
        isVisible={outcome !== undefined}
        setIsVisible={() => setOutcome(undefined)}
        isSuccess={outcome?.isSuccess}
        iconName={outcome?.iconName}
        label={outcome && t(outcome.label)}
        content={outcome?.content && t(outcome.content)}
        onConfirmLabel="OK"
        onConfirm={() => {}}
      />
    </VoucherPage>
  );
}

const styles = StyleSheet.create({
  fact: { paddingVertical: 8, paddingHorizontal: 15 },
  group: { gap: 10 },
  divided: { paddingTop: 12, borderTopWidth: 1, borderColor: EDGE_COLOR },
});
