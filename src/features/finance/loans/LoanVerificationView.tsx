/*
 * Shows an application in progress: a spinner, a heading for its status, the terms of the loan if
 * there is a record, and a link to the information form. The status only chooses the heading. The
 * terms sit in a component of their own, which prints the amounts as the record words them and
 * works out a due date for each month. Those rows then go to the shared numbered list.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoanDocuments } from '#/app/services/appConfig';
import { clock } from '#/app/services/clock';
import { openAddress } from '#/app/services/openAddress';
import { useText } from '#/i18n';
import { LabelledCard } from '#/ui/blocks/LabelledCard';
import { LinkButton } from '#/ui/buttons/LinkButton';
import { InfoCard } from '#/ui/cards/InfoCard';
import { FormPage } from '#/ui/forms/FormPage';
import { Spinner } from '#/ui/Spinner';
import { Text } from '#/ui/Text';
import { EDGE_COLOR, font, usePalette } from '#/ui/theme';
import type { LoanRecord } from './requests';
import { scheduleDueDate } from './rules';
import { TitledListCard } from './TitledListCard';

/** An application that is being checked or paid out, with the schedule that it would have from today. */
export function LoanVerificationView({
  status,
  loanData,
}: {
  /**
   * Becomes the end of a text key, `loan__status__…`, so a further status needs a text with
   * exactly that ending.
   */
  status: 'veryfing' | 'preparing';
  /**
   * Without a record the two cards of terms are left out, and the spinner, heading and link stay.
   */
  loanData?: LoanRecord;
}) {
  const t = useText();
  const { neutral } = usePalette();
  return (
    <FormPage>
      <View style={styles.spinner}>
        <Spinner size={100} />
      </View>
      <Text
        role="heading"
        aria-level={2}
        style={[font(18, 'medium'), styles.heading, { color: neutral.black }]}
      >
        {t(`loan__status__${status}`)}
      </Text>
      {loanData && <Terms loan={loanData} />}
      <LinkButton
        label={t('information_form')}
        onPress={() => void openAddress(LoanDocuments.informationForm)}
        style={styles.link}
      />
      <InfoCard style={font(10)}>{t('loan__information')}</InfoCard>
    </FormPage>
  );
}

/**
 * The schedule has one row per month, each with the same instalment. `month_count` may be text:
 * "3" becomes length 3, the indexes 0 to 2 become instalments 1 to 3, and from 15 March the rows
 * read 15 April, 15 May and 15 June. A count that isn't a number gives an empty list.
 */
function Terms({ loan }: { loan: LoanRecord }) {
  const t = useText();
  const { neutral } = usePalette();
  // Read once when the terms first appear, so all rows are counted from one day and don't shift on
  // a later render.
  const [today] = useState(() => new Date(clock.now()));
  const line = [font(14), styles.line, { color: neutral.darkGray }];
  return (
    <>
      <LabelledCard label={t('loan_info')}>
        <Text style={line}>{`${t('loan_request_id')} ${loan.id}`}</Text>
        <View style={styles.divider} />
        <Text style={line}>{`${t('loan_amount')}: ${loan.value_formated}`}</Text>
        <Text style={line}>{`${t('loan_monthly_installment')} ${loan.installment_formated}`}</Text>
        <Text style={line}>{`${t('loan__amount_to_pay')} ${loan.pay_formated}`}</Text>
        <Text style={line}>{`${t('loan_installement_period')} ${loan.month_count}`}</Text>
      </LabelledCard>
      <TitledListCard
        label="repayment_schedule"
        rows={Array.from({ length: Number(loan.month_count) }, (_, index) => [
          loan.installment_formated,
          scheduleDueDate(index + 1, today),
        ])}
      />
    </>
  );
}

const styles = StyleSheet.create({
  spinner: { height: 150, alignItems: 'center', justifyContent: 'center' },
  heading: { marginBottom: 20, textAlign: 'center' },
  line: { paddingVertical: 2, textAlign: 'center' },
  divider: { height: 1, marginVertical: 8, backgroundColor: EDGE_COLOR },
  link: { marginVertical: 10 },
});
