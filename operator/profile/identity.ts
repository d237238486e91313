import { anything, type Operator, Refusal } from '../shared/http';

/** The operator's own check of an identity begins inside the app. */
const VERIFY_IN_APP = 1026;

export function identity({ service }: Operator) {
  service('dotpay').user('/idenfy/begin-verification', anything, () => {
    throw new Refusal(VERIFY_IN_APP);
  });
}
