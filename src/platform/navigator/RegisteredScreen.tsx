import { memo, useMemo } from 'react';
import { useLoaded } from '../launch/useLoaded';
import { Boundary, PendingPart } from './Boundary';
import { getLayers, navigatorOf } from './navigator';
import { loadedScreen, loadScreen } from './screenCode';
import type { Navigator } from './types';
import { OpenedScreen } from './useInView';

interface Props {
  id: number;
  name: string;
  /** The stack of the screen's navigator; by default the topmost one at the time. */
  stack?: number;
  passProps?: object;
  /** A button or a notice: after a failure the screen goes on without it. */
  isOptional?: boolean;
  hasBar?: boolean;
}

/**
 * The component behind a name, whose code is loaded when it is first opened. Changes to other screens, or to its own
 * bar, don't render it again.
 */
export const RegisteredScreen = memo(function RegisteredScreen(props: Props) {
  const { id, name, stack, passProps, isOptional, hasBar } = props;
  const navigator = useMemo(
    () => navigatorOf(id, stack ?? getLayers().stacks.at(-1)?.id ?? 0),
    [id, stack],
  );
  return (
    <OpenedScreen value={id}>
      <Boundary place={name} navigator={navigator} isOptional={isOptional}>
        <Loaded
          name={name}
          navigator={navigator}
          passProps={passProps}
          isOptional={isOptional}
          hasBar={hasBar}
        />
      </Boundary>
    </OpenedScreen>
  );
});

type LoadedProps = Omit<Props, 'id' | 'stack'> & { navigator: Navigator };

function Loaded({ name, navigator, passProps, isOptional, hasBar }: LoadedProps) {
  const Screen = useLoaded(name, loadedScreen, loadScreen);
  if (Screen) return <Screen {...passProps} navigator={navigator} />;
  return isOptional ? null : <PendingPart isScreen={hasBar} />;
}
