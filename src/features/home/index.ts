export { useCategoryTexts } from './categories/categoryTexts';
export { FormElementCategory } from './categories/FormElementCategory';
export { loadConfig } from './config/loadConfig';
export { HideableOperation } from './operations/HideableOperation';
export { likeOperation } from './operations/likeOperation';
export { OperationRow } from './operations/OperationRow';
export {
  type AmountText,
  amountColor,
  counterpart,
  letterColor,
  operationAmount,
  shortTitle,
} from './operations/operationText';
export {
  handleOperationImages,
  inOutRequestTypes,
  inRequestTypes,
  inTypes,
  outRequestTypes,
  outTypes,
} from './operations/operationTypes';
export type { OperationCategory, UserOperation, UserOperationDetails } from './operations/userOperation';
export { hideShowOperation, STATUSES } from './operations/visibility';
export { OperationPreviewHeader } from './preview/OperationPreviewHeader';
export { type RenewData, renewDataPrepare } from './preview/renewData';
