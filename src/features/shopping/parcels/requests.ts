import { APIes } from '#/app/services/appConfig';
import { APINames, DataSource } from '#/app/services/dataSource';
import { isAmount } from '#/app/services/money';
import { session } from '#/app/services/session';

/** In millimetres. */
export interface Dimensions {
  length: number;
  width: number;
  height: number;
}

export interface Person {
  /** A parcel goes to a phone and an e-mail address: its receiver may have no name. */
  first_name?: string | null;
  last_name?: string | null;
  phone?: string | null;
  email?: string | null;
}

export interface InpostShipment {
  id: number;
  /** A date, a blank and a time. */
  created_at: string;
  receiver: Person | null;
  sender: Person;
  template: Dimensions & { name: string };
  payment?: { amount: string | number; currency: string } | null;
  external_status: string;
  /** The names of the two lockers. */
  start_point: string;
  target_point: string;
  tracking_number?: string | null;
}

export interface Tracking {
  /** From the oldest. */
  events: { status: string; datetime?: string | null }[];
  link?: string;
}

export interface PackageTemplate extends Dimensions {
  /** Its code, such as "A". */
  template: string;
  /** "SMALL", "MEDIUM" or "LARGE", in capitals or not. */
  name: string;
  weight: number | string;
  weight_unit: string;
  price: number | string;
}

export interface InsuranceTemplate {
  name: string;
  cost: number | string | null;
  /** The insured amount in PLN. */
  service_value: number | string;
}

export interface ShipmentTemplate {
  templates: PackageTemplate[];
  insurance_templates: InsuranceTemplate[];
}

export const NO_INSURANCE: InsuranceTemplate = { name: 'none', cost: 0, service_value: 0 };

export const CURRENT_PATH = '/wallet/shipments/current';
export const COMPLETED_PATH = '/wallet/shipments/completed';
export const CREATE_PATH = '/wallet/shipments/create';

export const parcelClient = () => DataSource.use(APINames.INPOST);

export const labelAddress = (id: number) =>
  `${APIes.inpostLabels.url}/wallet/shipments/downloadlabel/${session.getUuid()}/${encodeURIComponent(id)}`;

/** The sizes and the insurances, of which "none" is the first; nothing when there is no size to choose. */
export async function fetchTemplates(): Promise<ShipmentTemplate | undefined> {
  const response = await parcelClient().read<{ data?: Partial<ShipmentTemplate> }>(
    '/wallet/shipments/templates/list',
  );
  const { templates, insurance_templates } = (response?.status === 200 && response.data?.data) || {};
  // What has no price isn't sold; an insurance may cost nothing.
  const sizes = templates?.filter(({ price }) => isAmount(price, 0));
  const insurances = (insurance_templates ?? []).filter(({ cost }) => isAmount(cost || 0, 0));
  return sizes?.length ? { templates: sizes, insurance_templates: [NO_INSURANCE, ...insurances] } : undefined;
}

/** Without events when the carrier tells nothing, for whatever reason. */
export async function fetchTracking(id: number): Promise<Tracking> {
  const response = await parcelClient().read<{
    data?: { tracking_details?: Tracking['events']; tracking_link?: string };
  }>(`/wallet/shipments/track/${encodeURIComponent(id)}`);
  const { tracking_details, tracking_link } = (response?.status === 200 && response.data?.data) || {};
  return { events: [...(tracking_details ?? [])].reverse(), link: tracking_link };
}
