import type { Geocoder, Position } from './geocoder';

interface GeocoderFake extends Geocoder {
  allows: boolean;
  /** Returns the positions of an address. Replace to delay the result, or to fail. */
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
