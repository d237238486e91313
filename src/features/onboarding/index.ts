export { type Agreement, agreementText, checkAgreements, setAgreements } from './consents/agreements';
export { ValidateUserModal } from './identity/ValidateUserModal';
export { LOCKED, lockedText } from './pin/refusals';
export { storedPin } from './pin/storedPin';
