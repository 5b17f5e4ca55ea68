import type { ReactNode } from 'react';

/** Password managers look for fields that stand in a form. The app itself sends what was typed. */
export function Form({ children }: { children: ReactNode }) {
  return (
    <form noValidate onSubmit={(event) => event.preventDefault()} style={{ display: 'contents' }}>
      {children}
    </form>
  );
}
