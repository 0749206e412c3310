/*
 * Opens dialogs, sheets, notices and notifications from a list of buttons and shows what came
 * back. Sample session data is set first, for dialogs that read it. Most callbacks write a short
 * text into one answer line above the list, each replacing the one before. The dialogs defined
 * here and the imported named ones go through the same helper, which turns a map of functions into
 * buttons.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { session } from '@/core/session/state';
import { getTheme } from '@/core/Theme';
import { RoomCall } from '@/models/RoomCall';
import { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { ActionSheet } from '@/ui/dialogs/ActionSheet';
import { Alerts } from '@/ui/dialogs/Alerts';
import { DialogBuilder } from '@/ui/dialogs/DialogBuilder';
import { NotiType } from '@/ui/dialogs/NotiType';
import { OLNotificationBuilder } from '@/ui/dialogs/OLNotificationBuilder';
import { PresetDialogs } from '@/ui/dialogs/PresetDialogs';
import { SheetDialogBuilder } from '@/ui/dialogs/SheetDialogBuilder';
import { SnackBarBuilder } from '@/ui/dialogs/SnackBarBuilder';
import { showNotice } from '@/ui/dialogs/showNotice';
import { textStyles } from '@/ui/textStyles';
import { GalleryButton } from './GalleryButton';
import { namedDialogs, viewer } from './namedDialogs';

/**
 * A plain object: the chat message takes it as it is, while the incoming call copies it onto a
 * User first.
 */
const somebody = { id: 1, name: 'Mina', age: 27, gender: false };

/** The kinds of dialog, and every named one. */
export default function Dialogs({ navigator }: { navigator: Navigator }) {
  // Written during render, so it is in place before any button can be pressed. The session is
  // shared by the whole app, and nothing here puts the former user or config back.
  session.user = viewer;
  session.config = {
    premium_chat_angel_call_mission: { hint: 'Talk to {0} members today.', goal: 5 },
    jp_reward_dialog: { title: 'Welcome', desc: 'Ten cans are yours.' },
  };
  const [answer, setAnswer] = useState('');
  // Opens a dialog that reports how it ended: its button writes 'First answered', the replaced
  // callback 'First replaced'. Seconds go to the dismiss countdown and are 0 unless given.
  const say = (text: string, seconds = 0) =>
    new DialogBuilder(navigator)
      .setTitle(text)
      .setDismissCountDown(seconds)
      .addAction({ text: `Close ${text}`, onPress: () => setAnswer(`${text} answered`) })
      .setReplacedCallback(() => setAnswer(`${text} replaced`))
      .show();

  const kinds: Record<string, () => unknown> = {
    'Two at once': () => {
      // Both are requested in the same press, with no wait between them. Only the second has a
      // countdown, of 1.
      say('First');
      say('Second', 1);
    },
    'One in place of another': () => {
      say('First');
      // The second request comes 1000 milliseconds after the first, so the first dialog has had
      // time to appear.
      setTimeout(() => say('Second'), 1000);
    },
    Alert: () => Alerts.alert('Alert', 'The system speaks.'),
    Prompt: () =>
      Alerts.prompt('Nickname', 'What should people call you?', 'Save', setAnswer, navigator),
    'Action sheet': () =>
      ActionSheet.show(
        { title: 'What is wrong?', items: ['Nudity', 'Violence', 'Spam'] },
        (index) => setAnswer(`row ${index}`),
        navigator,
      ),
    'Sheet dialog': () =>
      new SheetDialogBuilder(navigator)
        .setHeader('What is wrong?')
        .setHeaderDesc('Nobody learns that it was you.')
        .setHeaderColor(getTheme().solid.red)
        .setItemIcon('icon_report')
        .setItems(['Rude', 'Silent', { type: 'switch', onPress: () => {} }])
        .setAction((index) => setAnswer(`row ${index}`))
        .setCancelable(true)
        .show(),
    'Snack bar': () =>
      new SnackBarBuilder(navigator).setMessage('The post is gone.').setDuration(4).show(),
    Notice: () => showNotice(navigator, 'success', 'Verified Successfully', 4),
    'Incoming call': () =>
      new OLNotificationBuilder(navigator)
        .setType(NotiType.Call)
        .setRoomCallActions(
          Object.assign(new RoomCall(), { other: Object.assign(new User(), somebody) }),
          () => setAnswer('opened'),
          () => setAnswer('accepted'),
          () => setAnswer('declined'),
        )
        .show(),
    'Chat message': () =>
      new OLNotificationBuilder(navigator)
        .setType(NotiType.RealTimeMessage)
        .setChatRoomActions({ user: somebody, message: 'Are you awake?' }, () => setAnswer('chat'))
        .setDuration(4)
        .show(),
    'Fast match': () => PresetDialogs.fastMatchDialog(navigator),
    Notifications: () => PresetDialogs.notificationDialog(navigator),
    Location: () => PresetDialogs.locationDialog(navigator, undefined, 'suggest'),
    Microphone: () => PresetDialogs.micDialog(navigator),
  };

  // Calls each function with the navigator. The entries of kinds take no parameter and use the
  // navigator of this component instead; TypeScript accepts them because a function may ignore
  // arguments.
  const list = (dialogs: Record<string, (navigator: Navigator) => unknown>) =>
    Object.entries(dialogs).map(([name, open]) => (
      <GalleryButton key={name} text={name} onPress={() => open(navigator)} />
    ));
  // The answer stands outside the ScrollView and stays in view however far the list is scrolled.
  return (
    <View style={styles.page}>
      <Text role="status" style={[textStyles.small, styles.answer]}>
        {answer}
      </Text>
      <ScrollView>
        {list(kinds)}
        {list(namedDialogs)}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  answer: { padding: getTheme().space.l },
});
