import { useEffect, useState } from 'react';

/**
 * What stands behind a name, as soon as its code is there. React's own `lazy` would hold back what is ready for up
 * to 300 ms. A fault in the code itself is thrown here, for the boundary around the component.
 */
export function useLoaded<T>(
  name: string,
  loaded: (name: string) => T | undefined,
  load: (name: string) => Promise<void>,
): T | undefined {
  const [{ failure }, setState] = useState<{ failure?: unknown }>({});
  const found = loaded(name);
  // Judged by what was drawn: the code may have come since then, for somebody else.
  const isMissing = found === undefined;
  useEffect(() => {
    if (!isMissing) return;
    load(name).then(
      () => setState({}),
      (failure) => setState({ failure }),
    );
  }, [name, load, isMissing]);
  if (failure) throw failure;
  return found;
}
