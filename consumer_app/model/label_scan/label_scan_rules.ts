import { ResolutionPreset } from '../../shared/resolution_preset';

const isPreset = (text: string): text is keyof typeof ResolutionPreset =>
  Object.hasOwn(ResolutionPreset, text);

function wholeNumber(text: string, min: number, max: number): number | undefined {
  const number = /^\d+$/.test(text) ? Number(text) : NaN;
  return number >= min && number <= max ? number : undefined;
}

/** Parsers for the settings on the editors' page. A setting stays unchanged if its parser returns `undefined`. */
const parsers = {
  resolutionPreset: (text: string) => ResolutionPreset[isPreset(text) ? text : 'medium'],
  useAutofocus: (text: string) => text === 'true',
  offerPhotoUpload: (text: string) => text === 'true',
  resizedImageWidth: (text: string) => wholeNumber(text, 1, 10_000),
  jpgEncodingQuality: (text: string) => wholeNumber(text, 0, 100),
};

const isRule = (name: string): name is keyof typeof parsers => Object.hasOwn(parsers, name);

/** The settings for photographing wine labels, and for sending the photos. */
export class LabelScanRules {
  readonly resolutionPreset: ResolutionPreset = ResolutionPreset.medium;
  /** The editors' setting for autofocus. Only sent to analytics, since the app's cameras always focus automatically. */
  readonly useAutofocus: boolean = false;
  /** True if the app may offer to upload the photo of a label that was not recognised. */
  readonly offerPhotoUpload: boolean = false;
  /** The width to which photos are scaled, in pixels. The height is scaled in proportion. */
  readonly resizedImageWidth: number = 300;
  /** The quality of the sent JPEG photos, from 0 (smallest file) to 100 (best quality). */
  readonly jpgEncodingQuality: number = 85;

  /** Returns a copy with one more setting from the editors' page. */
  withText(name: string, text: string): LabelScanRules {
    const value = isRule(name) ? parsers[name](text) : undefined;
    if (value === undefined) return this;
    return Object.assign(new LabelScanRules(), this, { [name]: value });
  }

  buildEventProperties(): Record<string, string> {
    return {
      resolution_preset: this.resolutionPreset,
      use_autofocus: String(this.useAutofocus),
      offer_photo_upload: String(this.offerPhotoUpload),
      resized_image_width: String(this.resizedImageWidth),
      jpg_encoding_quality: String(this.jpgEncodingQuality),
    };
  }
}
