/**
 * Passes on the browser's online and offline events until the function returned is called.
 */
export function watchNetwork(report: (isConnected: boolean) => void): () => void {
  const online = () => report(true);
  const offline = () => report(false);
  window.addEventListener('online', online);
  window.addEventListener('offline', offline);
  // The events tell only of changes, so a network missing from the start is reported here.
  if (!navigator.onLine) offline();
  return () => {
    window.removeEventListener('online', online);
    window.removeEventListener('offline', offline);
  };
}

export const isConnected = async (): Promise<boolean> => navigator.onLine;
