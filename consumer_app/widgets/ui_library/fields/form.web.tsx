import type { ReactNode } from 'react';

/**
 * Wraps the fields of a `useForm`. Password managers can miss fields outside a form element. The app sends the values
 * itself, so the browser must not submit them.
 */
export function Form({ children }: { children: ReactNode }) {
  return (
    <form noValidate onSubmit={(event) => event.preventDefault()} style={{ display: 'contents' }}>
      {children}
    </form>
  );
}
