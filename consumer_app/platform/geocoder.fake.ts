import type { Geocoder, Position } from './geocoder';

interface GeocoderFake extends Geocoder {
  isGranted: boolean;
  /** Returns the positions of an address. Replace to delay the result, or to fail. */
  findPositions: (address: string) => readonly Position[] | Promise<readonly Position[]>;
  reset(): void;
}

const noPositions = () => [];

export const geocoder: GeocoderFake = {
  isGranted: true,
  findPositions: noPositions,
  async isAllowed() {
    return geocoder.isGranted;
  },
  async find(address) {
    return geocoder.findPositions(address);
  },
  reset() {
    geocoder.isGranted = true;
    geocoder.findPositions = noPositions;
  },
};
