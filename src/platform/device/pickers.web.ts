import { smaller } from './photo.web';
import type { PickedFile } from './pickers';

/** Browsers open their dialogue only at a press. */
const choose = (types: string[], multiple: boolean): Promise<PickedFile[]> =>
  new Promise((resolve) => {
    if (navigator.userActivation?.isActive === false) return resolve([]);
    const input = document.createElement('input');
    Object.assign(input, { type: 'file', accept: types.join(), multiple, hidden: true });
    const end = () => {
      input.remove();
      resolve(
        Array.from(input.files ?? [], (file) => ({
          uri: URL.createObjectURL(file),
          name: file.name,
          type: file.type,
          size: file.size,
        })),
      );
    };
    input.addEventListener('change', end);
    input.addEventListener('cancel', end);
    // Safari tells nothing of an input that isn't in the page.
    document.body.append(input);
    input.click();
  });

export async function pickFiles(
  types: string[],
  multiple: boolean,
  onChosen?: () => void,
): Promise<PickedFile[]> {
  const files: PickedFile[] = [];
  const chosen = await choose(types, multiple);
  onChosen?.();
  // One after the other: a photo that is open takes fifty megabytes.
  for (const file of chosen) files.push(await smaller(file));
  return files;
}

export const pickPictures = (types: string[]) => pickFiles(types, false);
