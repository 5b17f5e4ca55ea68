import type { ReactNode } from 'react';

export const FormElement = ({ children }: { children: ReactNode }) => children;
