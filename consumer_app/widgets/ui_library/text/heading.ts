export interface HeadingProps {
  /** Marks the title of the page. Each page has one. */
  isTitle?: boolean;
  /** Marks the heading of a section, a sheet or a dialog. */
  isHeading?: boolean;
}

/** Returns the props that mark a text as a heading for screen readers. Phones ignore the level of the heading. */
export const headingRole = ({ isTitle, isHeading }: HeadingProps) =>
  (isTitle || isHeading) && {
    accessibilityRole: 'header' as const,
    'aria-level': isTitle ? 1 : 2,
  };
