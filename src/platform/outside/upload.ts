import { filePart } from './filePart';

/** A form of texts, numbers and files, in the record's order. A list repeats its name; what is empty is left out. */
export async function formDataOf(fields: object): Promise<FormData> {
  const form = new FormData();
  for (const [name, values] of Object.entries(fields))
    for (const value of [values].flat())
      if (value != null) form.append(name, typeof value === 'object' ? await filePart(value) : String(value));
  return form;
}

interface Upload {
  method: string;
  /** Without a type: that of a form also names what parts its fields, which only the platform knows. */
  headers: Record<string, string>;
  fields: object;
  signal: AbortSignal;
  /** Called whenever something has moved. */
  onProgress: (share: number) => void;
}

/** Not by `fetch`, which tells no progress, and on phones can't send a file from where it lies. */
export async function upload(
  address: string,
  { method, headers, fields, signal, onProgress }: Upload,
): Promise<{ status: number; text: string; header: (name: string) => string | null }> {
  const form = await formDataOf(fields);
  if (signal.aborted) throw new Error('The upload took too long');
  return new Promise((resolve, reject) => {
    const request = new XMLHttpRequest();
    request.open(method, address);
    for (const [name, value] of Object.entries(headers)) request.setRequestHeader(name, value);
    request.upload.onprogress = ({ loaded, total }) =>
      onProgress(total > 0 ? Math.min(loaded / total, 1) : 0);
    request.onload = () =>
      resolve({
        status: request.status,
        text: request.responseText,
        header: (name) => request.getResponseHeader(name),
      });
    request.onerror = request.onabort = request.ontimeout = () => reject(new Error('The upload broke off'));
    signal.addEventListener('abort', () => request.abort());
    request.send(form);
  });
}
