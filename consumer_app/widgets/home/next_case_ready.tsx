import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { argb } from '../../shared/app_colors';
import { AssetPicture } from '../icons/asset_picture';
import { PressableSurface } from '../ui_library/buttons/pressable_surface';

/** A card about an upcoming delivery. */
export const NextCaseReady = ({ onTap, text }: { onTap: () => void; text: ReactNode }) => (
  <PressableSurface role="button" onPress={onTap} style={styles.card}>
    <View style={styles.text}>{text}</View>
    <AssetPicture name="nextOrder" height={48} />
  </PressableSurface>
);

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    padding: 24,
    borderRadius: 3,
    backgroundColor: argb(0x260f70e8),
  },
  text: { flex: 1 },
});
