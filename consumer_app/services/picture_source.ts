import { HttpService } from './http_service';
import { ImageService } from './image_service';

/** Adds the headers only for the back end's own pictures, because they contain the customer's token. */
export function pictureSource(url: string): { uri: string; headers?: Record<string, string> } {
  return ImageService.instance().isBackEndImage(url)
    ? { uri: url, headers: HttpService.instance().appendHeaders() }
    : { uri: url };
}
