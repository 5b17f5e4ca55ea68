import type { CameraHandle } from '../../platform/camera';
import { takenPhotos } from '../../platform/taken_photos';
import { withTimeLimit } from '../../shared/http_client';

const patience = 10_000;

/** Some phones never answer, as when another app has taken the camera. Then the customer can try again. */
export async function takePhoto(camera: CameraHandle): Promise<string> {
  const photo = camera.takePicture();
  try {
    return await withTimeLimit(patience, () => photo);
  } catch (error) {
    photo.then(
      (uri) => takenPhotos.delete(uri),
      () => {},
    );
    throw error;
  }
}
