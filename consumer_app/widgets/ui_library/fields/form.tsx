import type { ReactNode } from 'react';

/** Stands around the fields that `useForm` connects. */
export const Form = ({ children }: { children: ReactNode }) => children;
