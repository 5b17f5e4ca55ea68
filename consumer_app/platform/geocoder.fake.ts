import type { Geocoder, Position } from './geocoder';

interface GeocoderFake extends Geocoder {
  allows: boolean;
  /** Where addresses lie. A test can let it wait, or fail. */
  answer: (address: string) => readonly Position[] | Promise<readonly Position[]>;
  reset(): void;
}

const nowhere = () => [];

export const geocoder: GeocoderFake = {
  allows: true,
  answer: nowhere,
  async isAllowed() {
    return geocoder.allows;
  },
  async find(address) {
    return geocoder.answer(address);
  },
  reset() {
    geocoder.allows = true;
    geocoder.answer = nowhere;
  },
};
