import { Camera as Access, CameraView } from 'expo-camera';
import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import type { Ref } from 'react';
import { StyleSheet } from 'react-native';
import { ResolutionPreset } from '../model/label_scan/resolution_preset';
import { takenPhotos } from './taken_photos';

export interface CameraHandle {
  /** Gives the file of a new photo, which whoever asked for it deletes. Fails when the camera goes meanwhile. */
  takePicture(): Promise<string>;
}

export interface CameraProps {
  ref: Ref<CameraHandle>;
  /** As it is when the camera starts. */
  preset: ResolutionPreset;
  /** From now on it can take pictures. */
  onReady: () => void;
  /** It cannot be used. Where there is none at all, nothing happens. */
  onFailed: () => void;
}

export interface CameraAccess {
  /** Whether the app may use the camera. The device asks the customer, unless they have refused for good. */
  isGranted(options: { mayAsk: boolean }): Promise<boolean>;
}

export const cameraAccess: CameraAccess = {
  async isGranted({ mayAsk }) {
    // Android interrupts the app for every question, also for one whose answer it knows.
    const { granted, canAskAgain } = await Access.getCameraPermissionsAsync();
    if (granted || !mayAsk || !canAskAgain) return granted;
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

/** What the camera at the back sees. The camera is on for as long as this is there. */
export function Camera({ ref, preset, onReady, onFailed }: CameraProps) {
  const view = useRef<CameraView>(null);
  const giveUp = useRef<(error: Error) => void>(undefined);
  const hasStarted = useRef(false);
  // Another size would start the camera anew.
  const [pictureSize] = useState(sizes[preset]);

  // Android says nothing more about a photo whose view has gone.
  useEffect(() => () => giveUp.current?.(new Error('The camera has been closed')), []);

  useImperativeHandle(ref, () => ({
    takePicture: () =>
      new Promise((resolve, reject) => {
        giveUp.current = reject;
        view.current!.takePictureAsync({ skipProcessing: true }).then(({ uri }) => {
          if (view.current) resolve(uri);
          else takenPhotos.delete(uri);
        }, reject);
      }),
  }));

  // iPhones say that the camera is ready also after it has failed, and report what a running one has got over.
  const start = (tell: () => void) => {
    if (!hasStarted.current) tell();
    hasStarted.current = true;
  };
  return (
    <CameraView
      ref={view}
      {...(pictureSize !== undefined && { pictureSize })}
      onCameraReady={() => start(onReady)}
      onMountError={({ message }) => {
        console.log('The camera reports an error', message);
        start(onFailed);
      }}
      style={StyleSheet.absoluteFill}
    />
  );
}
