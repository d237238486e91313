/*
 * Fetches the plan on offer and sends the user's request to join it. A status other than 200 ends
 * as undefined for the plan and as false for the request.
 */
import { APINames, DataSource } from '#/app/services/dataSource';

export interface LegalAssistancePlan {
  id: number | string;
  name: string;
  text: string;
  /** Shown as the provider writes it. */
  price: string | number;
}

const wallet = () => DataSource.use(APINames.WALLET);

/** The provider lists several; the first one is on offer. */
export async function loadPlan(): Promise<LegalAssistancePlan | undefined> {
  const answer = await wallet().read<{ dataFromLegalAssistance?: { data?: LegalAssistancePlan[] } }>(
    '/wallet/bridge/legal-assistance/api/plans/index',
  );
  // An empty list gives undefined as well, so to the caller it looks the same as a failed load.
  return answer?.status === 200 ? answer.data.dataFromLegalAssistance?.data?.[0] : undefined;
}

export async function askToJoin({ id }: LegalAssistancePlan): Promise<boolean> {
  // The user can only ask: 'accepted' is never sent from here.
  const answer = await wallet().post('/wallet/user/service/legal-assistance/change-status', {
    body: { planId: id, status: 'forAcceptance' },
    fromPress: true,
    statusOnly: true,
  });
  return answer?.status === 200;
}
