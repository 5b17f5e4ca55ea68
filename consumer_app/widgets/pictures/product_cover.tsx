import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { EventProperties } from '../../blocs/events/bloc_heap_event';
import type { LikeThis } from '../../model/product/like_this';
import type { WineStyle } from '../../model/wine_profile/wine_style';
import { ImageService } from '../../services/image_service';
import { RouteService } from '../../services/route_service';
import { AppColors } from '../../shared/app_colors';
import { useTheme } from '../../shared/theme_context';
import { CoverImage } from './cover_image';
import { CoverTile } from './cover_tile';
import { MatchDisc } from './match_disc';

export interface ProductCoverProps {
  productUrl: string;
  /** The picture's description for screen readers. */
  label?: string | undefined;
  wineStyle?: WineStyle | undefined;
  likeThis?: LikeThis | undefined;
  recommendationScore?: number | undefined;
  leadingBadge?: ReactNode;
  /** Replaces the badge that shows how well the wine suits the customer. */
  trailingBadge?: ReactNode;
  largeIcon?: boolean;
  isWine?: boolean;
  onTap?: (() => void) | undefined;
  navigateOnTap?: boolean;
  eventPath: string;
  eventProperties?: (() => EventProperties) | undefined;
  isPlaceholder?: boolean;
}

/** The picture of a product. If `wineStyle` is set, a band has the colour of that style. */
export function ProductCover({
  productUrl,
  label,
  wineStyle,
  likeThis,
  recommendationScore,
  leadingBadge,
  trailingBadge,
  largeIcon = false,
  isWine = true,
  onTap,
  navigateOnTap = true,
  eventPath,
  eventProperties,
  isPlaceholder = false,
}: ProductCoverProps) {
  const theme = useTheme();
  const styleColor = wineStyle && AppColors.colorByStyle[wineStyle];
  const openProduct = () =>
    RouteService.instance().routeToProductDetail(productUrl, eventPath, isWine, {
      eventProperties,
    });
  const match = likeThis && (
    <MatchDisc
      likeThis={likeThis}
      score={recommendationScore}
      size={largeIcon ? 41 : 27}
      iconHeight={largeIcon ? 25 : 15}
    />
  );
  return (
    <CoverTile
      style={{ backgroundColor: theme.colors.background }}
      behind={<View style={[styles.band, { backgroundColor: styleColor }]} />}
      hasBand={styleColor !== undefined}
      picture={
        <CoverImage
          url={ImageService.instance().productBackground(productUrl)}
          isPlaceholder={isPlaceholder}
        />
      }
      leadingBadge={leadingBadge}
      trailingBadge={trailingBadge ?? match}
      onTap={navigateOnTap ? (onTap ?? openProduct) : undefined}
      label={label}
    />
  );
}

const styles = StyleSheet.create({ band: { flex: 1 } });
