/*
 * Lays out a call from the `call` prop and hands presses to the callbacks in its props, keeping no
 * call state of its own. Status, direction and outcome decide what the page's head, stage and foot
 * show. Parts that follow the clock are drawn through `timed`, which passes them a call to draw
 * from, while the rest reads the `call` prop. Once the other member can be seen on video, the
 * videos take the place of the stage, and a small row with the face takes the place of the
 * caller's details.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import { Avatar } from '@/ui/Avatar';
import { Button } from '@/ui/Button';
import { seasonalBadge } from '@/ui/badges/seasonalBadge';
import { faceOf } from '@/ui/faceOf';
import { SceneContainer } from '@/ui/SceneContainer';
import { Tappable } from '@/ui/Tappable';
import { RoundButton } from '../RoundButton';
import { LineNotice, useIsAlone } from '../stage/LineNotice';
import { Pair } from '../stage/Pair';
import { TalkPage } from '../stage/TalkPage';
import { CallStatus } from '../state/CallStatus';
import { type Call, hasHost, isProCall } from '../state/call';
import { useTalkSheet } from '../useTalkSheet';
import { Answer } from './Answer';
import { Banner } from './Banner';
import { Caller } from './Caller';
import { Controls, type ControlsProps } from './Controls';
import { Decision } from './Decision';
import { Hint } from './Hint';
import { Standing } from './Standing';
import { sceneOf } from './sceneOf';
import { Videos } from './Videos';

/**
 * Extends the controls' props because the whole props object is spread into `Controls`. A prop
 * required there must be supplied to this view too.
 */
interface CallingViewDisplayProps extends ControlsProps {
  other?: User;
  /** Redraws its content every second. */
  timed: (draw: (call: Call) => ReactNode) => ReactNode;
  /**
   * This and `decline` are used only by `Answer`, which shows while an incoming call rings.
   */
  accept: () => void;
  decline: () => void;
  decide: (isYes: boolean) => void;
  /** Only for callers who have talked long enough. */
  openLineVIP?: () => void;
}

const { Initial, OnCall, MatchDecide, MatchEnd } = CallStatus;
/** The buttons' variant in the middle of their halves. */
const CENTRED = 1;

/** The whole view of a call. */
export function CallingViewDisplay(props: CallingViewDisplayProps) {
  const { call, timed, other, cameras, navigator, buttonClickEvent, report, leave } = props;
  const me = useUser();
  const { status, isOutgoing, outcome } = call;
  const isPro = isProCall(call);
  const seenBy = isPro ? 'stranger' : 'friend';
  // Having cameras is not enough: a video call keeps the stage until `otherId` is set and the
  // status is `OnCall`. In a voice call this stays false.
  const isSeen = Boolean(cameras?.otherId) && status === OnCall;
  const isIncoming = !isOutgoing && status === Initial;
  const isAlone = useIsAlone();
  const openSheet = useTalkSheet(navigator, status === OnCall);

  // Joins the titles of the interests, so "Music" and "Travel" become "Music, Travel"; without a
  // partner or interests the text is empty. `report` is passed only during the talk and before a
  // first report, and `AboutPartner` disables its button without it.
  const showAboutMe = () =>
    openSheet({
      screen: 'views.AboutPartner',
      passProps: {
        text: (other?.interests ?? []).map(({ title }) => title).join(', '),
        report: status === OnCall && !call.hasReported ? report : undefined,
      },
      label: Strings.aboutMe,
    });

  const foot = () => {
    // Checked before the status, so new friends see no buttons whatever the status says.
    if (outcome === 'friends') return;
    // The question replaces the whole foot, standing included. It needs `timed` because its
    // countdown is worked out from `elapsed`.
    if (status === MatchDecide)
      return timed((now) => <Decision call={now} decide={props.decide} />);
    // Exactly one set of buttons follows the standing: answering while an incoming call rings, a
    // single leave button at `MatchEnd`, and the controls otherwise. `End` also falls to the
    // controls, whose last button then leaves.
    return (
      <View style={styles.foot}>
        {timed((now) => (
          <Standing call={now} />
        ))}
        {isIncoming ? (
          <Answer
            accept={props.accept}
            decline={props.decline}
            isCentred={me?.hangupButtonVariant === CENTRED}
            hint={isPro && !cameras && call.terms.leavesTexts ? Strings.ringingHint : undefined}
          >
            {cameras && <RoundButton icon="icon_video" label={cameras.label} />}
          </Answer>
        ) : status === MatchEnd ? (
          <Button tone="quiet" text={Strings.leave} onPress={leave} style={styles.leave} />
        ) : (
          <>
            {isPro && hasHost(call) && (
              <Hint openLineVIP={props.openLineVIP} buttonClickEvent={buttonClickEvent} />
            )}
            <Controls {...props} />
          </>
        )}
      </View>
    );
  };
  return (
    <SceneContainer isDark>
      {isSeen && cameras && <Videos cameras={cameras} />}
      <TalkPage
        head={
          <>
            {!cameras && (
              <Banner
                openLineVIP={props.openLineVIP}
                mayShowAd={status === OnCall && !(isPro && hasHost(call))}
                buttonClickEvent={buttonClickEvent}
              />
            )}
            {other && !isSeen && (
              <Caller
                user={other}
                isPro={isPro}
                isTalking={status === OnCall}
                isAlone={isAlone}
                showAboutMe={showAboutMe}
              />
            )}
            {other && isSeen && (
              <View style={styles.seen}>
                <Tappable aria-label={Strings.aboutMe} onPress={showAboutMe}>
                  <Avatar source={faceOf(other, seenBy)} size={FACE} />
                </Tappable>
                <LineNotice isAlone={isAlone} />
              </View>
            )}
          </>
        }
        stage={({ reach }) =>
          !isSeen && (
            <Pair
              scene={sceneOf(call)}
              reach={reach}
              me={faceOf(me, 'profile', 'large')}
              partner={other && faceOf(other, seenBy, 'large')}
              badge={other && seasonalBadge(other)}
              isCalled={!isOutgoing}
              openMore={showAboutMe}
            />
          )
        }
        foot={foot()}
      />
    </SceneContainer>
  );
}

/**
 * Read only when the component renders, after the module has loaded, so it can stand below its
 * use.
 */
const FACE = 64;
const { space } = getTheme();
const styles = StyleSheet.create({
  foot: { gap: space.l },
  seen: { flexDirection: 'row', alignItems: 'center', gap: space.l, marginStart: space.l },
  leave: { marginHorizontal: space.xl },
});
