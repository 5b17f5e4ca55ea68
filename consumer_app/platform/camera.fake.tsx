import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import { appLifecycle } from './app_lifecycle.fake';
import type { CameraAccess, CameraProps } from './camera';
import { inAppPhotos } from './in_app_photos.fake';

/** Lets tests control the camera and the permission to use it. */
export const camera = {
  /** The customer's answer to the permission prompt. */
  grantsAccess: true,
  promptCount: 0,
  isGranted: false,
  isOn: false,
  isBroken: false,
  /** Called for each photo. Replace it to delay the photo, or to make it fail. */
  expose: async (): Promise<void> => {},
  photos: [] as string[],
  reset() {
    Object.assign(camera, {
      grantsAccess: true,
      promptCount: 0,
      isGranted: false,
      isBroken: false,
      expose: async () => {},
      photos: [],
    });
    inAppPhotos.deleteAll();
  },
};

export const cameraAccess: CameraAccess = {
  async isGranted({ mayPrompt }) {
    if (camera.isGranted || !mayPrompt) return camera.isGranted;
    camera.promptCount += 1;
    // Simulate that phones suspend the app while they show the permission prompt.
    appLifecycle.suspend();
    await new Promise((resolve) => setTimeout(resolve, 100));
    camera.isGranted = camera.grantsAccess;
    appLifecycle.resume();
    return camera.isGranted;
  },
};

export function Camera({ ref, onReady, onFailed }: CameraProps) {
  const isReady = useRef(false);
  const notifyReady = useEffectEvent(onReady);
  const notifyFailed = useEffectEvent(onFailed);
  useEffect(() => {
    camera.isOn = true;
    // Real cameras never start synchronously.
    const timer = setTimeout(() => {
      isReady.current = !camera.isBroken;
      if (camera.isBroken) notifyFailed();
      else notifyReady();
    }, 50);
    return () => {
      isReady.current = false;
      camera.isOn = false;
      clearTimeout(timer);
    };
  }, []);
  useImperativeHandle(ref, () => ({
    async takePicture() {
      // Android never completes a photo that is requested before the camera is ready.
      if (!isReady.current) await new Promise(() => {});
      await camera.expose();
      if (!camera.isOn) throw new Error('The camera has been closed');
      const uri = `file:///photo-${camera.photos.length + 1}.jpg`;
      camera.photos.push(uri);
      inAppPhotos.files.add(uri);
      return uri;
    },
  }));
  return <View aria-label="What the camera sees" />;
}
