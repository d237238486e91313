export { type Agreement, agreementText, checkAgreements, setAgreements } from './consents/agreements';
export { ValidateUserModal } from './identity/ValidateUserModal';
export { DEFAULT_AREA_CODE, isComplete, numberText } from './phone/phoneNumber';
export { LOCKED, lockedText } from './pin/refusals';
export { storedPin } from './pin/storedPin';
export { logoutSocial } from './social/keptLogin';
