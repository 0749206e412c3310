/*
 * Stacks up to four optional parts above a conversation list: a hint for angels, a notice about
 * silent notifications, a card for random text chats and a row for the official message. Each part
 * has its own condition, so any combination can appear, including none. The list type, hasRooms
 * and isSilent come from the caller, the rest from the current user. The component keeps no state
 * of its own.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { ScreenTracker } from '@/core/tracking/ScreenTracker';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { openNotificationsSetting } from '@/platform/systemSettings';
import { Button } from '@/ui/Button';
import { textStyles } from '@/ui/textStyles';
import { openRandomTextChat } from '../../randomText/openRandomTextChat';
import { type ChatListType, ListType } from '../state/RecordListManager';
import { EntryCard } from './EntryCard';
import { OfficialFriendRow } from './OfficialFriendRow';

interface ListHeadProps {
  /**
   * Compared with ListType.Professional alone; other types just lack the callback hint.
   */
  type: ChatListType;
  navigator: Navigator;
  /**
   * Keeps the random chat card away from a list without conversations, even when the feature is
   * enabled for the user.
   */
  hasRooms: boolean;
  /** The app's notifications are off. */
  isSilent: boolean;
}

/** Hints and invitations above the conversations. */
export function ListHead({ type, navigator, hasRooms, isSilent }: ListHeadProps) {
  // Without a user the empty object leaves all three values undefined, which hides the parts that
  // depend on them. The notification notice can still show.
  const { isAngel, textMatchConfig, officialMessage } = useUser() ?? {};
  // Reports the tap first, then hands over to the notification settings.
  function turnOn() {
    new ScreenTracker('RoomHistoryListView').trackAction('MessageNotificationGoSetting');
    openNotificationsSetting();
  }
  return (
    <>
      {type === ListType.Professional && isAngel && (
        <Text style={[textStyles.small, styles.hint]}>{Strings.roomHistoryView_callbackHint}</Text>
      )}
      {isSilent && (
        <View style={[styles.hint, styles.row]}>
          <Text style={[textStyles.small, styles.text]}>{Strings.roomHistoryNotificationHint}</Text>
          <Button tone="quiet" text={Strings.roomHistoryNotificationOpen} onPress={turnOn} />
        </View>
      )}
      {textMatchConfig?.enabled && hasRooms && (
        <EntryCard
          picture="img_card_text_match"
          subtitle={Strings.randomTextCTASubtitle}
          title={Strings.randomTextCTATitle}
          button={Strings.randomTextCTAButtonTitle}
          onPress={() => openRandomTextChat(navigator)}
        />
      )}
      {officialMessage?.message && (
        <OfficialFriendRow
          message={officialMessage.message}
          user={officialMessage.user}
          navigator={navigator}
        />
      )}
    </>
  );
}

/**
 * Taken at module load and shared by every instance of the head.
 */
const { space, surface } = getTheme();
const styles = StyleSheet.create({
  hint: { padding: space.m, paddingHorizontal: space.l, backgroundColor: surface.raised },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  text: { flex: 1 },
});
