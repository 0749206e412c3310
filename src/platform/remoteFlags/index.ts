import { request } from '../http';

export type FlagValues = Readonly<Record<string, string>>;

/** The flags of these names, as texts, from the JSON file at the address. */
export async function fetchRemoteFlags(
  names: readonly string[],
  address: string,
): Promise<FlagValues> {
  const values = JSON.parse((await request(address)).body) as Record<string, unknown>;
  return Object.fromEntries(
    names.filter((name) => name in values).map((name) => [name, asText(values[name])]),
  );
}

/** A switch reads "1" or "0", never "true". */
const asText = (value: unknown) => String(typeof value === 'boolean' ? Number(value) : value);
