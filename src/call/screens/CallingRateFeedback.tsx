/*
 * Asks for one to five stars and, after a poor rating, for the problem. More than three stars are
 * sent at once; three or fewer swap the stars for a list of reasons after a short pause, and the
 * chosen reason is sent with the score. The reasons, the skip button, the backdrop and the way
 * back all end in `send`, which lets one answer through, dismisses the card and calls `close` a
 * little later.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { CallFeedback } from '@/api/routes/calls';
import { getTheme } from '@/core/Theme';
import { useBackHandler } from '@/core/useBackHandler';
import type { MessageKey } from '@/i18n/languages';
import { Strings } from '@/i18n/Strings';
import type { ScreenProps } from '@/platform/navigator/types';
import { Pressable } from '@/platform/pressable';
import { Button } from '@/ui/Button';
import { Card } from '@/ui/Card';
import { Entering } from '@/ui/dialogs/Entrance';
import { Icon } from '@/ui/Icon';
import { Tappable } from '@/ui/Tappable';
import { centred, textStyles } from '@/ui/textStyles';
import { idOf, routesOf } from '../state/callRoutes';

/**
 * The keys are the codes sent as `issue`, and the values name their translations. Renaming a key
 * changes what is sent, and the order here is the order on the card.
 */
const issues = {
  no_voice: 'noVoice',
  dropped_call: 'droppedCall',
  not_stable: 'notStable',
  bad_quality: 'badQuality',
  low_volume: 'lowVolume',
} as const satisfies Record<string, MessageKey>;

const STARS = [1, 2, 3, 4, 5];
/** Lower ratings need a reason. */
const POOR = 3;
/**
 * Both the wait before the reasons appear and the length of their entrance.
 */
const PAUSE_MS = 400;
/**
 * The time between dismissing the card and calling `close`.
 */
const CLOSING_MS = 500;

/** Asks after a call with a friend for a rating, and for the problem. */
export default function CallingRateFeedback({
  roomCall,
  close,
  dismiss,
}: ScreenProps<'views.CallingRateFeedback'>) {
  // Undefined until a star is pressed, unlike the null that is sent when the member skips.
  const [score, setScore] = useState<number>();
  const [isAsking, setAsking] = useState(false);
  const [issue, setIssue] = useState('');
  // A ref changes at once, whereas state would wait for the next render and let two quick presses
  // both send.
  const isSent = useRef(false);

  // Three stars still count as poor. Another choice during the pause clears the timer: going from
  // 2 to 3 starts the wait again, and going from 2 to 5 ends it, since 5 is sent directly.
  useEffect(() => {
    if (score === undefined || score > POOR) return;
    const timer = setTimeout(() => setAsking(true), PAUSE_MS);
    return () => clearTimeout(timer);
  }, [score]);

  /** Only the first answer is sent. */
  async function send(feedback: CallFeedback) {
    if (isSent.current) return;
    isSent.current = true;
    // The member doesn't wait for the answer.
    if (roomCall)
      void routesOf(roomCall)
        .rate(idOf(roomCall), feedback)
        .catch(() => {});
    // Runs without waiting for the request, whose failure is ignored. A missing room call sends
    // nothing but closes the card in the same way.
    dismiss();
    // Not cleared when the card unmounts, so `close` still runs once the card is gone.
    setTimeout(close, CLOSING_MS);
  }
  // Drops a rating already chosen: 2 stars and then a skip send a null score.
  const skip = () => void send({ score: null, issue: '' });
  // The call's screen stays below until this is answered.
  useBackHandler(() => {
    skip();
    // Marks the press as handled, so that it doesn't also leave the screen below.
    return true;
  });
  function rate(stars: number) {
    // The stars light up from this state, but it changes only with the next render, so the line
    // below sends the argument and not `score`.
    setScore(stars);
    if (stars > POOR) void send({ score: stars, issue: '' });
  }
  // The backdrop skips as well. It is hidden from screen readers and the tab order because the
  // skip button offers them the same.
  return (
    <View style={styles.screen}>
      <Pressable aria-hidden tabIndex={-1} onPress={skip} style={StyleSheet.absoluteFill} />
      <Card style={styles.card}>
        <Text role="heading" style={[textStyles.title, styles.text]}>
          {Strings.voiceFeedbackTitle}
        </Text>
        <Text style={[textStyles.small, styles.text]}>
          {isAsking ? Strings.voiceFeedbackIssueHint : Strings.voiceFeedbackRatingHint}
        </Text>
        {isAsking ? (
          <Entering entrance={{ animate: { opacity: 0 }, duration: PAUSE_MS }}>
            {Object.entries(issues).map(([code, text]) => (
              <Tappable
                key={code}
                onPress={() => {
                  // Puts the check mark beside the reason while the card is going away.
                  setIssue(code);
                  // `score` is set by now, since the list appears only after a poor rating.
                  void send({ score, issue: code });
                }}
                style={styles.row}
              >
                <Text style={[textStyles.body, styles.issue]}>{Strings[text]}</Text>
                {issue === code && <Icon name="icon_check" />}
              </Tappable>
            ))}
          </Entering>
        ) : (
          <View style={styles.stars}>
            {STARS.map((stars) => (
              <Tappable
                key={stars}
                aria-label={String(stars)}
                onPress={() => rate(stars)}
                style={styles.star}
              >
                <Icon
                  name="icon_star"
                  size={34}
                  color={score !== undefined && stars <= score ? GOLD : getTheme().text.faint}
                />
              </Tappable>
            ))}
          </View>
        )}
        <Button tone="plain" text={Strings.skip} onPress={skip} />
      </Card>
    </View>
  );
}

const GOLD = '#FFC94A';
const { space, surface, touch } = getTheme();
const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'center', padding: space.xl },
  card: { gap: space.m, paddingTop: space.xl, backgroundColor: surface.high },
  text: centred,
  stars: { flexDirection: 'row', justifyContent: 'center' },
  star: { width: 52, height: 52, alignItems: 'center', justifyContent: 'center' },
  row: {
    minHeight: touch,
    flexDirection: 'row',
    alignItems: 'center',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: surface.line,
  },
  issue: { flex: 1 },
});
