import { File } from 'expo-file-system';
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import { discardFile } from '../storage/files';
import type { PickedFile } from './pickers';

/** In pixels. */
const LONGEST_SIDE = 2560;
/** In bytes. What is smaller is left as it is. */
const LARGE = 1_000_000;

/** Cameras make photos that take minutes by a slow network, and nobody needs them so large. */
export async function smaller(
  file: PickedFile,
  { width, height }: { width: number; height: number },
): Promise<PickedFile> {
  if (file.type !== 'image/jpeg' || file.size < LARGE) return file;
  try {
    const photo = ImageManipulator.manipulate(file.uri);
    if (Math.max(width, height) > LONGEST_SIDE)
      photo.resize(width > height ? { width: LONGEST_SIDE } : { height: LONGEST_SIDE });
    const { uri } = await (await photo.renderAsync()).saveAsync({ compress: 0.8, format: SaveFormat.JPEG });
    const { size } = new File(uri);
    const [taken, left] = size < file.size ? [{ ...file, uri, size }, file.uri] : [file, uri];
    discardFile(left);
    return taken;
  } catch {
    // It goes as it is.
    return file;
  }
}
