import { DeviceType, deviceTypeOf } from '../../shared/device_type';
import type { ScreenSize } from '../../shared/device_type';
import { boxFit, requiredDecimal } from '../promos/promo_values';
import type { BoxFit } from '../promos/promo_values';

/** The animation above the shelves of the home tab. */
export interface HomeAnimation {
  path?: string;
  height?: number;
  containerHeight?: number;
  fit?: BoxFit;
}

type Screen = 'Phone' | 'TabletPortrait' | 'TabletLandscape';

const parsers: Readonly<Record<string, (text: string) => HomeAnimation>> = {
  Path: (path) => ({ path }),
  Height: (text) => ({ height: requiredDecimal(text) }),
  ContainerHeight: (text) => ({ containerHeight: requiredDecimal(text) }),
  Fit: (text) => ({ fit: boxFit(text) }),
};

/** The editors' settings for the home tab as a whole. */
export class HomeRules {
  showHomeShelves = true;
  private readonly animations: Record<Screen, HomeAnimation> = {
    Phone: {},
    TabletPortrait: {},
    TabletLandscape: {},
  };

  /**
   * Applies one setting from the shop's editors, such as "animationPhoneHeight". Settings without a screen, such as
   * "animationHeight", replace those of all screens.
   */
  setText(name: string, text: string): void {
    if (name === 'showHomeShelves') this.showHomeShelves = text !== 'false';
    const [, screen, key] =
      /^animation(Phone|TabletPortrait|TabletLandscape)?(Path|Height|ContainerHeight|Fit)$/.exec(
        name,
      ) ?? [];
    if (key === undefined) return;
    const value = parsers[key]!(text);
    for (const [each, animation] of Object.entries(this.animations)) {
      if (screen === undefined || screen === each) Object.assign(animation, value);
    }
  }

  animation(screen: ScreenSize): HomeAnimation {
    const { Phone, TabletLandscape, TabletPortrait } = this.animations;
    if (deviceTypeOf(screen) === DeviceType.phone) return Phone;
    return screen.width > screen.height ? TabletLandscape : TabletPortrait;
  }
}
