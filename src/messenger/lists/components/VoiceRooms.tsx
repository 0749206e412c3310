/*
 * Lists the hosts on air and offers to start a room of one's own. With rooms present the offer is
 * a card above them; without any, the empty state carries the same action, so the two don't appear
 * together.
 */
import type { PagedList } from '@/core/createPagedList';
import { Strings } from '@/i18n/Strings';
import { goLive } from '@/live/goLive';
import type { User } from '@/models/User';
import { ViewFrom } from '@/models/ViewFrom';
import type { Navigator } from '@/platform/navigator/types';
import { EmptyState } from '@/ui/EmptyState';
import { PagedListView } from '@/ui/PagedListView';
import { goLiveRoom } from '../state/goLiveRoom';
import { EntryCard } from './EntryCard';
import { VoiceRoomRow } from './VoiceRoomRow';

interface VoiceRoomsProps {
  /**
   * Created and kept by the caller; this component only reads it and hands it on.
   */
  list: PagedList<User>;
  navigator: Navigator;
}

/** The voice rooms on air. */
export function VoiceRooms({ list, navigator }: VoiceRoomsProps) {
  // Reads the same list that PagedListView draws, so the card comes and goes with the rows.
  const hasRooms = list.use().rows.length > 0;
  // Shared by the card and the empty state, so both start a room with the same ViewFrom value.
  const start = () => goLive(navigator, ViewFrom.VoiceRoom);
  return (
    <PagedListView
      list={list}
      draw={(host) => <VoiceRoomRow item={host} goLiveRoom={() => goLiveRoom(host, navigator)} />}
      head={
        hasRooms ? (
          <EntryCard
            picture="img_card_voice_room"
            subtitle={Strings.voiceRoom_header_subTitle}
            title={Strings.voiceRoom_header_title}
            button={Strings.voiceRoom_header_action}
            onPress={start}
          />
        ) : undefined
      }
      empty={
        <EmptyState
          picture="img_match_cat"
          title={Strings.voiceRoom_empty_list}
          action={{ text: Strings.voiceRoom_header_action, onPress: start }}
        />
      }
    />
  );
}
