import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { ApiClient } from '@/api/ApiClient';
import { quietly } from '@/core/quietly';
import { getTheme } from '@/core/Theme';
import { SECOND } from '@/core/time/units';
import { useInterval } from '@/core/useInterval';
import { useUser } from '@/core/useUser';
import type { MessageKey } from '@/i18n/languages';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { Tappable } from '@/ui/Tappable';
import { centred, textStyles } from '@/ui/textStyles';
import { MatchManager } from '../MatchManager';
import { isBoostOfUse } from '../state/line';
import { FastLineupStatus } from '../state/MatchTabEnums';
import { useSocketConnected } from '../state/useSocketConnected';
import { boostHintOf, clockHintOf, waitedSince } from '../state/waitingTexts';

/** The boost button in each state of the fast pass. */
const FP_CONFIG: Record<FastLineupStatus, { fill: string; textOpacity: number; text: MessageKey }> =
  {
    [FastLineupStatus.Initial]: {
      fill: 'rgba(212, 49, 122, 0.5)',
      textOpacity: 0.7,
      text: 'fastMatchPending',
    },
    [FastLineupStatus.Show]: { fill: '#D4317A', textOpacity: 1, text: 'fastMatch' },
    [FastLineupStatus.Sending]: {
      fill: 'rgba(212, 49, 122, 0.5)',
      textOpacity: 1,
      text: 'fastMatch',
    },
    [FastLineupStatus.Waiting]: { fill: '#C42C6E', textOpacity: 1, text: 'fastMatching' },
    [FastLineupStatus.Timeout]: {
      fill: 'rgba(212, 49, 122, 0.5)',
      textOpacity: 1,
      text: 'fastMatching',
    },
  };

/** The member's number of free boosts. */
function useFreeBoosts(): number {
  const [count, setCount] = useState(0);
  useEffect(
    () =>
      quietly(async () => {
        const reply = await ApiClient.sharedInstance().fetchMateSpeedBoostTicket();
        MatchManager.shareInstance().setupMateSpeedBoostTicket(reply.count ?? 0);
        setCount(reply.count ?? 0);
      }),
    [],
  );
  return count;
}

/** The button to skip the line, below a clock where the service wants one. */
export function FastPass({ navigator }: { navigator: Navigator }) {
  const manager = MatchManager.shareInstance();
  const line = manager.use();
  const { phase, hint, isGroup, fastLineupStatus } = line;
  const isConnected = useSocketConnected();
  const status = isConnected ? fastLineupStatus : FastLineupStatus.Sending;
  const freeBoosts = useFreeBoosts();
  const { enableSpeedUp, gender, matchRadarConfig } = useUser() ?? {};
  const hasClock = Boolean(matchRadarConfig?.display_timer);
  const waiting = { hint, isGroup, isMan: Boolean(gender) };
  const isOfUse = fastLineupStatus !== FastLineupStatus.Show || isBoostOfUse(line);
  // The server offers a boost only to members in the line.
  const isShown = phase === 'waiting' && isOfUse;

  const { fill, textOpacity, text } = FP_CONFIG[status];
  const canPress = status === FastLineupStatus.Show;
  const isFree = !hasClock && canPress && freeBoosts > 0;
  const label = isFree
    ? Strings.formatString(Strings.matchShare_free_boost_ticket, freeBoosts)
    : Strings[text];
  return (
    <View style={styles.block}>
      {hasClock && !isGroup && <Clock />}
      {hasClock && <Text style={[textStyles.small, styles.text]}>{clockHintOf(waiting)}</Text>}
      {enableSpeedUp && !isGroup && (
        <View style={[styles.boost, !hasClock && styles.promised]}>
          {isShown && (
            <>
              <Tappable
                aria-disabled={!canPress}
                disabled={!canPress}
                onPress={() => manager.pressFastLineup(navigator)}
                style={[styles.button, { backgroundColor: fill }]}
              >
                <Text
                  numberOfLines={2}
                  style={[textStyles.strong, styles.text, { opacity: textOpacity }]}
                >
                  {label}
                </Text>
                {status === FastLineupStatus.Initial && (
                  <Text style={[textStyles.caption, styles.text]}>{Strings.fastMatchPending1}</Text>
                )}
              </Tappable>
              {!hasClock && (
                <Text style={[textStyles.small, styles.text]}>{boostHintOf(waiting)}</Text>
              )}
            </>
          )}
        </View>
      )}
    </View>
  );
}

function Clock() {
  const startedAt = MatchManager.shareInstance().getStartWaitingTimeStamp();
  const [text, setText] = useState(() => waitedSince(startedAt));
  useInterval(() => setText(waitedSince(startedAt)), SECOND);
  return (
    <Text role="timer" style={[textStyles.display, styles.clock]}>
      {text}
    </Text>
  );
}

const { space, radius } = getTheme();
const BUTTON = 52;
/** Two lines. */
const PROMISE = 40;
const styles = StyleSheet.create({
  block: { alignSelf: 'stretch', alignItems: 'center', gap: space.s },
  clock: { fontVariant: ['tabular-nums'] },
  // The room stays where no boost is offered, so that the words above keep their place.
  boost: { alignSelf: 'stretch', alignItems: 'center', gap: space.s, minHeight: BUTTON },
  promised: { minHeight: BUTTON + space.s + PROMISE },
  button: {
    minHeight: BUTTON,
    minWidth: 240,
    maxWidth: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: space.xl,
    paddingVertical: space.s,
    borderRadius: radius.round,
  },
  text: centred,
});
