import { StyleSheet, View } from 'react-native';
import type { Address } from '../../model/checkout/address';
import { strings } from '../../services/string_service';
import { textGrey } from '../../shared/app_colors';
import { Chip } from '../ui_library/tags/chip';
import { AppText } from '../ui_library/text/app_text';
import { HoldLocationTag } from './hold_location_tag';

/** One address, and what it is the default for. */
export function AddressTile({ address }: { address: Address }) {
  const { addressee, defaultBilling, defaultShipping, holdLocationCarrier = '' } = address;
  return (
    <View style={styles.tile}>
      <View style={styles.address}>
        {address.isHoldLocation && <HoldLocationTag text={holdLocationCarrier} />}
        <AppText numberOfLines={1}>{addressee}</AppText>
        <AppText style={styles.lines}>{address.singleLine}</AppText>
      </View>
      {(defaultBilling || defaultShipping) && (
        <View style={styles.chips}>
          {defaultBilling && <Chip label={strings.shared.billing} />}
          {defaultShipping && <Chip label={strings.shared.delivery} />}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  tile: { flexDirection: 'row', alignItems: 'center', gap: 16, paddingVertical: 16 },
  address: { flex: 1, gap: 4 },
  lines: { color: textGrey },
  chips: { alignItems: 'flex-end', gap: 8 },
});
