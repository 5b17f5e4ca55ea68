import type { ReactNode } from 'react';
import { View, useWindowDimensions } from 'react-native';
import { AppPadding } from '../../shared/app_padding';
import { Separator } from '../ui_library/rows/separator';

/** Keeps a section clear of the screen's edges, or only on tablets. */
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

/** What a section has to keep clear by itself where its `StaticComponent` is for tablets only. */
export function useSectionMargin(): number {
  const window = useWindowDimensions();
  const kept = AppPadding.horizontalPagePadding(window, { tabletOnly: true });
  return AppPadding.horizontalPagePadding(window) - kept;
}

export const DetailDivider = () => (
  <StaticComponent>
    <Separator spacingMultiplier={2} />
  </StaticComponent>
);
