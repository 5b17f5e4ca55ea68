import { StyleSheet, View } from 'react-native';
import type { Product } from '../../model/product/product';
import { HeapService } from '../../services/heap_service';
import { brandBlue } from '../../shared/app_colors';
import { reservationTexts as texts } from '../../strings/uk/reservation_texts';
import { AppIcon } from '../icons/app_icon';
import { PressableSurface } from '../ui_library/buttons/pressable_surface';
import { AppText } from '../ui_library/text/app_text';
import { useHasLargeText } from '../ui_library/text/text_bounds';
import { useQuantityChoice } from './use_quantity_choice';
import { ReserveButton } from './reserve_button';
import { ReservedNote } from './reserved_note';
import { showStelvoSheet } from './show_reservation';
import { useReservation } from './use_reservation';

/**
 * Offers to reserve a wine's next vintages, on the page of the wine. If the customer has already reserved them, shows
 * that reservation instead.
 */
export function Reserve({ product, path }: { product: Product; path: string }) {
  const isReserved = useReservation(product) !== undefined;
  const explain = () => {
    const properties = () => ({ path: 'product_detail_page' });
    HeapService.instance().track('tap_stelvo_help_icon', { properties });
    showStelvoSheet();
  };
  return (
    <View style={styles.section}>
      <View style={styles.heading}>
        <AppText role="headlineMedium" isHeading>
          {texts.stelvo}
        </AppText>
        <PressableSurface role="button" aria-label={texts.aboutStelvo} onPress={explain} slop={10}>
          <AppIcon name="help" color={brandBlue} />
        </PressableSurface>
      </View>
      {isReserved ? (
        <ReservedNote product={product} />
      ) : (
        <Invitation product={product} path={path} />
      )}
    </View>
  );
}

function Invitation({ product, path }: { product: Product; path: string }) {
  const { field, quantity } = useQuantityChoice(product);
  const half = !useHasLargeText() && styles.half;
  return (
    <>
      <AppText>{texts.invitation}</AppText>
      <View style={half ? styles.row : styles.stack}>
        <View style={half}>{field}</View>
        <View style={half}>
          <ReserveButton product={product} quantity={quantity} path={path} />
        </View>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  section: { gap: 16 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  stack: { gap: 8 },
  half: { flex: 1 },
});
