/*
 * Fills a page with the friendship question and, once the two are friends, with the news of it.
 * The status chooses the wording, while the member's own enableMatchRandomNickname chooses the
 * layout: the partner's face and name alone, or both faces with a longer text. Answers leave
 * through yes and no, and their effect comes back as a new call from the parent. The page keeps
 * neither a clock nor the decision itself.
 */
import { type ImageSourcePropType, StyleSheet, Text, View } from 'react-native';
import { Constants } from '@/core/Constants';
import { getTheme } from '@/core/Theme';
import { secondFormatter } from '@/core/time/clockTexts';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import { Status, StatusText } from '@/platform/spoken';
import { faceOf } from '@/ui/faceOf';
import { gradientGround } from '@/ui/gradientGround';
import { Icon } from '@/ui/Icon';
import { Loading } from '@/ui/Loading';
import { Spinner } from '@/ui/Spinner';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import type { MatchCall } from '../state/call';
import { MatchStatus } from '../state/MatchStatus';
import { Couple } from './Couple';

interface FriendPanelProps {
  /**
   * Status picks the texts, elapsed feeds the countdowns, and hasDecided and socketConnected
   * settle which answers are offered.
   */
  call: MatchCall;
  /**
   * Needed for the nicknamed layout alone; the other one draws its pictures from faces.
   */
  partner: User;
  /** The faces of both, as they looked during the talk. */
  faces: readonly (ImageSourcePropType | undefined)[];
  /**
   * Withheld from the heart button once hasDecided is set, so that agreement is not sent again.
   */
  yes: () => void;
  /**
   * Offered while the status is Decide, even after a yes, because its button depends on the status
   * and not on hasDecided.
   */
  no: () => void;
  complain: () => void;
}

const { DECIDE_SECOND, WILL_PLAY_SECOND } = Constants;

/** The decision as a page of its own, for members who have the newer style. */
export function FriendPanel({ call, partner, faces, yes, no, complain }: FriendPanelProps) {
  // Elapsed is held against DECIDE_SECOND during the question and against WILL_PLAY_SECOND
  // afterwards, so the second countdown starts full only if elapsed begins again with WillPlay. If
  // DECIDE_SECOND were 10, elapsed 0 would show 9, and 8 or more would show 1. Without a socket
  // the foot shows Loading in place of the answers, as they could not be given then.
  const { status, elapsed, socketConnected, hasDecided } = call;
  // This is the member's setting, not the partner's. With no user it is false, which gives the
  // layout with both faces.
  const isNicknamed = Boolean(useUser()?.enableMatchRandomNickname);
  // WillPlay alone counts as friendship; in any other status the page keeps the wording of the
  // question.
  const areFriends = status === MatchStatus.WillPlay;
  // The page appears after the first second; the countdown stops at one.
  const remaining = Math.max(1, DECIDE_SECOND - 1 - elapsed);
  const { formatString } = Strings;
  // One value serves both the words of Status and the visible heading, so the two cannot differ.
  const question = areFriends ? Strings.matchView_youBecomeFriend : Strings.matchView_beFriend;
  return (
    <View style={[styles.page, sky]}>
      <Tappable onPress={complain} style={styles.report}>
        <Icon name="icon_report" size={18} />
        <Text style={[textStyles.small, styles.text]}>{Strings.matchView_decideReport}</Text>
      </Tappable>
      <Status words={question} style={styles.bubble}>
        <Text role="heading" style={[textStyles.title, styles.words]}>
          {question}
        </Text>
        <View style={styles.point} />
      </Status>
      {isNicknamed ? (
        <View style={styles.person}>
          <Couple faces={[faceOf(partner, 'stranger')]} areFriends={areFriends} />
          <Text style={textStyles.title}>{partner.name}</Text>
        </View>
      ) : (
        <>
          <Couple faces={faces} areFriends={areFriends} />
          {areFriends ? (
            <Text style={[textStyles.title, styles.text]}>
              {Strings.matchView_decideMatchSuccess}
            </Text>
          ) : (
            <Explanation />
          )}
          <Text style={[textStyles.small, styles.text]}>
            {areFriends
              ? formatString(
                  Strings.matchView_waitPlayHint,
                  Math.max(0, WILL_PLAY_SECOND - elapsed),
                )
              : Strings.matchView_shouldDecideHint}
          </Text>
        </>
      )}
      <View style={styles.foot}>
        {!socketConnected && <Loading />}
        {socketConnected && !areFriends && (
          <>
            {isNicknamed && (
              <>
                <Explanation />
                <Text style={[textStyles.small, styles.text]}>
                  {formatString(Strings.matchView_shouldDecideHintV2, remaining)}
                </Text>
              </>
            )}
            {hasDecided ? (
              <View style={styles.line}>
                <Spinner size={18} />
                <StatusText style={textStyles.strong}>
                  {Strings.matchHistoryView_waiting}
                </StatusText>
              </View>
            ) : (
              !isNicknamed && (
                <Text role="timer" style={textStyles.large}>
                  {secondFormatter(remaining)}
                </Text>
              )
            )}
            <View style={styles.answers}>
              {status === MatchStatus.Decide && (
                <Answer icon="icon_close" text={Strings.matchView_reject} onPress={no} />
              )}
              <Answer
                icon="icon_heart"
                text={Strings.dialogTemplates_forumCreateHintAgree}
                onPress={hasDecided ? undefined : yes}
              />
            </View>
          </>
        )}
      </View>
    </View>
  );
}

/** Explains which button goes on talking, and which ends it. */
const Explanation = () => (
  <View style={styles.line}>
    <Text style={[textStyles.small, styles.text]}>{Strings.matchView_decideFriendDesc1}</Text>
    <Icon name="icon_heart" size={16} />
    <Text style={[textStyles.small, styles.text]}>
      {Strings.matchView_decideFriendDesc2} {Strings.matchView_decideFriendDesc3}
    </Text>
    <Icon name="icon_close" size={16} />
  </View>
);

interface AnswerProps {
  /**
   * Also chooses the ground of the button: the heart gets the theme's heart colour, the cross the
   * pale one.
   */
  icon: 'icon_close' | 'icon_heart';
  text: string;
  /**
   * Leaving it out is how the caller switches the button off.
   */
  onPress?: () => void;
}

/**
 * Without onPress the button is disabled, announced as such and dimmed to 0.6, yet it keeps its
 * place in the row. The text beneath is hidden from screen readers because the button already
 * carries it as its label.
 */
const Answer = ({ icon, text, onPress }: AnswerProps) => (
  <View style={[styles.answer, !onPress && styles.given]}>
    <Tappable
      aria-label={text}
      aria-disabled={!onPress}
      disabled={!onPress}
      onPress={onPress}
      style={[styles.round, icon === 'icon_heart' && styles.heart]}
    >
      <Icon name={icon} size={32} />
    </Tappable>
    <Text aria-hidden style={[textStyles.small, styles.text]}>
      {text}
    </Text>
  </View>
);

const { space, radius, olBlue, touch } = getTheme();
const sky = gradientGround('radial-gradient(circle at 50% 32%, #2474BC, #0064B8 52%, #3C45CC)');
/**
 * The components above read these styles when they render, after the module has loaded, so they
 * may stand last. The tip of the speech bubble is a square turned by 45 degrees that sticks out
 * below the edge. The least height of foot keeps the page from jumping when its content changes
 * between Loading, answers and nothing.
 */
const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.l,
    paddingHorizontal: space.xl,
    paddingTop: 64,
    paddingBottom: space.xl,
    backgroundColor: olBlue,
  },
  text: { color: 'white', textAlign: 'center' },
  report: {
    position: 'absolute',
    top: space.l,
    start: space.l,
    minHeight: touch,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
  },
  bubble: {
    paddingHorizontal: space.xl,
    paddingVertical: space.m,
    borderRadius: radius.xl,
    backgroundColor: 'white',
  },
  words: { color: '#0A0A0C', textAlign: 'center' },
  point: {
    position: 'absolute',
    bottom: -6,
    alignSelf: 'center',
    width: 16,
    height: 16,
    backgroundColor: 'white',
    transform: [{ rotate: '45deg' }],
  },
  person: { alignItems: 'center', gap: space.s },
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.xs,
  },
  foot: { alignSelf: 'stretch', minHeight: 190, alignItems: 'center', gap: space.m },
  answers: { flexDirection: 'row', justifyContent: 'center', gap: 56 },
  answer: { alignItems: 'center', gap: space.xs },
  given: { opacity: 0.6 },
  round: {
    width: 76,
    height: 76,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 38,
    backgroundColor: 'rgba(255,255,255,0.22)',
  },
  heart: { backgroundColor: getTheme().heart },
});
