import { File } from 'expo-file-system';
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import { discardFile } from '../storage/files';
import type { PickedFile } from './pickers';

/** In pixels. */
const LONGEST_SIDE = 2560;
/** In bytes. What is smaller is left as it is. */
const LARGE = 1_000_000;

/** That of newer cameras, which the operator doesn't take. */
const HEIC = /^image\/hei[cf]$/;

/** Cameras make photos that take minutes by a slow network, and nobody needs them so large. */
export async function smaller(file: PickedFile): Promise<PickedFile> {
  const isHeic = HEIC.test(file.type);
  if (!isHeic && (file.type !== 'image/jpeg' || file.size < LARGE)) return file;
  try {
    const photo = ImageManipulator.manipulate(file.uri);
    const { width, height } = await photo.renderAsync();
    if (Math.max(width, height) > LONGEST_SIDE)
      photo.resize(width > height ? { width: LONGEST_SIDE } : { height: LONGEST_SIDE });
    const { uri } = await (await photo.renderAsync()).saveAsync({ compress: 0.8, format: SaveFormat.JPEG });
    const name = file.name.replace(/\.hei[cf]$/i, '.jpg');
    const jpeg = { uri, name, type: 'image/jpeg', size: new File(uri).size };
    const [taken, left] = isHeic || jpeg.size < file.size ? [jpeg, file.uri] : [file, uri];
    discardFile(left);
    return taken;
  } catch {
    // It goes as it is.
    return file;
  }
}
