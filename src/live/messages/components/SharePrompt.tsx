/*
 * Shows the line's text with a share link behind it, for two types of line. Each type has its own
 * condition and its own action, chosen by the same comparison in two places.
 */
import { StyleSheet, Text } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Tappable } from '@/ui/Tappable';
import { useRoom } from '../../room/useRoom';
import type { LineProps } from '../ChatLine';
import { Bubble } from './Bubble';
import { LineText } from './LineText';

/** Asks hosts to invite their friends, once there is a link. */
export function SharePrompt({ line: { type, text } }: LineProps) {
  const { about, sharing } = useRoom();
  // ShareStreaming waits for roomHistoryId, the other type for copyLink. Until then the text is
  // shown without the link words and can't be pressed.
  const mayShare = about.usePart(({ roomHistoryId, copyLink }) =>
    Boolean(type === 'ShareStreaming' ? roomHistoryId : copyLink),
  );
  // Must branch as mayShare does, or a press could come before its value is there.
  const share = () => void (type === 'ShareStreaming' ? sharing.tellFriends() : sharing.share());
  return (
    <Bubble>
      <Tappable disabled={!mayShare} onPress={share} style={styles.prompt}>
        <LineText>
          {text}
          {mayShare && <Text style={styles.way}> {Strings.liveStreamSettingShare}</Text>}
        </LineText>
      </Tappable>
    </Bubble>
  );
}

const { linkBlue, touch } = getTheme();
const styles = StyleSheet.create({
  prompt: { minHeight: touch, justifyContent: 'center' },
  way: { color: linkBlue, fontWeight: '700' },
});
