import type { ReactNode } from 'react';
import { View, useWindowDimensions } from 'react-native';
import { AppPadding } from '../../shared/app_padding';
import { Separator } from '../ui_library/rows/separator';

/** Adds the page's horizontal padding. If `tabletOnly` is set, adds none on phones. */
export function StaticComponent({
  tabletOnly = false,
  children,
}: {
  tabletOnly?: boolean;
  children: ReactNode;
}) {
  const window = useWindowDimensions();
  const paddingHorizontal = AppPadding.horizontalPagePadding(window, { tabletOnly });
  return <View style={{ paddingHorizontal }}>{children}</View>;
}

/**
 * Returns the horizontal margin for content inside a `StaticComponent` with `tabletOnly`: the page's padding on phones,
 * and zero on tablets.
 */
export function useSectionMargin(): number {
  const window = useWindowDimensions();
  const containerPadding = AppPadding.horizontalPagePadding(window, { tabletOnly: true });
  return AppPadding.horizontalPagePadding(window) - containerPadding;
}

export const DetailDivider = () => (
  <StaticComponent>
    <Separator spacingMultiplier={2} />
  </StaticComponent>
);
