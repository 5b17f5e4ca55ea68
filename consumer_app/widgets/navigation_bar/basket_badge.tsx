import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet } from 'react-native';
import type { BasketBloc } from '../../blocs/basket_bloc';
import { argb } from '../../shared/app_colors';
import { useBlocEffect } from '../../shared/bloc_hooks';
import { useProvider } from '../../shared/provider_container';
import { basketBlocProvider } from '../../top_level_providers';
import { AppText } from '../ui_library/text/app_text';
import { animateTo, useReducedMotion } from '../ui_library/motion/motion';

const size = 18;

/**
 * Shows the number of items in the basket. Hidden until that number is known. Stays visible while the basket reloads.
 */
export function BasketBadge() {
  const bloc = useProvider(basketBlocProvider);
  const [lastKnown, setLastKnown] = useState<{ bloc: BasketBloc; quantity: number }>();
  useBlocEffect(
    bloc,
    () => {
      const quantity = bloc.cartSummary?.totalQuantity ?? bloc.cart?.totalQuantity;
      if (quantity !== undefined) setLastKnown({ bloc, quantity });
    },
    { replay: true },
  );
  // Another customer may have signed in: don't show the quantity of the previous customer's basket.
  return lastKnown?.bloc === bloc ? <Badge quantity={lastKnown.quantity} /> : null;
}

function Badge({ quantity }: { quantity: number }) {
  const isMotionReduced = useReducedMotion();
  const [scale] = useState(() => new Animated.Value(0));
  useEffect(() => {
    if (isMotionReduced) scale.setValue(1);
    else animateTo(scale, 1, 1_000, Easing.bezier(0.67, 0.03, 0.65, 0.09)).start();
  }, [isMotionReduced, scale]);
  return (
    <Animated.View style={[styles.badge, { transform: [{ scale }] }]}>
      <AppText numberOfLines={1} allowFontScaling={false} style={styles.quantity}>
        {quantity}
      </AppText>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  // The badge's centre is 16 points to the right of the icon's centre.
  badge: {
    position: 'absolute',
    left: 19,
    top: 3,
    width: size,
    height: size,
    borderRadius: size / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: argb(0xfff7941d),
  },
  quantity: { color: argb(0xffffffff), fontSize: 10, lineHeight: 12 },
});
