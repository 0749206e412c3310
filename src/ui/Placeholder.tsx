import type { ReactNode } from 'react';
import { Strings } from '@/i18n/Strings';
import { closeTop } from '@/platform/navigator/navigator';
import type { Navigator } from '@/platform/navigator/types';
import { useWayOut } from '@/ui/useWayOut';
import { EmptyState } from './EmptyState';
import { SceneContainer } from './SceneContainer';

interface PlaceholderProps {
  navigator?: Navigator;
  /** The page's own bar. */
  bar?: ReactNode;
}

/**
 * Stands for every screen that is not built yet. It has a way out of its own, since many openers leave
 * the bar and the back press to the screen.
 */
export default function Placeholder({ navigator, bar }: PlaceholderProps) {
  useWayOut(navigator);
  return (
    <SceneContainer>
      {bar}
      <EmptyState
        picture="img_match_cat"
        title="This screen is not here yet."
        action={navigator && { text: Strings.likeTabs_close, onPress: closeTop }}
      />
    </SceneContainer>
  );
}
