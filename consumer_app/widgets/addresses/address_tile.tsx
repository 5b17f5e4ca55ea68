import { StyleSheet, View } from 'react-native';
import type { Address } from '../../model/checkout/address';
import { strings } from '../../services/string_service';
import { textGrey } from '../../shared/app_colors';
import { Chip } from '../ui_library/tags/chip';
import { AppText } from '../ui_library/text/app_text';
import { useHasLargeText } from '../ui_library/text/text_bounds';
import { HoldLocationTag } from './hold_location_tag';

/** Shows an address, with tags if it is the default for billing or delivery. */
export function AddressTile({ address }: { address: Address }) {
  const { addressee, defaultBilling, defaultShipping, holdLocationCarrier = '' } = address;
  const isStacked = useHasLargeText();
  return (
    <View style={[styles.tile, !isStacked && styles.row]}>
      <View style={[styles.address, !isStacked && styles.beside]}>
        {address.isHoldLocation && <HoldLocationTag text={holdLocationCarrier} />}
        <AppText {...(!isStacked && { numberOfLines: 1 })}>{addressee}</AppText>
        <AppText style={styles.lines}>{address.singleLine}</AppText>
      </View>
      {(defaultBilling || defaultShipping) && (
        <View style={[styles.chips, isStacked && styles.inLine]}>
          {defaultBilling && <Chip label={strings.shared.billing} />}
          {defaultShipping && <Chip label={strings.shared.delivery} />}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  tile: { gap: 16, paddingVertical: 16 },
  row: { flexDirection: 'row', alignItems: 'center' },
  address: { gap: 4 },
  beside: { flex: 1 },
  lines: { color: textGrey },
  chips: { alignItems: 'flex-end', gap: 8 },
  inLine: { flexDirection: 'row', flexWrap: 'wrap' },
});
