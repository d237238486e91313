export const screens = {
  WebViewScreen: () => import('./browser/WebViewScreen'),
};
