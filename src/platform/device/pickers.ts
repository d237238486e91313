import { getDocumentAsync } from 'expo-document-picker';
import { File } from 'expo-file-system';
import { launchImageLibraryAsync, UIImagePickerPreferredAssetRepresentationMode } from 'expo-image-picker';
import type { SavedFile } from '../storage/files';
import { smaller } from './photo';

/** A file of the user's. It can be shown by its `uri`, and stand as it is in the body of a request. */
export interface PickedFile extends SavedFile {
  /** In bytes. */
  size: number;
}

/** The system's own gallery, which needs no permission. Empty when the user has put it away. */
export async function pickPictures(_types: string[], nameless = 'photo.jpg'): Promise<PickedFile[]> {
  const { assets } = await launchImageLibraryAsync({
    mediaTypes: 'images',
    // An iPhone then gives a JPEG instead of its own format.
    preferredAssetRepresentationMode: UIImagePickerPreferredAssetRepresentationMode.Compatible,
  });
  const pictures = (assets ?? []).map(({ uri, fileName, mimeType, fileSize }) => {
    const [name, type, size] = [
      fileName ?? nameless,
      mimeType ?? 'image/jpeg',
      fileSize ?? new File(uri).size,
    ];
    return smaller({ uri, name, type, size });
  });
  return Promise.all(pictures);
}

export async function pickFiles(
  types: string[],
  multiple: boolean,
  /** Large photos are made smaller from now on, which may take seconds. */
  onChosen?: () => void,
): Promise<PickedFile[]> {
  const { assets } = await getDocumentAsync({ type: types, multiple });
  onChosen?.();
  const files: PickedFile[] = [];
  // One after the other: a photo that is open takes fifty megabytes.
  for (const { uri, name, mimeType, size } of assets ?? [])
    files.push(await smaller({ uri, name, type: mimeType ?? '', size: size ?? new File(uri).size }));
  return files;
}
