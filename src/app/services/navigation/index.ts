export { focusEvents } from './focusEvents';
export { isRouteName, prefixed, routePrefix } from './names';
export type { Destination, ParamsArgument, ParamsOf, RouteTo } from './params';
export { preload, preloadInTurn } from './preload';
export { ScreenContext, type ScreenNavigation, useFocus, useNavigation } from './screen';
export {
  type ActiveRoute,
  activeRoute,
  back,
  closeStackOf,
  isInMemberArea,
  isOpen,
  leaveWallet,
  loginRoute,
  navigate,
  openAbove,
  openerOf,
  returnToOpener,
  setTopLevelNavigator,
  tellOpener,
  useActiveRoute,
} from './service';
export { TAB_BAR_RISE, type TabBarProps } from './tabBar';
export type { Params, RouteName } from './tables';
