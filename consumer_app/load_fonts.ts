import { fonts } from './app_theme_data';
import { loadFontFiles } from './platform/fonts';

/** Loads the app's fonts. Never rejects: if a font fails to load, the system's own font is used. */
export const loadFonts = (): Promise<void> =>
  loadFontFiles({
    [fonts.montserrat]: require('../assets/fonts/montserrat.ttf'),
    [fonts.montserratBold]: require('../assets/fonts/montserrat-bold.ttf'),
    [fonts.roboto]: require('../assets/fonts/roboto.ttf'),
    [fonts.robotoBold]: require('../assets/fonts/roboto-bold.ttf'),
  }).catch((error: unknown) => console.log('The fonts could not be loaded', error));
