/*
 * Passes its route data on to the shared history details, fixed to netcredit.
 */
import { type DetailsProps, LoanHistoryDetails } from '../LoanHistoryDetails';

export default function NetCreditLoanHistoryDetailsScreen({ data }: DetailsProps) {
  return <LoanHistoryDetails provider="netcredit" data={data} />;
}
