import { request } from '../http';
import { nativeModule } from '../native';

export type FlagValues = Readonly<Record<string, string>>;

interface RemoteConfig {
  initFirebaseRemoteConfig(names: readonly string[], answer: (values?: FlagValues) => void): void;
}

const kit = nativeModule<RemoteConfig>('ExtraModulesManager');

/** The flags' values as texts: from the remote configuration, and where its kit is missing from a JSON file. */
export function fetchRemoteFlags(
  names: readonly string[],
  file: string,
): Promise<FlagValues | undefined> {
  return new Promise((resolve) =>
    kit.initFirebaseRemoteConfig
      ? kit.initFirebaseRemoteConfig(names, resolve)
      : resolve(readFlags(names, file).catch(() => undefined)),
  );
}

async function readFlags(names: readonly string[], file: string): Promise<FlagValues> {
  const values = JSON.parse((await request(file)).body) as Record<string, unknown>;
  return Object.fromEntries(
    names.filter((name) => name in values).map((name) => [name, asText(values[name])]),
  );
}

/** A switch reads "1" or "0", never "true": that is how the remote configuration says it. */
const asText = (value: unknown) => String(typeof value === 'boolean' ? Number(value) : value);
