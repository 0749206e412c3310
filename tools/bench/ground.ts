import type { Browser } from '@playwright/test';
import type { Backend } from '../../backend/server';

/** Where something is measured. */
export interface Ground {
  backend: Backend;
  browser: Browser;
  /** How long a measurement goes on that has no end of its own. */
  seconds: number;
}

export type Figures = Record<string, string | number>;

export const median = (values: readonly number[]): number =>
  [...values].sort((a, b) => a - b)[Math.floor(values.length / 2)] ?? Number.NaN;

export const inMs = (values: readonly number[]): string => `${Math.round(median(values))} ms`;
