import { Platform } from 'react-native';

export interface OperatingSystem {
  readonly name: 'android' | 'ios' | 'web';
}

export const operatingSystem: OperatingSystem = {
  name: Platform.OS === 'android' || Platform.OS === 'ios' ? Platform.OS : 'web',
};
