/*
 * Shows the shared details of an application for the lender aasa.
 */
import { type DetailsProps, LoanHistoryDetails } from '../LoanHistoryDetails';

export default function AasaLoanHistoryDetailsScreen({ data }: DetailsProps) {
  return <LoanHistoryDetails provider="aasa" data={data} />;
}
