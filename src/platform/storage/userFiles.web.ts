/** The addresses of fetched files by name, to give back the memory of one that is replaced. */
export const fetchedFiles = new Map<string, string>();

/** A file that was shown in a window stands in the browser's history, and opens for anybody while the page lives. */
export function removeUserFiles(): void {
  for (const address of fetchedFiles.values()) URL.revokeObjectURL(address);
  fetchedFiles.clear();
}
