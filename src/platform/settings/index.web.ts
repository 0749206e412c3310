import Constants from 'expo-constants';

export const givenSettings: Readonly<Record<string, string>> =
  Constants.expoConfig?.extra?.settings ?? {};

/** The local backend serves the page itself. */
export const localOrigin = (): string => globalThis.location.origin;
