export { type Agreement, agreementText } from './consents/agreements';
export { checkAgreements, setAgreements } from './consents/requests';
export { ValidateUserModal } from './identity/ValidateUserModal';
export { DEFAULT_AREA_CODE, isComplete, numberText } from './phone/phoneNumber';
export { LOCKED, lockedText } from './pin/refusals';
export { storedPin } from './pin/storedPin';
export { logoutSocial } from './social/keptLogin';
