export { type Agreement, agreementText, checkAgreements, setAgreements } from './consents/agreements';
export { ValidateUserModal } from './identity/ValidateUserModal';
