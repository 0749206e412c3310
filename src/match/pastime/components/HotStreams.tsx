/*
 * Loads the partner's streams once at mount and shows them as picture cards. The index of a
 * pressed card leads back to the stream in the same list, which is handed over whole so that the
 * others can follow.
 */
import { useEffect, useState } from 'react';
import { settings } from '@/core/settings';
import { EventTracker } from '@/core/tracking/EventTracker';
import { Live } from '@/core/tracking/TrackingEvents';
import { type HotStream, KivoLiveManager } from '@/lobby/KivoLiveManager';
import { PictureGrid } from './PictureGrid';

const partner = () => KivoLiveManager.shareInstance();

/** Current streams of the partner's live product; a press opens one there, with the others to swipe through. */
export function HotStreams() {
  const [streams, setStreams] = useState<readonly HotStream[]>([]);
  useEffect(() => {
    void partner()
      .getTumoCell()
      .then((found) => {
        setStreams(found);
        // Reported from two streams on, the same limit as in `PictureGrid`: with a single one the
        // member sees the night picture and no stream.
        if (found.length > 1) EventTracker.trackEvent(Live.MatchDidShow);
      });
  }, []);

  function open(index: number) {
    const streamer_id = streams[index]?.userID ?? '';
    EventTracker.trackEvent(Live.MatchPressRoom, { streamer_id, index });
    partner().enterLives(streams, index);
  }
  return (
    <PictureGrid
      height={0.85}
      onPress={open}
      cards={streams.map(({ liveStreamID, userInfo }) => ({
        key: liveStreamID,
        picture: `${settings.KIVO_PICTURE_URL}${userInfo?.picture ?? ''}`,
        title: userInfo?.displayName,
        note: userInfo?.region,
      }))}
    />
  );
}
