import type { ReactElement } from 'react';
import { DetailDivider, StaticComponent } from './static_component';

/** A section of a detail page, below a divider. `children` is only called if `isShown`. */
export const Section = ({
  isShown = true,
  hasDivider = true,
  tabletOnly = false,
  children,
}: {
  isShown?: boolean;
  hasDivider?: boolean;
  /** Set if the content has its own horizontal margins on phones. The page's padding is then only added on tablets. */
  tabletOnly?: boolean;
  children: () => ReactElement;
}) =>
  isShown && (
    <>
      {hasDivider && <DetailDivider />}
      <StaticComponent tabletOnly={tabletOnly}>{children()}</StaticComponent>
    </>
  );
