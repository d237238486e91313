import VoucherScreen, { type VoucherParams } from './VoucherScreen';

/** Always an offer: banners name nothing but its `uuid`. */
export default function VoucherNewScreen({
  uuid,
  paymentResult,
}: Pick<VoucherParams, 'uuid' | 'paymentResult'>) {
  return <VoucherScreen uuid={uuid} type="buy" paymentResult={paymentResult} />;
}
