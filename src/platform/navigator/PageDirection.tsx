import type { ReactNode } from 'react';

/** A phone turns the whole app by itself. */
export const PageDirection = ({ children }: { children: ReactNode }) => children;
