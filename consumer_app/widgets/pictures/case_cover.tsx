import type { ReactNode } from 'react';
import { useWindowDimensions } from 'react-native';
import type { EventProperties } from '../../blocs/events/bloc_heap_event';
import type { WineStyleBreakdown } from '../../model/product/wine_style_breakdown';
import { DeviceService } from '../../services/device_service';
import { ImageService } from '../../services/image_service';
import { RouteService } from '../../services/route_service';
import { CoverImage } from './cover_image';
import { CoverTile } from './cover_tile';
import { StylesIndicator } from './styles_indicator';

export interface CaseCoverProps {
  caseUrl: string;
  /** The picture's description for screen readers. */
  label?: string | undefined;
  styles?: readonly WineStyleBreakdown[] | undefined;
  eventPath: string;
  eventProperties?: (() => EventProperties) | undefined;
  leadingBadge?: ReactNode;
  trailingBadge?: ReactNode;
  onTap?: (() => void) | undefined;
  /** False disables taps on the cover, such as in a card that handles the taps itself. */
  navigateOnTap?: boolean;
  isPlaceholder?: boolean;
}

/** The picture of a case. If `styles` is set, a coloured band shows the styles of its wines. */
export function CaseCover({
  caseUrl,
  label,
  styles,
  eventPath,
  eventProperties,
  leadingBadge,
  trailingBadge,
  onTap,
  navigateOnTap = true,
  isPlaceholder = false,
}: CaseCoverProps) {
  const height = DeviceService.instance().coverHeight(useWindowDimensions());
  const openCase = () =>
    RouteService.instance().routeToCaseDetail(caseUrl, eventPath, { eventProperties });
  return (
    <CoverTile
      // The cover fills the parent. If nothing else sets the parent's height, the cover has this `height`.
      style={{ height, minHeight: '100%', maxHeight: '100%' }}
      behind={styles && styles.length > 0 && <StylesIndicator styles={styles} />}
      hasBand={styles !== undefined}
      pictureColor="white"
      picture={
        <CoverImage
          url={ImageService.instance().caseHeadline(caseUrl)}
          greyPlaceholder
          fit="fit-height"
          isPlaceholder={isPlaceholder}
        />
      }
      leadingBadge={leadingBadge}
      trailingBadge={trailingBadge}
      onTap={navigateOnTap ? (onTap ?? openCase) : undefined}
      label={label}
    />
  );
}
