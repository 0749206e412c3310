/*
 * Stacks the upgrade bar, the entries, the hint and whatever stands at the foot. `inputArea`
 * decides on the foot from the two members and the state of the chat: `bar` gives the input
 * toolbar, `nothing` leaves it empty, and any other answer goes to `Foot`.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import { Room } from '@/models/Room';
import { EmptyState } from '@/ui/EmptyState';
import { HomeStrip } from '@/ui/InputBar';
import { useChat } from '../ChatContext';
import { inputArea } from '../state/inputArea';
import type { Accessory } from './Accessories';
import { Conversation } from './Conversation';
import { Foot } from './Foot';
import { BothLikeUpgradeBar, LikeStatusHint } from './Hints';
import { InputToolbar } from './InputToolbar';

/** Everything under a conversation's navigation bar. */
export function ChatroomMessenger({
  buttonClickEvent,
}: {
  buttonClickEvent: (button: string) => void;
}) {
  const { model, isStar, isClan, isLocked, starLikeStatus } = useChat();
  const me = useUser();
  const { other, state } = model.use();
  // Kept here because several parts need it: the toolbar changes it, a tap on the conversation
  // resets it, and the strip at the bottom depends on it.
  const [accessory, setAccessory] = useState<Accessory>('none');
  // Once the room is in the state `Left`, this notice replaces everything, the earlier entries
  // included.
  if (state === Room.State.Left)
    return (
      <EmptyState
        picture="img_dialog_wait_too_long_sad"
        title={Strings.memberLeft_title ?? ''}
        text={Strings.memberLeft_desc}
      />
    );
  // `me` may still be missing, and then an empty object takes its place.
  const area = inputArea({
    me: me ?? {},
    other,
    isStar,
    isClan,
    isLocked,
    isBlocked: state === Room.State.BeUnfriended,
    starLikeStatus,
  });
  // `HomeStrip` is drawn only under a toolbar with no accessory open.
  return (
    <View style={styles.body}>
      <BothLikeUpgradeBar buttonClickEvent={buttonClickEvent} />
      <Conversation onTap={() => setAccessory('none')} />
      <LikeStatusHint />
      {area === 'bar' ? (
        <InputToolbar
          accessory={accessory}
          setAccessory={setAccessory}
          buttonClickEvent={buttonClickEvent}
        />
      ) : (
        area !== 'nothing' && <Foot area={area} buttonClickEvent={buttonClickEvent} />
      )}
      {area === 'bar' && accessory === 'none' && <HomeStrip />}
    </View>
  );
}

const styles = StyleSheet.create({ body: { flex: 1 } });
