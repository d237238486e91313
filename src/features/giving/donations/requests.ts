/*
 * Holds the donation requests: two paged lists, a single foundation read by its id, and the
 * payment. The reads share one client, while the payment passes the client's name to sendPayment.
 * Past donations are reshaped as they arrive, so that the screens find a foundation and an ordinal
 * in each.
 */
import { APINames, DataSource } from '#/app/services/dataSource';
import { usePagedList } from '#/app/services/pagedList';
import { anyAnswer, type Confirmation, sendPayment } from '#/features/transfers';

export interface Foundation {
  id: number | string;
  name: string;
  logo: string;
  description: string;
  url: string;
}

/**
 * The foundations may be null, so check before going through them.
 */
export interface FoundationCategory {
  id: number;
  foundations: Pick<Foundation, 'id' | 'name' | 'logo'>[] | null;
}

export interface DonationHistoryItem {
  foundation: Pick<Foundation, 'name' | 'logo'>;
  /** Null when it has been deleted. */
  user_operation: { amount_operation: number | string; currency: string; created_at: string } | null;
}

/** Donations have no id: they go by their place in the list, the newest by 1. */
export type NumberedDonation = DonationHistoryItem & { ordinal: number };

/**
 * A function, so the client is asked for at each use and not once when the module loads.
 */
const donations = () => DataSource.use(APINames.DONATIONS);

export const useCategories = (search: string) =>
  usePagedList<FoundationCategory>({
    client: donations(),
    path: '/category',
    changedBy: 'nobody',
    body: { search },
    rowKey: ({ id }) => id,
  });

/**
 * One path serves both questions: the donations that match a search, or those made to one
 * foundation.
 */
export const useDonations = (wanted: { search: string } | { foundation_id: Foundation['id'] }) =>
  usePagedList<NumberedDonation>({
    client: donations(),
    path: '/payment-history',
    body: wanted,
    // An absent page is passed on as it is. The first item gets ordinal 1, and a missing
    // foundation becomes a blank one, so rows can read its name and logo without a check.
    read: ({ data: page }) =>
      page && {
        data: page.data?.map((item: DonationHistoryItem, index: number) => ({
          ...item,
          foundation: item.foundation ?? { name: '', logo: '' },
          ordinal: index + 1,
        })),
      },
    rowKey: ({ ordinal }) => ordinal,
  });

/**
 * Gives undefined for any status but 200 and for an answer without data. The id may be a string,
 * so it is encoded before it enters the path.
 */
export async function fetchFoundation(id: Foundation['id']): Promise<Foundation | undefined> {
  const answer = await donations().read<{ data?: Foundation }>(`/show/${encodeURIComponent(id)}`);
  return (answer?.status === 200 && answer.data?.data) || undefined;
}

export const sendDonation = (
  confirmation: Confirmation,
  { id, amount, onPaid }: { id: Foundation['id']; amount: string; onPaid: () => void },
) =>
  sendPayment(confirmation, {
    client: APINames.DONATIONS,
    path: '/create-payment',
    body: { amount_operation: amount, foundation_id: id },
    isPaid: anyAnswer,
    onPaid,
  });
