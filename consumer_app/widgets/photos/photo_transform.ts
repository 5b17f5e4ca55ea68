export interface Size {
  readonly width: number;
  readonly height: number;
}

/** A position on the page, relative to its centre. Also used for the distance of a movement. */
export interface Point {
  readonly x: number;
  readonly y: number;
}

/** The position and scale of a photo on its page. At scale 1, the whole photo just fits. */
export interface PhotoTransform extends Point {
  readonly scale: number;
}

export const fittedPhoto: PhotoTransform = { x: 0, y: 0, scale: 1 };

/** Limits how far a photo can be moved and zoomed. */
export class PhotoBounds {
  /** The photo's size at scale 1. */
  private readonly photo: Size;
  /** The maximum scale: 10% more than the photo needs to cover the page. */
  readonly maxScale: number;

  constructor(
    private readonly page: Size,
    picture: Size,
    readonly minScale: number,
  ) {
    const fitScale = Math.min(page.width / picture.width, page.height / picture.height);
    this.photo = { width: picture.width * fitScale, height: picture.height * fitScale };
    const { height, width } = this.photo;
    this.maxScale = 1.1 * Math.max(page.width / width, page.height / height);
  }

  /** Zooms around the given point. */
  zoom({ scale, x, y }: PhotoTransform, factor: number, point: Point): PhotoTransform {
    const newScale = Math.min(this.maxScale, Math.max(this.minScale, scale * factor));
    const growth = newScale / scale;
    return this.clamp({
      scale: newScale,
      x: point.x - (point.x - x) * growth,
      y: point.y - (point.y - y) * growth,
    });
  }

  move({ scale, x, y }: PhotoTransform, by: Point): PhotoTransform {
    return this.clamp({ scale, x: x + by.x, y: y + by.y });
  }

  /** Prevents gaps between a large photo and the edges of the page. Centres a small photo. */
  private clamp({ scale, x, y }: PhotoTransform): PhotoTransform {
    const { page, photo } = this;
    const clampOffset = (offset: number, photoSize: number, pageSize: number) => {
      const maxOffset = Math.max(0, (photoSize * scale - pageSize) / 2);
      return Math.min(maxOffset, Math.max(-maxOffset, offset));
    };
    return {
      scale,
      x: clampOffset(x, photo.width, page.width),
      y: clampOffset(y, photo.height, page.height),
    };
  }
}
