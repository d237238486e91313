import { setStringAsync } from 'expo-clipboard';
import { toast, toastText } from './notices';

/** Copies a text and says so with the `notice`, unless a browser has refused. */
export async function copyText(text: string, notice: string): Promise<void> {
  const isCopied = await setStringAsync(text).catch(() => false);
  if (isCopied) toast(notice);
  else toastText('something_was_wrong');
}
