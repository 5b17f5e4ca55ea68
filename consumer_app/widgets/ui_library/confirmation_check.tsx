import type { ReactNode } from 'react';

/** Some regions ask for a confirmation before a sign-up. This one does not: its forms are always confirmed. */
export const ConfirmationCheck = ({
  builder,
}: {
  builder: (confirmation: { checked: boolean }) => ReactNode;
}) => builder({ checked: true });
