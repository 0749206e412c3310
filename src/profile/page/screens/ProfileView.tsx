/*
 * Loads a member, follows events about them and chooses what the screen shows. useProfile supplies
 * the member and the state of loading; a failure, a wait, a full lock and the normal profile are
 * then tested in that order. The last two share one provider, from which the parts below read the
 * member and the tracking function. Leaving the screen reports its end to the app and to the
 * opener.
 */
import { useEffect, useEffectEvent } from 'react';
import { EventBus } from '@/core/EventBus';
import { sameId } from '@/core/sameId';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { useScreenView } from '@/core/tracking/useScreenView';
import { useEvent } from '@/core/useEvent';
import { useIsInView } from '@/core/useIsInView';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import type { ScreenProps } from '@/platform/navigator/types';
import { Alerts } from '@/ui/dialogs/Alerts';
import { EmptyState } from '@/ui/EmptyState';
import { PendingPart } from '@/ui/PendingPart';
import { SceneContainer } from '@/ui/SceneContainer';
import { LockedProfile } from '../components/LockedProfile';
import { ProfileDisplay } from '../components/ProfileDisplay';
import { lockOf } from '../state/lockOf';
import { ProfileProvider } from '../state/ShownProfile';
import { useProfile } from '../state/useProfile';
import { useProfileBar } from '../state/useProfileBar';

/** Another member's profile, opened from most parts of the app. */
export default function ProfileView(props: ScreenProps<'views.ProfileView'>) {
  const { navigator, userId, viewFrom, onFinish } = props;
  const { buttonClickEvent } = useScreenTracking('ProfileView', { userId, viewFrom });
  useScreenView('ProfileView');
  const viewer = useUser();
  const { member, isLoaded, hasFailed, chat, retry } = useProfile(props);
  // member stands after the spread, so the bar gets the loaded member even if the props carry one.
  useProfileBar({ ...props, member, buttonClickEvent });

  const isVisible = useIsInView(navigator);
  // The event reaches this screen for any member, so the id is compared before the alert.
  useEvent('MemberLeft', ({ id }) => {
    if (sameId(id, userId)) Alerts.alert(Strings.memberLeft_title ?? '');
  });
  // Closes after a block, wherever it was done, and when the member has left.
  useEvent('blockUserChanged', (blocked) => sameId(blocked, userId) && navigator.close());
  // An effect event reads the onFinish of the latest render, although the effect below is set up
  // just once.
  const finish = useEffectEvent(() => {
    EventBus.emit('ActivityEnded', 'end_profileview');
    onFinish?.();
  });
  // The empty list makes this a cleanup for unmounting. With onFinish as a dependency it would
  // also run whenever the opener passed a new function.
  useEffect(() => () => finish(), []);

  // Tested before the wait below: after a failure the member may be missing, and the screen would
  // otherwise stay pending with no way to retry.
  if (hasFailed)
    return (
      <SceneContainer>
        <EmptyState
          picture="img_dialog_wait_too_long_sad"
          title={Strings.dialogTemplates_profileErrorHint}
          text={Strings.dialogTemplates_profileErrorHintDesc}
          action={{ text: Strings.retry, onPress: retry }}
        />
      </SceneContainer>
    );
  // A member from the opener is enough to go on, even before isLoaded. A missing viewer also
  // waits, since lockOf needs both.
  if (!member || !viewer)
    return (
      <SceneContainer>
        <PendingPart />
      </SceneContainer>
    );
  // 'everything' replaces the whole profile. Any other result goes down to the pictures, which
  // apply it themselves.
  const lock = lockOf(viewFrom, viewer, member);
  return (
    <SceneContainer>
      <ProfileProvider value={{ ...props, member, isLoaded, isVisible, buttonClickEvent }}>
        {lock === 'everything' ? <LockedProfile /> : <ProfileDisplay lock={lock} chat={chat} />}
      </ProfileProvider>
    </SceneContainer>
  );
}
