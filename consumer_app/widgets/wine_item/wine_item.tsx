import { StyleSheet, View } from 'react-native';
import { RouteService } from '../../services/route_service';
import { useIsTablet } from '../../shared/theme_context';
import { TouchOnlyPressable } from '../ui_library/buttons/touch_only_pressable';
import { PressableSurface } from '../ui_library/buttons/pressable_surface';
import { useHasLargeText } from '../ui_library/text/text_bounds';
import { ItemCover } from './item_cover';
import { ItemDetail } from './item_detail';
import { SmallItemDetail } from './small_item_detail';
import { isSmall } from './wine_item_props';
import type { WineItemProps } from './wine_item_props';

function openItem({ eventProperties, isCase, path, urlString = '' }: WineItemProps): void {
  const routes = RouteService.instance();
  if (isCase) routes.routeToCaseDetail(urlString, path, { eventProperties });
  else routes.routeToProductDetail(urlString, path, true, { eventProperties });
}

/** A wine or case on a shelf. By default, a tap opens its page. */
export function WineItem(props: WineItemProps) {
  const { forcePhoneLayout = false, isPlaceholder = false, navigateOnTap = true } = props;
  // With large text, shrink names to fit: otherwise they are cut off after a few words. Placeholders don't shrink, so
  // that they reserve enough height.
  const isFitted = useHasLargeText() && !isPlaceholder;
  const item = isFitted ? { ...props, autoSizeText: true } : props;
  const isTablet = useIsTablet() && !forcePhoneLayout;
  const open = navigateOnTap && !isPlaceholder ? () => openItem(item) : undefined;

  if (!isTablet && isSmall(item)) {
    const content = (
      <>
        <ItemCover {...item} />
        <SmallItemDetail {...item} />
      </>
    );
    if (!open) return <View>{content}</View>;
    return (
      <PressableSurface role="link" onPress={open}>
        {content}
      </PressableSurface>
    );
  }
  return (
    <TouchOnlyPressable
      disabled={!open}
      onPress={open}
      style={isTablet ? styles.wide : styles.high}
    >
      <View style={isTablet && styles.half}>
        <ItemCover {...item} onTap={open} />
      </View>
      <View style={isTablet ? styles.half : styles.detail}>
        <ItemDetail {...item} />
      </View>
    </TouchOnlyPressable>
  );
}

const styles = StyleSheet.create({
  wide: { flexGrow: 1, flexDirection: 'row', gap: 16 },
  half: { flex: 1 },
  high: { flexGrow: 1 },
  detail: { flexGrow: 1 },
});
