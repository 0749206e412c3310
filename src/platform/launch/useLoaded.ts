import { useEffect, useState } from 'react';

/**
 * The value behind a name, as soon as its code has loaded. React's own `lazy` would delay it by up to 300 ms. Errors in
 * the code are thrown here, for the boundary around the component.
 */
export function useLoaded<T>(
  name: string,
  loaded: (name: string) => T | undefined,
  load: (name: string) => Promise<void>,
): T | undefined {
  const [{ failure }, setState] = useState<{ failure?: unknown }>({});
  const found = loaded(name);
  // Based on the last render: another component may have loaded the code since.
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
