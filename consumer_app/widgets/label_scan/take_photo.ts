import type { CameraHandle } from '../../platform/camera';
import { inAppPhotos } from '../../platform/in_app_photos';
import { withTimeLimit } from '../../shared/http_client';

const timeLimit = 10_000;

/**
 * Takes a photo, or throws after 10 seconds: some phones' cameras never respond, for example while another app uses
 * them. If the camera still returns a photo after that, deletes it.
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
