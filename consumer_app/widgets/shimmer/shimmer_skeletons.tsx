import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AlertDialog } from '../ui_library/messages/alert_dialog';
import { CustomShimmer } from './custom_shimmer';
import {
  ShimmerCircle,
  ShimmerContainer,
  ShimmerTextHeader,
  ShimmerTextLine,
} from './shimmer_shapes';

const shining = (builder: () => ReactNode) => <CustomShimmer builder={builder} />;

export const ShimmerMenuItem = () => shining(() => <ShimmerContainer height={30} />);

export const ShimmerParagraph = () =>
  shining(() => (
    <View style={styles.paragraph}>
      <ShimmerContainer height={30} />
      <ShimmerContainer height={30} />
      <ShimmerContainer height={30} />
      <ShimmerContainer height={30} width="66.67%" />
    </View>
  ));

export const ShimmerContact = () =>
  shining(() => (
    <View style={styles.contact}>
      <ShimmerCircle diameter={36} />
      <ShimmerTextLine />
    </View>
  ));

export const ShimmerNotification = () => shining(() => <ShimmerContainer height={100} />);

export const ShimmerAlertDialog = () => (
  <AlertDialog
    title={shining(() => (
      <ShimmerTextHeader />
    ))}
    content={shining(() => (
      <ShimmerContainer height={72} />
    ))}
    actions={shining(() => (
      <View style={styles.actions}>
        <ShimmerContainer height={32} width={64} />
        <ShimmerContainer height={32} width={64} />
      </View>
    ))}
  />
);

const styles = StyleSheet.create({
  paragraph: { alignSelf: 'stretch', gap: 8 },
  actions: { flexDirection: 'row', gap: 8 },
  contact: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
