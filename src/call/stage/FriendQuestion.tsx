/*
 * Shows a text with a countdown, a hint and two answers, accept or decline. The caller owns the
 * time and both callbacks; nothing here counts down or remembers a press, so a new time or state
 * has to arrive as props. The seconds go straight to the clock, while their share of the limit
 * feeds the ring round the heart. Losing the connection swaps both buttons for a loading sign.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Loop } from '@/platform/loop';
import { StatusText } from '@/platform/spoken';
import { Icon } from '@/ui/Icon';
import { Loading } from '@/ui/Loading';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { TimeRing } from './components/TimeRing';
import { ROSE } from './lights';
import { RunningTime } from './RunningTime';

interface FriendQuestionProps {
  text: string;
  /** The seconds left, out of `limit`. */
  left: number;
  /**
   * Without it the heart has no ring. 15 seconds left out of 60 give a share of 0.25; a limit of 0
   * is passed on as 0 instead of being divided by, which gives an empty ring.
   */
  limit?: number;
  /** Explains the time. */
  hint: string;
  /** Without a connection nobody can answer. */
  isConnected?: boolean;
  /** Missing when the answer is no longer possible. */
  yes?: () => void;
  /**
   * A missing `no` removes its button, while a missing `yes` keeps the heart, but faded, disabled
   * and without its pulse.
   */
  no?: () => void;
}

/** Asks whether to be friends. */
export const FriendQuestion = ({
  text,
  left,
  limit,
  hint,
  isConnected = true,
  yes,
  no,
}: FriendQuestionProps) => (
  <View style={styles.block}>
    <StatusText style={[textStyles.large, styles.text]}>{text}</StatusText>
    <View>
      <RunningTime isSmall seconds={left} />
      <Text style={[textStyles.small, styles.text]}>{hint}</Text>
    </View>
    <View style={styles.buttons}>
      {isConnected ? (
        <>
          {no && (
            <Tappable aria-label={Strings.matchView_reject} onPress={no} style={styles.no}>
              <Icon name="icon_close" size={30} />
            </Tappable>
          )}
          <Heart left={limit && left / limit} onPress={yes} />
        </>
      ) : (
        <Loading />
      )}
    </View>
  </View>
);

/** Pulses until it is pressed. */
const Heart = ({ left, onPress }: { left?: number; onPress?: () => void }) => (
  <View style={styles.heart}>
    {onPress && (
      <Loop
        from={{ scale: 1, opacity: 0.5 }}
        to={{ scale: 1.35, opacity: 0 }}
        ms={1_300}
        style={styles.beat}
      />
    )}
    {left !== undefined && <TimeRing size={HEART} left={left} colour="#FFD3E3" width={4} />}
    <Tappable
      aria-label={Strings.dialogTemplates_forumCreateHintAgree}
      aria-disabled={!onPress}
      disabled={!onPress}
      onPress={onPress}
      style={[styles.yes, !onPress && styles.said]}
    >
      <Icon name="icon_heart" size={36} color={onPress ? 'white' : 'rgba(255,255,255,0.6)'} />
    </Tappable>
  </View>
);

/**
 * Shared by the heart's box, its ring and the row, so the row keeps its height when the loading
 * sign takes over. The button is 92 - 18 = 74 wide, which leaves 9 on each side for the ring's
 * width of 4.
 */
const HEART = 92;
const { space, surface } = getTheme();
const round = (size: number) =>
  ({
    width: size,
    height: size,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: size,
  }) as const;
const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: space.m, paddingHorizontal: space.xl },
  text: { textAlign: 'center' },
  buttons: {
    alignSelf: 'stretch',
    height: HEART,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.xxl,
  },
  no: { ...round(70), backgroundColor: surface.fill },
  heart: round(HEART),
  beat: { ...StyleSheet.absoluteFill, margin: 8, borderRadius: HEART, backgroundColor: ROSE },
  yes: { ...round(HEART - 18), backgroundColor: getTheme().heart },
  said: { backgroundColor: 'rgba(196,44,110,0.4)' },
});
