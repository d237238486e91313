/*
 * Starts a repayment of the limit. The button hands the next instalment to `startRepayment`, along
 * with a title and the path for limit transfers.
 */
import { isAmount } from '#/app/services/money';
import { capitals, useText } from '#/i18n';
import { ButtonNext } from '#/ui/buttons/ButtonNext';
import { startRepayment } from '../loans/repayment';
import { LIMIT_REPAYMENT, type LimitData } from './requests';

export const LIMIT_COLOR = '#C04795';

export function PayButton({ limit }: { limit: LimitData }) {
  const t = useText();
  // What enables the button is the whole sum left to repay, not the instalment: once that is no
  // valid amount, nothing can be started.
  return (
    <ButtonNext
      inverted
      bgColor={LIMIT_COLOR}
      label={capitals(t('pay_the_installment'))}
      disabled={!isAmount(limit.zakupy_kwota_do_splaty)}
      onPress={() =>
        startRepayment('limit', {
          installment: limit.zakupy_rata,
          title: 'Spłata limitu',
          path: LIMIT_REPAYMENT,
        })
      }
      textStyle={{ fontSize: 15 }}
      style={{ width: '75%', alignSelf: 'center' }}
    />
  );
}
