/*
 * Lets the member like or pass the stranger once the chat's time is up. The phase drives
 * everything: a decision goes from `open` through `sending` to `liked` or `passed`, and a failed
 * request leads back to `open`. The two decided phases start a timer that leads to the start
 * screen, while the close button leads out of the chat at once. Both ways set `closed`, which is
 * final, and tell the server that the member has left the room.
 */
import { useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { ApiClient } from '@/api/ApiClient';
import { getTheme, hh } from '@/core/Theme';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { useInterval } from '@/core/useInterval';
import { anonymous, distanceText } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import type { ScreenProps } from '@/platform/navigator/types';
import { useInView } from '@/platform/navigator/useInView';
import { StatusText } from '@/platform/spoken';
import { genderColour } from '@/ui/Chip';
import { Alerts } from '@/ui/dialogs/Alerts';
import { Icon } from '@/ui/Icon';
import { ImageAssets } from '@/ui/images';
import { Tappable } from '@/ui/Tappable';
import { centred, textStyles } from '@/ui/textStyles';
import { Stage } from '../components/Stage';
import { Stranger } from '../components/Stranger';
import { openScreen } from '../state/openScreen';
import { SocketManager2 } from '../state/SocketManager2';

type Phase = 'open' | 'sending' | 'liked' | 'passed' | 'closed';

/** How long the screen stays after a decision. */
const stays: Partial<Record<Phase, number>> = { liked: 3000, passed: 100 };

/** On small phones the hearts and the answer below them are in view, too. */
const FACE = Math.min(160, Math.round(hh * 0.18));

/** After the time is up, two hearts make friends. */
export default function RandomTextChatTimesUpView(
  props: ScreenProps<'views.RandomTextChatTimesUpView'>,
) {
  const { navigator, roomId, matchedUser } = props;
  const { name, age, gender, distance } = matchedUser;
  useScreenTracking('RandomTextChatTimesUpView');
  // Only `open` enables the two buttons, so no second decision can be sent while one is under way
  // or already made.
  const [phase, setPhase] = useState<Phase>('open');
  // An answer that comes after closing opens nothing.
  const go = (next: Phase) => setPhase((now) => (now === 'closed' ? now : next));

  const leave = () => SocketManager2.sharedInstance().randomTextChatLeavePoolEvent(roomId);
  const isInView = useInView();
  // The delay follows the phase: 3000 ms after a heart, 100 ms after a pass, and undefined
  // otherwise. If the screen is covered when a tick comes, nothing changes and a later tick tries
  // again, so the move is postponed rather than lost.
  useInterval(() => {
    // Doesn't cover a call that came meanwhile.
    if (!isInView()) return;
    // Leaving the decided phase takes the delay away, so the interval can't open a second screen.
    setPhase('closed');
    leave();
    openScreen(navigator, 'views.RandomTextChatView');
  }, stays[phase]);

  async function decide(decision: boolean) {
    // Disables both buttons before the request starts.
    go('sending');
    try {
      const decided = { random_text_room_id: roomId, decision };
      // The member may close the screen during this wait. The phase is then `closed`, and the `go`
      // below leaves it so, which means the timer never starts.
      await ApiClient.sharedInstance().sendRandomTextChatDecide(decided);
      // A heart shows the thanks for 3000 ms; a pass moves on almost at once.
      go(decision ? 'liked' : 'passed');
    } catch (error) {
      Alerts.failure(error);
      // Enables the buttons again for another try, unless the screen was closed meanwhile.
      go('open');
    }
  }

  // While a request runs, both buttons are dimmed; after a like the heart alone regains full
  // strength beside the thanks. `Boolean(distance)` matters for 0: a bare `0 && …` would render
  // the number outside a `Text`, which React Native doesn't allow.
  return (
    <Stage
      title={Strings.randomTextChatTimesupTitle1}
      text={`${Strings.randomTextChatTimesupTitle2}\n${Strings.randomTextChatTimesupTitle3}`}
      onClose={() => {
        setPhase('closed');
        // Has to come before `popToRoot`: closing the start screen below destroys the socket, and
        // after that a sent event goes nowhere.
        leave();
        navigator.popToRoot();
      }}
    >
      <View style={styles.card}>
        <Stranger user={matchedUser} size={FACE} />
        <Text aria-hidden numberOfLines={1} style={textStyles.large}>
          {anonymous('＊', name)}
        </Text>
        <View style={styles.row}>
          <View style={[styles.tag, { backgroundColor: genderColour(gender) }]}>
            <Image
              source={gender ? ImageAssets.icon_male : ImageAssets.icon_female}
              style={styles.sign}
            />
            <Text style={textStyles.strong}>{age}</Text>
          </View>
          {Boolean(distance) && (
            <View style={styles.tag}>
              <Text style={textStyles.strong}>{distanceText(distance)}</Text>
            </View>
          )}
        </View>
      </View>
      <View style={[styles.row, styles.choice]}>
        <Tappable
          aria-label={Strings.likeTabs_close}
          disabled={phase !== 'open'}
          onPress={() => decide(false)}
          style={[styles.round, phase !== 'open' && styles.off]}
        >
          <Icon name="icon_close" size={32} />
        </Tappable>
        <Tappable
          aria-label={Strings.friedRequestSend}
          disabled={phase !== 'open'}
          onPress={() => decide(true)}
          style={[styles.round, styles.heart, phase !== 'open' && phase !== 'liked' && styles.off]}
        >
          <Icon name="icon_heart" size={36} />
        </Tappable>
      </View>
      {phase === 'liked' && (
        <StatusText style={[textStyles.body, centred]}>{Strings.randomTextLikeToast}</StatusText>
      )}
    </Stage>
  );
}

const { space, radius, surface, olPink } = getTheme();
/**
 * In the style arrays `heart` follows `round` and so replaces its background, while size and shape
 * stay those of `round`.
 */
const styles = StyleSheet.create({
  card: {
    alignSelf: 'stretch',
    alignItems: 'center',
    gap: space.m,
    marginVertical: space.l,
    padding: space.l,
    borderRadius: radius.xl,
    backgroundColor: surface.raised,
  },
  row: { flexDirection: 'row', gap: space.s },
  tag: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingHorizontal: space.m,
    paddingVertical: space.xs,
    borderRadius: radius.round,
    backgroundColor: surface.fill,
  },
  sign: { width: 16, height: 16 },
  choice: { gap: space.xxl, paddingBottom: space.s },
  off: { opacity: 0.4 },
  round: {
    width: 76,
    height: 76,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: surface.high,
  },
  heart: { backgroundColor: olPink },
});
