import { request } from '../http';

export type FlagValues = Readonly<Record<string, string>>;

/** Loads the flags with these names, as texts, from a JSON file. */
export async function fetchRemoteFlags(
  names: readonly string[],
  address: string,
): Promise<FlagValues> {
  const values = JSON.parse((await request(address)).body) as Record<string, unknown>;
  return Object.fromEntries(
    names.filter((name) => name in values).map((name) => [name, asText(values[name])]),
  );
}

/** Switches become "1" or "0", not "true". */
const asText = (value: unknown) => String(typeof value === 'boolean' ? Number(value) : value);
