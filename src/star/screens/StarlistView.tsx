/*
 * Runs the mission's list as a modal: the title follows the host's progress, and the close button
 * dismisses it. Mounting starts the 'starAll' list, and if nobody in it can be called by then, the
 * mission ends at once.
 */
import { useEffect, useEffectEvent } from 'react';
import type { ScreenProps } from '@/platform/navigator/types';
import { SceneContainer } from '@/ui/SceneContainer';
import { StarList } from '../components/StarList';
import { endAngelMission, useMissionTitle } from '../state/angelMission';
import { starList } from '../state/starLists';

/** The members whom a host must call for a mission. */
export default function StarlistView({ navigator }: ScreenProps<'views.StarlistView'>) {
  const title = useMissionTitle();
  useEffect(() => navigator.setTitle(title), [navigator, title]);
  useEffect(() => {
    const back = () => navigator.dismissModal();
    navigator.setButtons({
      leftButtons: [{ id: 'close', component: 'button.CloseButton', passProps: { back } }],
    });
  }, [navigator]);

  // Otherwise the last call ends it.
  const endWithoutAnybody = useEffectEvent(() => {
    // Read straight from the store, so the check sees the rows as they are after the start. An
    // empty list passes too, since `every` holds for no rows.
    const { status, rows } = starList('starAll').get();
    if (status === 'ready' && rows.every(({ busy }) => busy)) void endAngelMission(navigator);
  });
  useEffect(() => {
    let isOpen = true;
    // The start may outlast the screen: without `isOpen` the closing dialog could appear after the
    // host has left.
    void starList('starAll')
      .start()
      .then(() => isOpen && endWithoutAnybody());
    return () => {
      isOpen = false;
    };
  }, []);
  return (
    <SceneContainer>
      <StarList contentType="starAll" navigator={navigator} isMission />
    </SceneContainer>
  );
}
