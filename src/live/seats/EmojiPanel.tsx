/*
 * Shows a grid of those radio emojis that have an image, and hands the chosen name to the room's
 * seats. Sending also passes the name to `rest` with a pause. While `sent` holds a name the whole
 * grid is disabled, not just the cell that was pressed.
 */
import { StyleSheet, View } from 'react-native';
import { getRadioOnAirEmojiList } from '@/core/config/stickers';
import { usePassing } from '@/core/usePassing';
import { Strings } from '@/i18n/Strings';
import { oneStop } from '@/platform/focus';
import type { PanelProps } from '../panels/createPanels';
import { PanelSheet } from '../panels/PanelSheet';
import { useRoom } from '../room/useRoom';
import { EmojiCell } from './components/EmojiCell';

declare module '../panels/createPanels' {
  interface RoomPanels {
    /** Animations over the member's seat. */
    emojis: Record<never, never>;
  }
}

const PAUSE_MS = 4_000;

export default function EmojiPanel({ close }: PanelProps) {
  const { seats } = useRoom();
  const [sent, rest] = usePassing<string>();
  // EmojiCell calls this with the name to send, which for a random emoji can be that of another
  // one than the cell shows.
  function send(name: string) {
    seats.userSendEmoji(name);
    rest(name, PAUSE_MS);
  }
  return (
    <PanelSheet title={Strings.angelRadioView_onAirEmojis} close={close} mask={false}>
      <View {...oneStop} style={styles.grid}>
        {getRadioOnAirEmojiList()
          .filter(({ image }) => image)
          .map((emoji) => (
            <EmojiCell key={emoji.name} emoji={emoji} disabled={sent !== undefined} onSend={send} />
          ))}
      </View>
    </PanelSheet>
  );
}

const styles = StyleSheet.create({
  grid: { minHeight: 240, flexDirection: 'row', flexWrap: 'wrap', alignContent: 'flex-start' },
});
