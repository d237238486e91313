import { create } from 'zustand';
import { onSessionEnd } from '#/app/services/endSession';
import type { Offers } from '../requests';
import type { CalculationData, PresentationData } from './offers';
import type { TravelOfferRequest } from './trip';

/** What each step of a purchase leaves for the next ones. A step that is passed again replaces its record. */
interface Insurance {
  offerData?: TravelOfferRequest;
  responseData?: Offers;
  presentationData?: PresentationData;
  calculationData?: CalculationData;
}

export const useInsurance = create<Insurance>(() => ({}));

export const addOfferData = (offerData: TravelOfferRequest) => useInsurance.setState({ offerData });
export const addResponseData = (responseData: Offers) => useInsurance.setState({ responseData });
export const addPresentationData = (presentationData: PresentationData) =>
  useInsurance.setState({ presentationData });
export const addCalculationData = (calculationData: CalculationData) =>
  useInsurance.setState({ calculationData });

onSessionEnd(() => useInsurance.setState({}, true));
