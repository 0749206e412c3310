/*
 * Listens to the room and shows a hint when messaging disconnects, and a dialog when the
 * 'g_ban_last_hit' message comes. Both listeners are registered as createNotices runs, and they do
 * all the work, so the returned part has no members of its own.
 */
import { StyleSheet, Text } from 'react-native';
import { isEventPage } from '@/core/eventPages';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { openDialog } from '@/ui/dialogs/catalog/openDialog';
import { textStyles } from '@/ui/textStyles';
import type { RoomMessage } from '../messages/ChatLine';
import type { LiveRoom } from '../room/Room';

declare module '../room/Room' {
  // Declaration merging adds the part to the room's type, which then follows whatever
  // createNotices returns.
  interface RoomParts {
    notices: ReturnType<typeof createNotices>;
  }
}

/** The service's messages to everybody in a room. */
export function createNotices(room: LiveRoom) {
  /** The last piece of a limited gift was given. */
  function tellSoldOut({ text = '', url }: RoomMessage) {
    // The url comes with the message, so it becomes a link only if it is a string that isEventPage
    // accepts. Otherwise the dialog shows the text alone.
    const address = typeof url === 'string' && isEventPage(url) ? url : undefined;
    const dialog = openDialog(room.navigator, {
      title: Strings.gbanDialogTitle,
      messageLayout: () => (
        <Text style={[textStyles.body, styles.text]}>
          {text}
          {address && (
            <>
              {'\n'}
              {Strings.gbanDialogLinkPreText}
              <Text role="link" style={styles.link} onPress={() => openPage(address)}>
                {Strings.gbanDialogLinkText}
              </Text>
            </>
          )}
        </Text>
      ),
      singleAction: { text: Strings.ok },
    });
    // Runs only at a press, when dialog has long been assigned. It closes the dialog first, so
    // that it isn't left open over the page.
    function openPage(page: string) {
      dialog.dismiss();
      room.navigator.push({ screen: 'views.BrowserView', passProps: { url: page } });
    }
  }
  room.hear({
    AgoraRTMDisconnect(step) {
      const text = `${Strings.angelRadioVideoView_sendMessageFailed}, error: ${step}`;
      room.handleShowAppHint({ icon: 'icon_report', text });
    },
  });
  room.messages.play('g_ban_last_hit', tellSoldOut);
  return {};
}

const styles = StyleSheet.create({
  text: { textAlign: 'center' },
  link: { color: getTheme().linkBlue, textDecorationLine: 'underline' },
});
