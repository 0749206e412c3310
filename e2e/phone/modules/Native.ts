import type { System } from '../System';

/** Shared by the parts of a phone's native side. */
export interface Native {
  readonly system: System;
  /** The local backend, which the app looks for on the computer that serves its script. */
  readonly service: string;
  /** Tells the script, as React Native's native modules do. */
  tell(event: string, body?: unknown): void;
  /** The same from a module of Expo, whose events are its own. */
  tellFrom(module: string, event: string, body?: unknown): void;
}

/** Functions and constants by the names under which the script calls them. */
export type Module = Readonly<Record<string, unknown>>;

export interface Part {
  readonly modules?: Readonly<Record<string, Module>>;
  readonly expoModules?: Readonly<Record<string, Module>>;
}

/** A failure as native modules report it. */
export const failure = (code: string, message: string) =>
  Object.assign(new Error(message), { code });
