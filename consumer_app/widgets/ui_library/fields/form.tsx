import type { ReactNode } from 'react';

/** Wraps the fields of a `useForm`. Does nothing on phones, because only browsers need a form element. */
export const Form = ({ children }: { children: ReactNode }) => children;
