export { type Agreement, agreementText, checkAgreements, setAgreements } from './consents/agreements';
