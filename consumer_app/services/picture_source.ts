import { HttpService } from './http_service';
import { ImageService } from './image_service';

/** Adds headers only for pictures from the back end, since the headers contain the customer's token. */
export function pictureSource(url: string): { uri: string; headers?: Record<string, string> } {
  return ImageService.instance().isBackEndImage(url)
    ? { uri: url, headers: HttpService.instance().appendHeaders() }
    : { uri: url };
}
