export { AgreementsList } from './consents/AgreementsList';
export {
  type Agreement,
  agreementText,
  areRequiredGiven,
  checkAgreements,
  setAgreements,
} from './consents/agreements';
export { storedPin } from './pin/storedPin';
