import { ResolutionPreset } from './resolution_preset';

const isPreset = (text: string): text is keyof typeof ResolutionPreset =>
  Object.hasOwn(ResolutionPreset, text);

function wholeNumber(text: string, least: number, most: number): number | undefined {
  const number = /^\d+$/.test(text) ? Number(text) : NaN;
  return number >= least && number <= most ? number : undefined;
}

/** What each text of the editors' page sets. One that cannot be read changes nothing. */
const readers = {
  resolutionPreset: (text: string) => ResolutionPreset[isPreset(text) ? text : 'medium'],
  useAutofocus: (text: string) => text === 'true',
  offerPhotoUpload: (text: string) => text === 'true',
  resizedImageWidth: (text: string) => wholeNumber(text, 1, 10_000),
  jpgEncodingQuality: (text: string) => wholeNumber(text, 0, 100),
};

const isRule = (name: string): name is keyof typeof readers => Object.hasOwn(readers, name);

/** How labels are photographed and sent. */
export class LabelScanRules {
  readonly resolutionPreset: ResolutionPreset = ResolutionPreset.medium;
  /** Only analytics want to know: our cameras focus by themselves in any case. */
  readonly useAutofocus: boolean = false;
  /** Whether customers may be asked for the photo of a label that was not found. */
  readonly offerPhotoUpload: boolean = false;
  /** In pixels. The height follows. */
  readonly resizedImageWidth: number = 300;
  /** From 0 to 100. */
  readonly jpgEncodingQuality: number = 85;

  /** The rules after one more text of the editors' page. */
  withText(name: string, text: string): LabelScanRules {
    const value = isRule(name) ? readers[name](text) : undefined;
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
