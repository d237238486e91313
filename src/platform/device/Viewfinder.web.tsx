import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { photoOf } from './photo.web';
import type { ViewfinderProps } from './Viewfinder';

/** Wished for, not demanded: enough to read a document. */
const SIZE = { width: 2560, height: 1920 };

const stop = (stream: MediaStream) => stream.getTracks().forEach((track) => track.stop());

export function Viewfinder({ ref, facing, onState }: ViewfinderProps) {
  const video = useRef<HTMLVideoElement>(null);
  const tell = useEffectEvent(onState);

  useEffect(() => {
    let isWanted = true;
    // Within an async function, so that a page without https, which has no `mediaDevices`, fails as all others do.
    const open = async () =>
      navigator.mediaDevices.getUserMedia({
        video: { ...SIZE, facingMode: facing === 'front' ? 'user' : 'environment' },
      });
    tell('starting');
    const opening = open();
    opening.then(
      (stream) => {
        if (!isWanted || !video.current) return;
        video.current.srcObject = stream;
        stream.getVideoTracks()[0].addEventListener('ended', () => tell('missing'));
      },
      (error) => isWanted && tell(error.name === 'NotAllowedError' ? 'denied' : 'missing'),
    );
    return () => {
      isWanted = false;
      opening.then(stop, () => {});
    };
  }, [facing]);

  useImperativeHandle(ref, () => ({
    async takePhoto() {
      const { videoWidth: width, videoHeight: height } = video.current!;
      return photoOf(video.current!, { width, height });
    },
  }));

  return (
    <video
      ref={video}
      aria-hidden
      autoPlay
      muted
      playsInline
      onPlaying={() => onState('ready')}
      style={{
        position: 'absolute',
        width: '100%',
        height: '100%',
        objectFit: 'cover',
        // People expect to see themselves as in a mirror; the photo is the right way round.
        transform: facing === 'front' ? 'scaleX(-1)' : undefined,
      }}
    />
  );
}
