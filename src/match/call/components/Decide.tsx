import { StyleSheet, Text, View } from 'react-native';
import { ROSE } from '@/call/stage/lights';
import { TimeRing } from '@/call/stage/TimeRing';
import { Constants } from '@/core/Constants';
import { getTheme } from '@/core/Theme';
import { secondFormatter } from '@/core/time/clockTexts';
import { Strings } from '@/i18n/Strings';
import { Loop } from '@/platform/loop';
import { Icon } from '@/ui/Icon';
import { Loading } from '@/ui/Loading';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import type { MatchCall } from '../state/call';
import { MatchStatus } from '../state/MatchStatus';

const { DECIDE_SECOND, WILL_PLAY_SECOND } = Constants;

interface DecideProps {
  call: MatchCall;
  yes: () => void;
  no: () => void;
}

/** Do they want to become friends? What the member answered, and how long the partner has for theirs. */
export function Decide({ call, yes, no }: DecideProps) {
  const { status, elapsed, socketConnected, hasDecided } = call;
  const isOpen = status === MatchStatus.Decide;
  const areFriends = status === MatchStatus.WillPlay;
  const limit = areFriends ? WILL_PLAY_SECOND : DECIDE_SECOND;
  const left = Math.max(0, limit - elapsed);
  const text = areFriends
    ? Strings.matchStatusSuccess
    : isOpen
      ? Strings.matchStatusDecide
      : `${Strings.matchStatusWaiting}...`;
  return (
    <View style={styles.block}>
      <Text role="status" style={[textStyles.large, styles.text]}>
        {text}
      </Text>
      <View>
        <Text role="timer" style={styles.time}>
          {secondFormatter(left)}
        </Text>
        <Text style={[textStyles.small, styles.text]}>
          {areFriends ? Strings.chatContinue : Strings.decideHint}
        </Text>
      </View>
      <View style={styles.buttons}>
        {socketConnected ? (
          <>
            {isOpen && (
              <Tappable aria-label={Strings.matchView_reject} onPress={no} style={styles.no}>
                <Icon name="icon_close" size={30} />
              </Tappable>
            )}
            <Heart
              left={areFriends ? undefined : left / limit}
              onPress={hasDecided ? undefined : yes}
            />
          </>
        ) : (
          <Loading />
        )}
      </View>
    </View>
  );
}

/** It beats until it is pressed. */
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
  time: {
    fontSize: 44,
    lineHeight: 52,
    fontWeight: '200',
    textAlign: 'center',
    color: '#FFF4E8',
    fontVariant: ['tabular-nums'],
  },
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
  yes: { ...round(HEART - 18), backgroundColor: 'rgb(255,100,167)' },
  said: { backgroundColor: 'rgba(196,44,110,0.4)' },
});
