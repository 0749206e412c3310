/** Forgets what was added first, as far as there is more than that. */
export function keepNewest<K>(entries: Map<K, unknown> | Set<K>, most: number): void {
  for (const name of entries.keys()) {
    if (entries.size <= most) return;
    entries.delete(name);
  }
}
