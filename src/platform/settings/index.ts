import Constants from 'expo-constants';

/** What the build was given under names that begin with ORLEM_SETTING_ (see `app.config.ts`). */
export const givenSettings: Readonly<Record<string, string>> =
  Constants.expoConfig?.extra?.settings ?? {};

const LOCAL_PORT = 4310;

/** Where the local backend answers: on the computer that serves the app while it is developed. */
export function localOrigin(): string {
  const host = Constants.expoConfig?.hostUri?.split(':')[0] ?? 'localhost';
  return `http://${host}:${LOCAL_PORT}`;
}
