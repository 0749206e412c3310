/*
 * Adapts two sources of live rooms, members of the app and outside streams, to the same
 * `ListCard`. Both report the press before they open the room, and they differ in where face,
 * title and listener count come from.
 */
import { OrlemLiveBtn, WaveBtn } from '@/core/tracking/ButtonNames';
import { Strings } from '@/i18n/Strings';
import { joinAngelRadio } from '@/live/openLiveRoom';
import type { User } from '@/models/User';
import { Avatar } from '@/ui/Avatar';
import { faceOf } from '@/ui/faceOf';
import { useForumPage } from '../state/ForumPage';
import { openWave, type WaveLive } from '../state/wave';
import { waveFace } from '../state/waveFace';
import { ListCard } from './ListCard';

/**
 * The tag that both cards share, built per render so that its text is read from `Strings` then.
 */
const live = () => ({ icon: 'icon_tab_live', text: Strings.tabLive }) as const;

/** A member's live room. */
export function LiveCard({ host }: { host: User }) {
  const { navigator, buttonClickEvent } = useForumPage();
  return (
    <ListCard
      face={<Avatar source={faceOf(host, 'stranger')} size={40} />}
      name={host.name}
      tag={live()}
      title={host.roomTopic}
      listeners={host.roomConcurrentUsers}
      onPress={() => {
        // Reported first, so the click is counted whatever becomes of the joining.
        buttonClickEvent(OrlemLiveBtn.ClickOrlemLivePost);
        joinAngelRadio(host, navigator);
      }}
    />
  );
}

/** A live from outside the app. */
export function WaveCard({ live: wave }: { live: WaveLive }) {
  // No navigator is needed, as `openWave` takes only the live.
  const { buttonClickEvent } = useForumPage();
  return (
    <ListCard
      face={<Avatar source={waveFace(wave)} size={40} />}
      name={wave.streamer?.name}
      tag={live()}
      title={wave.title}
      listeners={wave.now_viewer_count}
      onPress={() => {
        // A button name of its own keeps these presses apart from those on members' rooms.
        buttonClickEvent(WaveBtn.ClickWavePost);
        openWave(wave);
      }}
    />
  );
}
