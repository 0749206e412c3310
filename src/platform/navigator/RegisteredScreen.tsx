import { useEffect, useMemo, useState } from 'react';
import { getLayers, navigatorOf } from './navigator';
import { loadedScreen, loadScreen } from './screenCode';
import { OpenedScreen } from './useInView';

/**
 * The component behind a name; its code is loaded when the name is first opened. React's own `lazy` would hold
 * back a screen that is ready for up to 300 ms, and end the whole app when the code cannot be loaded.
 */
function useComponent(name: string) {
  const [, setReady] = useState(name);
  useEffect(() => {
    if (!loadedScreen(name)) loadScreen(name).then(() => setReady(`${name} is ready`));
  }, [name]);
  return loadedScreen(name);
}

interface Props {
  id: number;
  name: string;
  /** The stack on which the screen's navigator acts; without one the topmost at this moment. */
  stack?: number;
  passProps?: object;
}

export function RegisteredScreen({ id, name, stack, passProps }: Props) {
  const Screen = useComponent(name);
  const navigator = useMemo(
    () => navigatorOf(id, stack ?? getLayers().stacks.at(-1)?.id ?? 0),
    [id, stack],
  );
  if (!Screen) return null;
  return (
    <OpenedScreen value={id}>
      <Screen {...passProps} navigator={navigator} />
    </OpenedScreen>
  );
}
