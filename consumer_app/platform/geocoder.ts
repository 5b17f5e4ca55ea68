import { geocodeAsync, requestForegroundPermissionsAsync } from 'expo-location';
import { Platform } from 'react-native';

export interface Position {
  readonly latitude: number;
  readonly longitude: number;
}

export interface Geocoder {
  /** True if the app may look up positions. Prompts for permission where the device requires it. */
  isAllowed(): Promise<boolean>;
  /** Returns the possible positions of a place or postal address, the most likely first. */
  find(address: string): Promise<readonly Position[]>;
}

export const geocoder: Geocoder = {
  // Android's geocoder requires the permission to access the customer's location.
  isAllowed: async () =>
    Platform.OS !== 'android' || (await requestForegroundPermissionsAsync()).granted,
  find: geocodeAsync,
};
