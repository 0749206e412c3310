import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { shouldShowCallingBanner } from '@/core/config/paidChat';
import { session } from '@/core/session/state';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import { Avatar } from '@/ui/Avatar';
import { Button } from '@/ui/Button';
import { Tappable } from '@/ui/Tappable';
import { RoundButton } from '../RoundButton';
import { CallStatus } from '../state/CallStatus';
import { hasHost, isProCall } from '../state/call';
import { AboutMe } from './AboutMe';
import { Answer } from './Answer';
import { Banner } from './Banner';
import { Caller, colourOf } from './Caller';
import { Controls, type ControlsProps } from './Controls';
import { Decision } from './Decision';
import { Ground } from './Ground';
import { Hint } from './Hint';
import { Standing } from './Standing';
import { Videos } from './Videos';

interface CallingViewDisplayProps extends ControlsProps {
  other?: User;
  accept: () => void;
  decline: () => void;
  decide: (isYes: boolean) => void;
  openLineVIP: () => void;
}

const { Initial, OnCall, MatchDecide, MatchEnd } = CallStatus;
/** Buttons that stand in the middle of their halves. */
const CENTRED = 1;

/** Everything that is seen of a call. */
export function CallingViewDisplay(props: CallingViewDisplayProps) {
  const { call, other, cameras, openLineVIP, buttonClickEvent, report, leave } = props;
  const { status, isOutgoing, isOver, talkSeconds } = call;
  const insets = useSafeAreaInsets();
  const [stage, setStage] = useState(0);
  const [isAboutMe, setAboutMe] = useState(false);

  const isPro = isProCall(call);
  const isSeen = Boolean(cameras?.otherId) && status === OnCall;
  const isInvited = hasHost(call) && shouldShowCallingBanner(talkSeconds);
  const mayReport = status === OnCall && !call.hasReported;
  const isIncoming = !isOutgoing && status === Initial;

  const showAboutMe = () => setAboutMe(true);
  return (
    <View style={styles.screen}>
      <Ground colour={colourOf(other)} />
      {isSeen && cameras && <Videos cameras={cameras} />}
      <View
        style={[
          styles.page,
          { paddingTop: insets.top + space.xl, paddingBottom: insets.bottom + space.xl },
        ]}
      >
        {!cameras && (
          <Banner
            openLineVIP={isInvited ? openLineVIP : undefined}
            mayShowAd={status === OnCall && !(isPro && hasHost(call))}
            buttonClickEvent={buttonClickEvent}
          />
        )}
        <View
          style={[styles.stage, isSeen && styles.seen]}
          onLayout={({ nativeEvent }) => setStage(nativeEvent.layout.height)}
        >
          {other && stage > 0 && !isSeen && (
            <Caller
              user={other}
              size={Math.min(LARGEST, Math.max(SMALLEST, stage * 0.36))}
              isRinging={status === Initial && !isOver}
              isPro={isPro}
              onPress={showAboutMe}
            />
          )}
          {other && isSeen && (
            <Tappable aria-label={Strings.aboutMe} onPress={showAboutMe} style={styles.face}>
              <Avatar source={other.getAvatarSource()} size={FACE} />
            </Tappable>
          )}
          <Standing call={call} />
        </View>
        {isIncoming ? (
          <Answer
            accept={props.accept}
            decline={props.decline}
            isCentred={session.user?.hangupButtonVariant === CENTRED}
            hint={isPro && !cameras && call.terms.leavesTexts ? Strings.ringingHint : undefined}
          >
            {cameras && <RoundButton icon="icon_video" label={cameras.label} />}
          </Answer>
        ) : status === MatchDecide ? (
          <Decision call={call} decide={props.decide} />
        ) : status === MatchEnd ? (
          <Button tone="quiet" text={Strings.leave} onPress={leave} style={styles.leave} />
        ) : (
          <View style={styles.controls}>
            {isPro && hasHost(call) && (
              <Hint
                openLineVIP={isInvited ? openLineVIP : undefined}
                buttonClickEvent={buttonClickEvent}
              />
            )}
            <Controls {...props} />
          </View>
        )}
      </View>
      {other && (
        <AboutMe
          user={other}
          isOpen={isAboutMe}
          close={() => setAboutMe(false)}
          report={mayReport ? report : undefined}
        />
      )}
    </View>
  );
}

const LARGEST = 176;
const SMALLEST = 96;
const FACE = 64;
const { space } = getTheme();
const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden' },
  page: { flex: 1, gap: space.l },
  stage: { flex: 1, justifyContent: 'center', gap: space.l },
  // The video is the picture, and the words keep out of its way.
  seen: { justifyContent: 'flex-end' },
  face: { position: 'absolute', top: 0, start: space.l },
  controls: { gap: space.m },
  leave: { marginHorizontal: space.xl },
});
