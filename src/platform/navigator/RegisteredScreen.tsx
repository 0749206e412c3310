import { type ComponentType, type LazyExoticComponent, lazy, Suspense, useMemo } from 'react';
import { getLayers, loaderOf, navigatorOf } from './navigator';
import type { Navigator } from './types';

type Drawn = ComponentType<{ navigator: Navigator }>;
const components = new Map<string, LazyExoticComponent<Drawn>>();

/** The component behind a name; its code is loaded when the name is first opened. */
function componentOf(name: string) {
  const known = components.get(name);
  if (known) return known;
  const component = lazy(loaderOf(name) as () => Promise<{ default: Drawn }>);
  components.set(name, component);
  return component;
}

interface Props {
  id: number;
  name: string;
  /** The stack on which the screen's navigator acts; without one the topmost at this moment. */
  stack?: number;
  passProps?: object;
}

export function RegisteredScreen({ id, name, stack, passProps }: Props) {
  const Screen = componentOf(name);
  const navigator = useMemo(
    () => navigatorOf(id, stack ?? getLayers().stacks.at(-1)?.id ?? 0),
    [id, stack],
  );
  return (
    <Suspense fallback={null}>
      <Screen {...passProps} navigator={navigator} />
    </Suspense>
  );
}
