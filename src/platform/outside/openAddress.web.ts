/** Pages open beside the app; a call, a mail or an SMS is handed to the system. */
export async function openOutside(address: string): Promise<void> {
  if (/^https?:/i.test(address)) window.open(address, '_blank', 'noopener');
  else window.location.assign(address);
}
