export { useCategoryTexts } from './categories/categoryTexts';
export { FormElementCategory } from './categories/FormElementCategory';
export { loadConfig } from './config/loadConfig';
export { HideableOperation } from './operations/HideableOperation';
export { OPERATION_HEIGHT } from './operations/OperationRow';
export { letterColor } from './operations/operationText';
export type { UserOperation, UserOperationDetails } from './operations/userOperation';
export { OperationPreviewHeader } from './preview/OperationPreviewHeader';
export { type RenewData, renewDataPrepare } from './preview/renewData';
