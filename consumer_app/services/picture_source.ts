import { HttpService } from './http_service';
import { ImageService } from './image_service';

/** The headers hold the customer's token, so they go only with pictures that the back end itself gives out. */
export function pictureSource(address: string): { uri: string; headers?: Record<string, string> } {
  return ImageService.instance().isBackEndImage(address)
    ? { uri: address, headers: HttpService.instance().appendHeaders() }
    : { uri: address };
}
