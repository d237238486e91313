/*
 * Tells the customer that an application is already open and leads to the list of applications
 * through showApplications.
 */
import { showApplications } from '../WithApplication';
import { Outcome } from './Outcome';

export default function NetCreditErrorScreen() {
  return (
    <Outcome
      icon="info"
      text="customer_already_has_an_open_loan_application_go_to_list"
      button="conclusions_list"
      onPress={showApplications}
    />
  );
}
