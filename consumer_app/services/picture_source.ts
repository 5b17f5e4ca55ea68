import { HttpService } from './http_service';
import { ImageService } from './image_service';

/**
 * Returns the URL of a picture with the headers for loading it. Only pictures from the back end get headers, since
 * these contain the customer's token.
 */
export function pictureSource(url: string): { uri: string; headers?: Record<string, string> } {
  return ImageService.instance().isBackEndImage(url)
    ? { uri: url, headers: HttpService.instance().appendHeaders() }
    : { uri: url };
}
