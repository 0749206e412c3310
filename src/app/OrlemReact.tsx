import { useEffect, useLayoutEffect } from 'react';
import type { ScreenProps } from '@/platform/navigator/types';
import { LaunchView } from './LaunchView';
import { prepareRoot, startRoot } from './startRoot';

/** The app's root: shows the launch picture until the first real screen takes its place. */
export default function OrlemReact({ navigator, asked }: ScreenProps<'views.Main'>) {
  useLayoutEffect(prepareRoot, []);
  useEffect(() => {
    startRoot(navigator, asked);
  }, [navigator, asked]);
  return <LaunchView />;
}
