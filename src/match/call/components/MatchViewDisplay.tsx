import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { FriendshipAnimation } from '@/call/stage/FriendshipAnimation';
import { Pair } from '@/call/stage/Pair';
import { scenes } from '@/call/stage/scenes';
import { type Stage, stageIn } from '@/call/stage/stageIn';
import { session } from '@/core/session/state';
import { settings } from '@/core/settings';
import { getTheme, hh } from '@/core/Theme';
import { MatchBtn } from '@/core/tracking/ButtonNames';
import { Strings } from '@/i18n/Strings';
import type { Mate } from '@/models/Mate';
import type { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { isIOS } from '@/platform/os';
import { AdBanner } from '@/ui/AdBanner';
import { seasonalBadge } from '@/ui/badges/seasonalBadge';
import { SceneContainer } from '@/ui/SceneContainer';
import { textStyles } from '@/ui/textStyles';
import { Raised } from '../../components/Raised';
import ProfilePreview from '../../history/ProfilePreview';
import type { MatchCall } from '../state/call';
import { MatchStatus } from '../state/MatchStatus';
import { Approve } from './Approve';
import { sharedInterests } from './aboutMe';
import { arrivalOn } from './arrivalOn';
import { isLastMinute } from './Countdown';
import { Decide } from './Decide';
import { FriendPanel } from './FriendPanel';
import { Phone } from './Phone';
import { Profile } from './Profile';
import { SeasonalGift } from './SeasonalGift';
import { sceneOf } from './sceneOf';
import { type PanelPage, TalkPanel } from './TalkPanel';

export interface MatchViewDisplayProps {
  navigator: Navigator;
  call: MatchCall;
  mate: Mate;
  partner: User;
  hangup: () => void;
  leave: () => void;
  yes: () => void;
  no: () => void;
  /** Opens the reports about the partner. */
  complain: () => void;
  buttonClickEvent: (name: string) => void;
}

const {
  WaitApprove,
  Talking,
  Decide: Deciding,
  DecideResponse,
  WillPlay,
  DecideFailed,
  End,
} = MatchStatus;
const RESULT_MS = 2_500;
const LONGER_RESULT_MS = 2_800;
const AD_UNIT = isIOS ? settings.AD_UNIT_MATCH_IOS : settings.AD_UNIT_MATCH_ANDROID;

/** Everything that is seen of a match call. */
export function MatchViewDisplay(props: MatchViewDisplayProps) {
  const { navigator, call, mate, partner, hangup, leave, yes, no, complain, buttonClickEvent } =
    props;
  const { status, terms, talkingTime, hasReported } = call;
  const insets = useSafeAreaInsets();
  const [stage, setStage] = useState<Stage>();
  const [page, showPage] = useState<PanelPage>();
  const me = session.user;
  const isV2 = me?.friendConfirmStyle === 'v2' && !terms.isRestricted;
  const interests = sharedInterests(mate.user);
  if (page && page !== 'aboutMe' && status !== Talking) showPage(undefined);

  function showAboutMe() {
    buttonClickEvent(MatchBtn.ShowInfo);
    showPage('aboutMe');
  }
  function showTopics() {
    buttonClickEvent(MatchBtn.ShowTopics);
    showPage('topics');
  }

  const isDeciding = status === Deciding || status === DecideResponse || status === WillPlay;
  return (
    <SceneContainer>
      <View
        style={[
          styles.page,
          { paddingTop: insets.top + getTheme().space.l, paddingBottom: insets.bottom + BOTTOM },
        ]}
      >
        <AdBanner unitId={AD_UNIT} />
        <Profile mate={mate} partner={partner} status={status} showAboutMe={showAboutMe} />
        {interests.length > 0 && (
          <Text style={[textStyles.small, styles.text]}>
            {Strings.matchView_sameInterests}
            {interests.join(', ')}
          </Text>
        )}
        <View
          style={styles.stage}
          onLayout={({ nativeEvent }) => setStage(stageIn(nativeEvent.layout))}
        >
          {stage && (
            <Pair
              scene={sceneOf(status)}
              reach={stage.reach}
              from={terms.isContinued ? scenes.friends : arrivalOn(stage)}
              me={me?.getProfilePicture() ?? partner.getDefaultProfilePicture()}
              partner={pictureOf(partner)}
              badge={me?.enableMatchRandomNickname ? undefined : seasonalBadge(partner)}
              timeLeft={terms.isContinued ? undefined : 1 - talkingTime / terms.limit}
              isLate={isLastMinute(terms, talkingTime)}
              more={{ text: Strings.aboutMe, open: showAboutMe }}
            />
          )}
        </View>
        <View style={styles.foot}>
          {status === WaitApprove && <Approve elapsed={call.elapsed} leave={leave} />}
          {isDeciding && !isV2 && !terms.isRestricted && <Decide call={call} yes={yes} no={no} />}
          {status !== WaitApprove && !isDeciding && status !== End && (
            <Phone
              call={call}
              hangup={hangup}
              leave={leave}
              complain={complain}
              showTopics={showTopics}
              buttonClickEvent={buttonClickEvent}
            />
          )}
        </View>
      </View>
      <SeasonalGift navigator={navigator} />
      {terms.isRestricted && (
        <Raised isUp={status === Deciding}>
          <ProfilePreview
            navigator={navigator}
            userId={partner.id ?? 0}
            mateId={mate.id ?? 0}
            dismiss={leave}
          />
        </Raised>
      )}
      {isV2 && (
        <Raised isUp={isDeciding || (status === DecideFailed && call.elapsed < 3)}>
          <FriendPanel call={call} partner={partner} yes={yes} no={no} complain={complain} />
        </Raised>
      )}
      <TalkPanel
        page={page}
        show={showPage}
        partner={partner}
        complain={hasReported ? undefined : complain}
        buttonClickEvent={buttonClickEvent}
      />
      {(status === WillPlay || status === DecideFailed) && (
        <FriendshipAnimation
          key={status}
          isFriendship={status === WillPlay}
          faces={[me?.getProfilePicture(), pictureOf(partner)]}
          stage={isV2 ? undefined : stage}
          ms={isV2 && status === WillPlay ? LONGER_RESULT_MS : RESULT_MS}
        />
      )}
    </SceneContainer>
  );
}

/** Some members get to know each other without pictures. */
function pictureOf(partner: User) {
  if (session.user?.enableMatchRandomNickname) return;
  return session.user?.hideMatchAvatar
    ? partner.getDefaultProfilePicture()
    : partner.getAvatarSource();
}

const { space } = getTheme();
const BOTTOM = hh < 700 ? space.m : space.xl;
const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
  text: { textAlign: 'center' },
  stage: { flex: 1 },
  // High enough for whatever stands there: the two on the stage keep their place.
  foot: { minHeight: 218, justifyContent: 'flex-end' },
});
