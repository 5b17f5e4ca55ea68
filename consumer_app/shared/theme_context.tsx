import { createContext, useContext } from 'react';
import { AppThemeData } from '../app_theme_data';
import type { AppTheme } from '../app_theme_data';
import { DeviceType } from './device_type';

export const ThemeContext = createContext<AppTheme>(AppThemeData.buildThemeData(DeviceType.phone));

export const useTheme = (): AppTheme => useContext(ThemeContext);

export const useIsTablet = (): boolean => useTheme().deviceType === DeviceType.tablet;
