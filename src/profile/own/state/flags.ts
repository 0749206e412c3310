import { User } from '@/models/User';

/** Values by property names of the member record. */
export type Flags = Readonly<Record<string, unknown>>;

/** Shown for flags that the member's record lacks. */
export const UNSUPPORTED = '此帳號或版本不支援';
/** The entry with the flags' titles; it is no flag itself. */
const NAMES = 'tavun';

/** The value of each flag. 0 and empty texts count as missing, unless `keepsEmpty` is set. */
export function flagsOf(schema: Flags, user: object | undefined, keepsEmpty = false): Flags {
  const record = Object(user);
  const shownOf = (name: string) => {
    const value = record[name];
    const isThere = keepsEmpty ? value != null : value || value === false;
    return isThere ? value : UNSUPPORTED;
  };
  return Object.fromEntries(Object.keys(schema).map((name) => [name, shownOf(name)]));
}

interface Line {
  title: string;
  detail: string;
  /** Set for flags with a switch. */
  isOn?: boolean;
  /** The field of the flag's value that it changes; otherwise the whole value. */
  field?: string;
}

export interface FlagItem {
  name: string;
  title: string;
  lines: readonly Line[];
  /** The possible values. */
  options?: readonly unknown[];
}

const isRecord = (value: unknown): value is Flags => typeof value === 'object' && value !== null;

function linesOf(name: string, value: unknown, words: Flags): readonly Line[] {
  if (isRecord(value))
    return Object.entries(value).map(([field, part]) => ({
      field,
      title: String(words[field] ?? ''),
      detail: `${field}: ${isRecord(part) ? JSON.stringify(part) : part}`,
      isOn: typeof part === 'boolean' ? part : undefined,
    }));
  if (typeof value === 'string' && value) return [{ title: value, detail: '' }];
  if (typeof value === 'boolean' && name in User.mapping)
    return [{ title: '啟用', detail: `enabled: ${value}`, isOn: value }];
  return [];
}

/** The rows of the editor: each flag with its title and its controls. */
export function itemsOf(flags: Flags, schema: Flags): readonly FlagItem[] {
  const names = Object(schema[NAMES]);
  return Object.entries(flags)
    .filter(([name]) => name !== NAMES)
    .map(([name, value]) => {
      const words = Object(names[name]);
      const given = schema[name];
      const options = Array.isArray(given) ? given : undefined;
      const title = String(words.config_name ?? '無翻譯');
      return { name, title, options, lines: options ? [] : linesOf(name, value, words) };
    });
}

/** The flags after a change to a value, or to one field of it. */
export const changed = (flags: Flags, name: string, value: unknown, field?: string): Flags => ({
  ...flags,
  [name]: field === undefined ? value : { ...Object(flags[name]), [field]: value },
});
