import { Camera as Access, CameraView } from 'expo-camera';
import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import type { Ref } from 'react';
import { StyleSheet } from 'react-native';
import { ResolutionPreset } from '../shared/resolution_preset';
import { inAppPhotos } from './in_app_photos';

export interface CameraHandle {
  /**
   * Returns the file of a new photo, which the caller must delete. On phones, rejects if the camera is unmounted first.
   */
  takePicture(): Promise<string>;
}

export interface CameraProps {
  ref: Ref<CameraHandle>;
  /** The resolution of the photos. Changes have no effect once the camera is mounted. */
  preset: ResolutionPreset;
  /** Called when the camera can take pictures. */
  onReady: () => void;
  /** Called if the camera can't be used, except in browsers on devices without a camera. */
  onFailed: () => void;
}

export interface CameraAccess {
  /**
   * Returns true if the app may use the camera. With `mayPrompt`, prompts for permission if necessary, unless the
   * customer has refused for good.
   */
  isGranted(options: { mayPrompt: boolean }): Promise<boolean>;
}

export const cameraAccess: CameraAccess = {
  async isGranted({ mayPrompt }) {
    // Check the current permission first: Android suspends the app for every request, even if it shows no prompt.
    const { granted, canAskAgain } = await Access.getCameraPermissionsAsync();
    if (granted || !mayPrompt || !canAskAgain) return granted;
    return (await Access.requestCameraPermissionsAsync()).granted;
  },
};

const sizes: Record<ResolutionPreset, string | undefined> = {
  [ResolutionPreset.low]: '352x288',
  [ResolutionPreset.medium]: '640x480',
  [ResolutionPreset.high]: '1280x720',
  [ResolutionPreset.veryHigh]: '1920x1080',
  [ResolutionPreset.ultraHigh]: '3840x2160',
  [ResolutionPreset.max]: undefined,
};

/** Shows the picture of the rear camera, which is on for as long as this view is mounted. */
export function Camera({ ref, preset, onReady, onFailed }: CameraProps) {
  const view = useRef<CameraView>(null);
  const rejectPhoto = useRef<(error: Error) => void>(undefined);
  const hasReported = useRef(false);
  // Ignore later changes: another size would restart the camera.
  const [pictureSize] = useState(sizes[preset]);

  // Reject the photo in progress when the view is unmounted: on Android, its promise would never settle.
  useEffect(() => () => rejectPhoto.current?.(new Error('The camera has been closed')), []);

  useImperativeHandle(ref, () => ({
    takePicture: () =>
      new Promise((resolve, reject) => {
        rejectPhoto.current = reject;
        view.current!.takePictureAsync({ skipProcessing: true }).then(({ uri }) => {
          if (view.current) resolve(uri);
          else inAppPhotos.delete(uri);
        }, reject);
      }),
  }));

  // Reports only the camera's first event: ready or failed. After a failure, iPhones also report "ready". They also
  // report errors from which a running camera has recovered.
  const reportOnce = (report: () => void) => {
    if (!hasReported.current) report();
    hasReported.current = true;
  };
  return (
    <CameraView
      ref={view}
      {...(pictureSize !== undefined && { pictureSize })}
      onCameraReady={() => reportOnce(onReady)}
      onMountError={({ message }) => {
        console.log('The camera reports an error', message);
        reportOnce(onFailed);
      }}
      style={StyleSheet.absoluteFill}
    />
  );
}
