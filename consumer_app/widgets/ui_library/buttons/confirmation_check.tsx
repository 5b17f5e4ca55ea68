import type { ReactNode } from 'react';

/** Some regions ask for a confirmation before a sign-up. Here all forms count as confirmed. */
export const ConfirmationCheck = ({
  builder,
}: {
  builder: (confirmation: { checked: boolean }) => ReactNode;
}) => builder({ checked: true });
