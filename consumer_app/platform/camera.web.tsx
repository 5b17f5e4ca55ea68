import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import type { CSSProperties } from 'react';
import { ResolutionPreset } from '../shared/resolution_preset';
import type { CameraAccess, CameraProps } from './camera';

/** Always true: browsers prompt for permission only when the camera starts. */
export const cameraAccess: CameraAccess = { isGranted: async () => true };

const widths: Record<ResolutionPreset, number> = {
  [ResolutionPreset.low]: 352,
  [ResolutionPreset.medium]: 640,
  [ResolutionPreset.high]: 1280,
  [ResolutionPreset.veryHigh]: 1920,
  [ResolutionPreset.ultraHigh]: 3840,
  [ResolutionPreset.max]: 10_000,
};

const stop = (stream: MediaStream) => stream.getTracks().forEach((track) => track.stop());

/**
 * Uses the browser's own camera functions. The library that phones use would leave the camera on if its view is
 * unmounted before the camera has started.
 */
export function Camera({ ref, preset, onReady, onFailed }: CameraProps) {
  const video = useRef<HTMLVideoElement>(null);
  const [width] = useState(widths[preset]);
  const notifyReady = useEffectEvent(onReady);
  const notifyFailed = useEffectEvent(onFailed);

  useEffect(() => {
    let stream: MediaStream | undefined;
    let isMounted = true;
    const start = async () => {
      const constraints = { facingMode: 'environment', width: { ideal: width } };
      stream = await navigator.mediaDevices.getUserMedia({ video: constraints });
      if (!isMounted) return stop(stream);
      video.current!.srcObject = stream;
      await video.current!.play();
      if (isMounted) notifyReady();
    };
    start().catch((error: Error) => {
      if (!isMounted) return;
      console.log('The camera does not start', error);
      if (error.name !== 'NotFoundError') notifyFailed();
    });
    return () => {
      isMounted = false;
      if (stream) stop(stream);
    };
  }, [width]);

  useImperativeHandle(ref, () => ({
    async takePicture() {
      const picture = await createImageBitmap(video.current!);
      const canvas = new OffscreenCanvas(picture.width, picture.height);
      canvas.getContext('2d')!.drawImage(picture, 0, 0);
      picture.close();
      return URL.createObjectURL(await canvas.convertToBlob({ type: 'image/jpeg' }));
    },
  }));
  return <video ref={video} muted playsInline aria-hidden style={style} />;
}

const style: CSSProperties = {
  position: 'absolute',
  width: '100%',
  height: '100%',
  objectFit: 'cover',
};
