/*
 * Draws a follow pill that changes on the press and saves in the background. The starting value
 * comes from the shared store or else from the member's record, and useOptimistic holds what is
 * shown while follow runs. A successful change is then passed on to whoever opened the profile.
 */
import { follow } from '@/core/follow';
import { FollowBtn } from '@/core/tracking/ButtonNames';
import { useOptimistic } from '@/core/useOptimistic';
import { ForumUpdateStore } from '@/forum/ForumUpdateStore';
import { FollowPill } from '@/ui/FollowPill';
import { useShown } from '../state/ShownProfile';

/** Turns at once, and back when the service refuses. */
export function FollowButton() {
  const { member, buttonClickEvent, ...opener } = useShown();
  // A stored false wins over a member.followed of true, because ?? falls through on null and
  // undefined alone.
  const isFollowed = ForumUpdateStore.useFollowed(member.id) ?? Boolean(member.followed);
  const { shown, isSaving, change } = useOptimistic(isFollowed, (next) =>
    follow(member.id ?? '', next),
  );
  async function press() {
    // Drops presses while a change is being saved, so that two requests do not overlap.
    if (isSaving) return;
    buttonClickEvent(shown ? FollowBtn.Unfollow : FollowBtn.Follow);
    // shown still holds the value from before the press: with false, change(true) runs and, once
    // it succeeds, the opener's follow is called.
    if (await change(!shown)) (shown ? opener.unfollow : opener.follow)?.();
  }
  return <FollowPill isFollowed={shown} onPress={press} />;
}
