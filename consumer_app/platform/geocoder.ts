import { geocodeAsync, requestForegroundPermissionsAsync } from 'expo-location';
import { Platform } from 'react-native';

export interface Position {
  readonly latitude: number;
  readonly longitude: number;
}

export interface Geocoder {
  /** Asks the customer where the device wants it. */
  isAllowed(): Promise<boolean>;
  /** Where an address may lie, the likeliest place first. */
  find(address: string): Promise<readonly Position[]>;
}

export const geocoder: Geocoder = {
  // Android only answers apps that may know where the customer is.
  isAllowed: async () =>
    Platform.OS !== 'android' || (await requestForegroundPermissionsAsync()).granted,
  find: geocodeAsync,
};
