const REMEMBERED = 1_000;

/** Answers whether a message is new by its stamp: it may come by several channels, or twice after a lost connection. */
export function createMemory() {
  let stamps: string[] = [];
  return (stamp?: string): boolean => {
    if (stamp === undefined) return true;
    if (stamps.includes(stamp)) return false;
    stamps = [...stamps, stamp].slice(-REMEMBERED);
    return true;
  };
}
