/** What a table has under a name that comes from outside. Every object also knows names such as "constructor". */
export const entryOf = <T>(table: Readonly<Record<string, T>>, name = ''): T | undefined =>
  Object.hasOwn(table, name) ? table[name] : undefined;
