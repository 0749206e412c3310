/*
 * Hands the profile's shared values and the dock's actions to HelloBar.
 */
import { HelloBar } from '@/star/HelloBar';
import { offersRoom } from '../state/barOf';
import { useShown } from '../state/ShownProfile';
import type { useActions } from '../state/useActions';

/** The buttons for a call and a hello. */
export function HelloButtons({ actions }: { actions: ReturnType<typeof useActions> }) {
  // The actions come in as a prop because the dock has already created them; the rest is read from
  // the profile's context.
  const { member, navigator, contentType, viewFrom, buttonClickEvent } = useShown();
  // isQuiet uses the same offersRoom test as DockButton, so both give way to the button for a live
  // room under the same condition. The promise of openChat is dropped on purpose with void.
  return (
    <HelloBar
      member={member}
      navigator={navigator}
      contentType={contentType}
      buttonClickEvent={buttonClickEvent}
      isQuiet={offersRoom(member, viewFrom)}
      call={actions.call}
      write={() => void actions.openChat()}
      writeAsHost={actions.writeAsHost}
    />
  );
}
