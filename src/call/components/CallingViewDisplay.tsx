import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getCallingBannerURL, shouldShowCallingBanner } from '@/core/config/paidChat';
import { session } from '@/core/session/state';
import { getTheme } from '@/core/Theme';
import { CallingViewBtn } from '@/core/tracking/ButtonNames';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import { Button } from '@/ui/Button';
import { Tappable } from '@/ui/Tappable';
import { CallStatus } from '../CallStatus';
import { isProCall } from '../state/call';
import { AboutMe } from './AboutMe';
import { Answer } from './Answer';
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
  const { status, isOutgoing, isOver, talkSeconds, roomCall } = call;
  const insets = useSafeAreaInsets();
  const [stage, setStage] = useState(0);
  const [isAboutMe, setAboutMe] = useState(false);

  const isPro = isProCall(call);
  const isSeen = Boolean(cameras?.otherId) && status === OnCall;
  const isInvited = Boolean(roomCall?.other?.isAngel) && shouldShowCallingBanner(talkSeconds);
  const mayReport = status === OnCall && !call.hasReported;
  const isIncoming = !isOutgoing && status === Initial;

  function pressBanner() {
    buttonClickEvent(CallingViewBtn.PressLineBanner);
    openLineVIP();
  }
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
        {isInvited && !cameras && (
          <Tappable aria-label={Strings.callingView_lineAtHint} onPress={pressBanner}>
            <Image source={{ uri: getCallingBannerURL() }} style={styles.banner} />
          </Tappable>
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
              onPress={() => setAboutMe(true)}
            />
          )}
          <Standing call={call} />
        </View>
        {isIncoming ? (
          <Answer
            accept={props.accept}
            decline={props.decline}
            isCentred={session.user?.hangupButtonVariant === CENTRED}
            hint={isPro && call.terms.leavesTexts ? Strings.ringingHint : undefined}
          />
        ) : status === MatchDecide ? (
          <Decision call={call} decide={props.decide} />
        ) : status === MatchEnd ? (
          <Button tone="quiet" text={Strings.leave} onPress={leave} style={styles.leave} />
        ) : (
          <View style={styles.controls}>
            {isPro && roomCall?.other?.isAngel && (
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
const { space, radius } = getTheme();
const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden' },
  page: { flex: 1, gap: space.l },
  banner: { alignSelf: 'center', width: 320, height: 100, borderRadius: radius.m },
  stage: { flex: 1, justifyContent: 'center', gap: space.l },
  // The video is the picture, and the words keep out of its way.
  seen: { justifyContent: 'flex-end' },
  controls: { gap: space.m },
  leave: { marginHorizontal: space.xl },
});
