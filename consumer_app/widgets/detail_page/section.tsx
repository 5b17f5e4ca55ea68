import type { ReactElement } from 'react';
import { DetailDivider, StaticComponent } from './static_component';

/** A section of a page that shows one item, below the line that sets it apart. What it does not show is not made. */
export const Section = ({
  isShown = true,
  hasDivider = true,
  tabletOnly = false,
  children,
}: {
  isShown?: boolean;
  hasDivider?: boolean;
  /** For a section that keeps clear of a phone's edges by itself. */
  tabletOnly?: boolean;
  children: () => ReactElement;
}) =>
  isShown && (
    <>
      {hasDivider && <DetailDivider />}
      <StaticComponent tabletOnly={tabletOnly}>{children()}</StaticComponent>
    </>
  );
