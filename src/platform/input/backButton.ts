export { onBackKey as onBackButton } from './backKey';
