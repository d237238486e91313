import type { PickedFile } from './pickers';

/** In pixels. */
const LONGEST_SIDE = 2560;
/** In bytes. What is smaller is left as it is. */
const LARGE = 1_000_000;

/** A photo of what the source shows, no larger than it takes to read a document in it. */
export async function photoOf(
  source: CanvasImageSource,
  { width, height }: { width: number; height: number },
  name = 'photo.jpg',
): Promise<PickedFile> {
  const scale = Math.min(1, LONGEST_SIDE / Math.max(width, height));
  const canvas = document.createElement('canvas');
  canvas.width = Math.round(width * scale);
  canvas.height = Math.round(height * scale);
  const context = canvas.getContext('2d')!;
  context.imageSmoothingQuality = 'high';
  context.drawImage(source, 0, 0, canvas.width, canvas.height);
  const photo = await new Promise<Blob | null>((done) => canvas.toBlob(done, 'image/jpeg', 0.8));
  if (!photo) throw new Error('The browser gave no picture');
  return { uri: URL.createObjectURL(photo), name, type: photo.type, size: photo.size };
}

/** Cameras make photos that take minutes by a slow network, and nobody needs them so large. */
export async function smaller(file: PickedFile): Promise<PickedFile> {
  if (file.type !== 'image/jpeg' || file.size < LARGE) return file;
  try {
    const picture = await createImageBitmap(await (await fetch(file.uri)).blob());
    const photo = await photoOf(picture, picture, file.name);
    return photo.size < file.size ? photo : file;
  } catch {
    // It goes as it is.
    return file;
  }
}
