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
  /** The stack on which the screen's navigator acts; without one the topmost at this moment. */
  stack?: number;
  passProps?: object;
  /** A button or a notice: when it can't be drawn, the screen does without it. */
  isOptional?: boolean;
  /** It stands under a navigation bar. */
  hasBar?: boolean;
}

/**
 * The component behind a name; its code is loaded when the name is first opened. What happens to other screens, or to
 * its own bar, does not draw it anew.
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
