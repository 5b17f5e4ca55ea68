export interface HeadingProps {
  /** Names the whole page. Each page has one. */
  isTitle?: boolean;
  /** Names a part of a page, a sheet or a dialog. */
  isHeading?: boolean;
}

/** What tells a screen reader that a text is a heading. Phones do not tell levels apart. */
export const headingRole = ({ isTitle, isHeading }: HeadingProps) =>
  (isTitle || isHeading) && {
    accessibilityRole: 'header' as const,
    'aria-level': isTitle ? 1 : 2,
  };
