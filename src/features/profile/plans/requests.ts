/*
 * Sends the plan requests to the wallet service. Reading the plans and going back to the free one
 * reduce the answer to a plain result, so a status other than 200 becomes undefined or false.
 * Buying goes through sendPayment, and the finishing screen opens from its onPaid callback.
 */
import { APINames, DataSource } from '#/app/services/dataSource';
import { screenProps } from '#/app/services/screenProps';
import { anyAnswer, type Confirmation, openFinishing, sendPayment } from '#/features/transfers';
import type { Plan } from './plan';

const wallet = () => DataSource.use(APINames.LARAVEL_WALLET);

export async function loadPlans(): Promise<Plan[] | undefined> {
  const answer = await wallet().read<{ data?: { plans?: Plan[] } }>('/wallet/plans/index');
  return answer?.status === 200 ? answer.data.data?.plans : undefined;
}

export async function backOnFree({ id }: Plan): Promise<boolean> {
  const answer = await wallet().post('/wallet/plans/back-on-free', {
    body: { planId: id },
    fromPress: true,
    statusOnly: true,
  });
  return answer?.status === 200;
}

/**
 * Resolves without a result, so the caller can't tell the outcome from it. Unless the payment was
 * refused, the user's record is requested again, without waiting for it, provided the screen props
 * still have a status.
 */
export async function buyPlan({ id }: Plan, confirmation: Confirmation): Promise<void> {
  const { kind } = await sendPayment(confirmation, {
    path: '/wallet/user-operations/send-transfer-buying-plan',
    body: { planId: id },
    isPaid: anyAnswer,
    onPaid: () => openFinishing('Home_TransferFinishing'),
  });
  // Who has missed the outcome finds it on the profile's badge.
  if (kind !== 'refused' && screenProps().status) void screenProps().getUser();
}
