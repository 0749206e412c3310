import Constants from 'expo-constants';
import { type TurboModule, TurboModuleRegistry } from 'react-native';

/** The build's variables that begin with ORLEM_SETTING_ (see `app.config.ts`). */
export const givenSettings: Readonly<Record<string, string>> =
  Constants.expoConfig?.extra?.settings ?? {};

const LOCAL_PORT = 4310;

interface SourceCode extends TurboModule {
  getConstants(): { scriptURL?: string | null };
}

/**
 * The address of the local backend: during development the computer that serves the script, otherwise the phone itself,
 * from which a cable may lead to a computer.
 */
export function localOrigin(): string {
  const { scriptURL } = TurboModuleRegistry.get<SourceCode>('SourceCode')?.getConstants() ?? {};
  const [, host = 'localhost'] = scriptURL?.match(/^https?:\/\/([^:/]+)/) ?? [];
  return `http://${host}:${LOCAL_PORT}`;
}
