import type { ReactNode } from 'react';

/** Wraps the fields of a `useForm`. Only browsers need a form element for them. */
export const Form = ({ children }: { children: ReactNode }) => children;
