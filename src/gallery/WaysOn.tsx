/*
 * Draws one gallery page with ready-made buttons in three groups, so that their variants can be
 * compared side by side. Most presses lead to a callback that does nothing. The one piece of state
 * is the follow flag, which the first pill flips and both pills read.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { perMinute } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import { BottomButton } from '@/ui/BottomButton';
import { FollowPill } from '@/ui/FollowPill';
import { FootButton } from '@/ui/FootButton';
import { StartButton } from '@/ui/StartButton';
import { Group } from './Group';

/**
 * Stands in for the press handlers, so that a press can be tried without leaving the page.
 */
const nothing = () => {};

/** Buttons that lead on, in the app's language. */
export default function WaysOn() {
  // One flag serves both pills. The second is handed its opposite, so the followed and the
  // unfollowed look are on screen together, and a press on the first swaps them.
  const [isFollowed, setFollowed] = useState(false);
  // The call buttons share this worded price, while the message button gets the bare text "20".
  const price = perMinute(20);
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <Group title="Starts a conversation">
        <StartButton text={Strings.startChat} onPress={nothing} />
        <StartButton text={Strings.startChat} busy onPress={nothing} />
        <StartButton text={Strings.startChat} obstacle={Strings.connecting} onPress={nothing} />
        <StartButton isSmall icon="icon_call" text={Strings.voiceCall} onPress={nothing} />
      </Group>
      <Group title="With a member">
        <View style={styles.line}>
          <FootButton isMain icon="icon_call" text={Strings.callMe} onPress={nothing} />
          <FootButton icon="icon_hello" text={Strings.winkHelloView_send} onPress={nothing} />
        </View>
        <View style={styles.line}>
          <FootButton isMain isShort icon="icon_call" text={Strings.callMe} price={price} />
          <FootButton isShort icon="icon_video" text={Strings.videoCall} price={price} />
          <FootButton isShort icon="icon_tab_chat" text={Strings.likeTabs_sendMessage} price="20" />
        </View>
        <View style={styles.line}>
          <FootButton isMain isOff icon="icon_calling" text={Strings.busy} />
        </View>
        <View style={styles.line}>
          <FollowPill isFollowed={isFollowed} onPress={() => setFollowed(!isFollowed)} />
          <FollowPill isFollowed={!isFollowed} />
        </View>
      </Group>
      <Group title="Leads through questions">
        <BottomButton text={Strings.OLStartAngelDialog_nextStep} action={nothing} />
        <BottomButton isDim text={Strings.OLStartAngelDialog_nextStep} action={nothing} />
      </Group>
    </ScrollView>
  );
}

/**
 * Stands below the component, which reads the styles only when it renders, after the module has
 * run to its end.
 */
const { space } = getTheme();
const styles = StyleSheet.create({
  page: { padding: space.l, gap: space.xl },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.s },
});
