import { useEffect, useEffectEvent } from 'react';
import type { Navigator, ScreenProps } from '@/platform/navigator/types';
import { SceneContainer } from '@/ui/SceneContainer';
import { StarList } from '../components/StarList';
import { ListPage } from '../components/tabs/ListPage';
import { endAngelMission, useMissionTitle } from '../state/angelMission';
import { starList } from '../state/starLists';

/** One list on a screen of its own. */
export default function StarlistView({
  navigator,
  contentType = 'starAll',
  entryByAngel,
}: ScreenProps<'views.StarlistView'>) {
  return (
    <SceneContainer>
      {entryByAngel ? (
        <Mission navigator={navigator} />
      ) : (
        <ListPage contentType={contentType} navigator={navigator} />
      )}
    </SceneContainer>
  );
}

/** A host calls members, one after the other. */
function Mission({ navigator }: { navigator: Navigator }) {
  const title = useMissionTitle();
  useEffect(() => navigator.setTitle(title), [navigator, title]);
  useEffect(() => {
    const back = () => navigator.dismissModal();
    navigator.setButtons({
      leftButtons: [{ id: 'close', component: 'button.CloseButton', passProps: { back } }],
    });
  }, [navigator]);

  const endWithoutAnybody = useEffectEvent(() => {
    const { status, rows } = starList('starAll').get();
    if (status === 'ready' && rows.every(({ busy }) => busy)) void endAngelMission(navigator);
  });
  useEffect(() => {
    let isOpen = true;
    void starList('starAll')
      .start()
      .then(() => isOpen && endWithoutAnybody());
    return () => {
      isOpen = false;
    };
  }, []);
  return <StarList contentType="starAll" navigator={navigator} isMission />;
}
