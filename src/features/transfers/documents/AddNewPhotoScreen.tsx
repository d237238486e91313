/*
 * Opens the new document form, with `camera` choosing between camera and gallery.
 */
import { NewDocument, type Purpose } from './NewDocument';

export default function AddNewPhotoScreen({ camera, ...purpose }: Purpose & { camera: boolean }) {
  return <NewDocument {...purpose} source={camera ? 'camera' : 'gallery'} />;
}
