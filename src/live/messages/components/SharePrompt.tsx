import { StyleSheet } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Button } from '@/ui/Button';
import { LinearGradientButton } from '@/ui/LinearGradientButton';
import { useRoom } from '../../room/useRoom';
import type { LineProps } from '../ChatLine';
import { MessageType } from '../MessageType';
import { Bubble } from './Bubble';
import { Said } from './Said';

/** Asks hosts to bring their friends, as soon as there is something to pass on. */
export function SharePrompt({ line: { type, text } }: LineProps) {
  const { about, sharing } = useRoom();
  const mayShare = about.usePart(({ roomHistoryId, copyLink }) =>
    Boolean(type === MessageType.ShareStreaming ? roomHistoryId : copyLink),
  );
  const share = () => void sharing.share();
  return (
    <Bubble style={styles.prompt}>
      <Said>{text}</Said>
      {mayShare && type === MessageType.ShareStreaming && (
        <LinearGradientButton text={Strings.liveStreamSettingShare} action={sharing.tellFriends} />
      )}
      {mayShare && type === MessageType.ShareStreamingLink && (
        <Button tone="quiet" text={Strings.liveStreamSettingShare} onPress={share} />
      )}
    </Bubble>
  );
}

const { space } = getTheme();
const styles = StyleSheet.create({
  prompt: { flexDirection: 'row', alignItems: 'center', gap: space.s, paddingEnd: 0 },
});
