import type { CameraHandle } from '../../platform/camera';
import { inAppPhotos } from '../../platform/in_app_photos';
import { withTimeLimit } from '../../shared/http_client';

const timeLimit = 10_000;

/**
 * Takes a photo. Throws after 10 seconds, and deletes a photo that arrives later: some phones never respond, for
 * example if another app uses the camera.
 */
export async function takePhoto(camera: CameraHandle): Promise<string> {
  const photo = camera.takePicture();
  try {
    return await withTimeLimit(timeLimit, () => photo);
  } catch (error) {
    photo.then(
      (uri) => inAppPhotos.delete(uri),
      () => {},
    );
    throw error;
  }
}
