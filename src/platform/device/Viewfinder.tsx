/*
 * Shows the live camera once the permission is granted and reports through `onState`: 'starting'
 * or 'denied' follow from the permission, 'ready' or 'missing' from the mounted camera. The parent
 * takes a photo through `ref`, and the picture goes through `smaller` before it is handed over.
 */
import { CameraView, useCameraPermissions } from 'expo-camera';
import { File } from 'expo-file-system';
import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { watchAppState } from './appState';
import { smaller } from './photo';
import type { PickedFile } from './pickers';

export type Facing = 'back' | 'front';

export type CameraState = 'starting' | 'ready' | 'denied' | 'missing';

export interface Shutter {
  takePhoto: () => Promise<PickedFile>;
}

export interface ViewfinderProps {
  ref: Ref<Shutter>;
  facing: Facing;
  onState: (state: CameraState) => void;
}

/** What the camera sees, over the whole of its parent. It asks for the permission itself. */
export function Viewfinder({ ref, facing, onState }: ViewfinderProps) {
  const camera = useRef<CameraView>(null);
  const [permission, , checkAgain] = useCameraPermissions({ request: true });
  const isDenied = permission?.status === 'denied';

  const tell = useEffectEvent(onState);
  // Runs again only when the denial comes or goes, so a new `onState` at a later render doesn't
  // report 'starting' over 'ready'.
  useEffect(() => tell(isDenied ? 'denied' : 'starting'), [isDenied]);
  // The user may come back from the phone's settings.
  useEffect(() => watchAppState((state) => state === 'active' && void checkAgain()), [checkAgain]);

  useImperativeHandle(ref, () => ({
    async takePhoto() {
      // Without the permission no camera is mounted and this rejects, so wait for 'ready'.
      const { uri } = await camera.current!.takePictureAsync({ quality: 0.8 });
      return smaller({ uri, name: 'photo.jpg', type: 'image/jpeg', size: new File(uri).size });
    },
  }));

  return permission?.granted ? (
    <CameraView
      ref={camera}
      facing={facing}
      onCameraReady={() => onState('ready')}
      onMountError={() => onState('missing')}
      style={StyleSheet.absoluteFill}
    />
  ) : null;
}
