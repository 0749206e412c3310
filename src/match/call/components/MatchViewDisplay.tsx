/*
 * Lays out a match call by its status: the profile at the head, the two portraits on the stage,
 * and at the foot what the moment calls for. The parent owns the call and its handlers; this view
 * passes them down and adds the sheets about the partner and the topics. Parts that depend on the
 * seconds are drawn through timed, so the page around them need not be. The friendship question
 * comes as Decide at the foot or as FriendPanel sliding up, and restricted terms bring
 * ProfilePreview instead.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text } from 'react-native';
import { Pair } from '@/call/stage/Pair';
import { scenes } from '@/call/stage/scenes';
import { TalkPage } from '@/call/stage/TalkPage';
import { useTalkSheet } from '@/call/useTalkSheet';
import { session } from '@/core/session/state';
import { settings } from '@/core/settings';
import { MatchBtn } from '@/core/tracking/ButtonNames';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import type { Mate } from '@/models/Mate';
import type { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { isIOS } from '@/platform/os';
import { AdBanner } from '@/ui/AdBanner';
import { seasonalBadge } from '@/ui/badges/seasonalBadge';
import { faceOf } from '@/ui/faceOf';
import { SceneContainer } from '@/ui/SceneContainer';
import { textStyles } from '@/ui/textStyles';
import { SlideUp } from '../../components/SlideUp';
import ProfilePreview from '../../history/ProfilePreview';
import type { MatchCall } from '../state/call';
import { MatchStatus } from '../state/MatchStatus';
import { Approve } from './Approve';
import { aboutMe, sharedInterests } from './aboutMe';
import { arrivalOn } from './arrivalOn';
import { isLastMinute } from './Countdown';
import { Decide } from './Decide';
import { FriendPanel } from './FriendPanel';
import { Phone } from './Phone';
import { Profile } from './Profile';
import { SeasonalGift } from './SeasonalGift';
import { sceneOf } from './sceneOf';

interface MatchViewDisplayProps {
  navigator: Navigator;
  call: MatchCall;
  /** Redraws its content every second. */
  timed: (draw: (call: MatchCall) => ReactNode) => ReactNode;
  /**
   * Supplies the shared interests and the mateId of the preview; names and pictures on this page's
   * stage and panel come from partner.
   */
  mate: Mate;
  partner: User;
  hangup: () => void;
  /**
   * Also serves as the dismiss of ProfilePreview, so closing that preview leaves the call.
   */
  leave: () => void;
  yes: () => void;
  no: () => void;
  /** Opens the reports about the partner. */
  complain: () => void;
  buttonClickEvent: (name: string) => void;
}

/**
 * Decide gets another name here because the component Decide is imported under its own.
 */
const { WaitApprove, Talking, Decide: Deciding, DecideResponse, WillPlay } = MatchStatus;
const { DecideFailed, End } = MatchStatus;
const AD_UNIT = isIOS ? settings.AD_UNIT_MATCH_IOS : settings.AD_UNIT_MATCH_ANDROID;

/** The whole view of a match call. */
export function MatchViewDisplay(props: MatchViewDisplayProps) {
  const { navigator, call, timed, mate, partner, buttonClickEvent } = props;
  const { hangup, leave, yes, no, complain } = props;
  const { status, terms } = call;
  const me = useUser();
  // Restricted terms override the member's style: neither FriendPanel nor Decide is drawn then.
  const isV2 = me?.friendConfirmStyle === 'v2' && !terms.isRestricted;
  const interests = sharedInterests(mate.user);
  const openSheet = useTalkSheet(navigator, status === Talking);

  // Reached from the profile and from the partner's picture, so both count as the same button
  // event. The sheet gets complain as well, which lets the member report from there.
  function showAboutMe() {
    buttonClickEvent(MatchBtn.ShowInfo);
    openSheet({
      screen: 'views.AboutPartner',
      passProps: { text: aboutMe(partner), report: complain },
      label: Strings.aboutMe,
    });
  }
  function showTopics() {
    buttonClickEvent(MatchBtn.ShowTopics);
    openSheet({
      screen: 'views.TalkTopics',
      passProps: { buttonClickEvent },
      label: Strings.partyView_topicTitle,
    });
  }

  // The order is fixed: the member first, then the partner. The stage takes them apart by position
  // and FriendPanel draws them in this order. The second may be undefined.
  const faces = [faceOf(me, 'profile', 'large'), pictureOf(partner)] as const;
  const [myFace, theirFace] = faces;
  // WillPlay belongs here so that the question's place is kept until the talk goes on.
  // DecideFailed does not: the foot returns to Phone at once, while FriendPanel stays up for
  // elapsed 0 to 2 and slides away at 3.
  const isDeciding = status === Deciding || status === DecideResponse || status === WillPlay;
  // At the foot, WaitApprove brings Approve, the deciding statuses bring Decide or leave it empty
  // for the sliding pages, End leaves it empty, and the rest bring Phone. The time on the stage is
  // the part that is left: with a limit of 400 and a talkingTime of 100 it is 0.75. A continued
  // talk passes none.
  return (
    <SceneContainer isDark>
      <TalkPage
        head={
          <>
            <AdBanner unitId={AD_UNIT} />
            <Profile mate={mate} partner={partner} status={status} showAboutMe={showAboutMe} />
            {interests.length > 0 && (
              <Text style={[textStyles.small, styles.text]}>
                {Strings.matchView_sameInterests}
                {interests.join(', ')}
              </Text>
            )}
          </>
        }
        stage={(place) => (
          <Pair
            scene={sceneOf(status)}
            reach={place.reach}
            from={terms.isContinued ? scenes.friends : arrivalOn(place)}
            me={myFace}
            partner={theirFace}
            badge={me?.enableMatchRandomNickname ? undefined : seasonalBadge(partner)}
            time={
              terms.isContinued
                ? undefined
                : (draw) =>
                    timed(({ talkingTime }) =>
                      draw(1 - talkingTime / terms.limit, isLastMinute(terms, talkingTime)),
                    )
            }
            openMore={showAboutMe}
          />
        )}
        foot={
          <>
            {status === WaitApprove &&
              timed(({ elapsed }) => <Approve elapsed={elapsed} leave={leave} />)}
            {isDeciding &&
              !isV2 &&
              !terms.isRestricted &&
              timed((now) => <Decide call={now} yes={yes} no={no} />)}
            {status !== WaitApprove && !isDeciding && status !== End && (
              <Phone
                call={call}
                timed={timed}
                hangup={hangup}
                leave={leave}
                complain={complain}
                showTopics={showTopics}
                buttonClickEvent={buttonClickEvent}
              />
            )}
          </>
        }
      />
      <SeasonalGift navigator={navigator} />
      {terms.isRestricted && (
        <SlideUp isUp={status === Deciding}>
          <ProfilePreview
            navigator={navigator}
            userId={partner.id ?? 0}
            mateId={mate.id ?? 0}
            dismiss={leave}
          />
        </SlideUp>
      )}
      {isV2 &&
        timed((now) => (
          <SlideUp isUp={isDeciding || (status === DecideFailed && now.elapsed < 3)}>
            <FriendPanel
              call={now}
              partner={partner}
              faces={faces}
              yes={yes}
              no={no}
              complain={complain}
            />
          </SlideUp>
        ))}
    </SceneContainer>
  );
}

/** Some members meet without pictures. */
function pictureOf(partner: User) {
  // With random nicknames there is no picture at all. With hideMatchAvatar, faceOf is given the id
  // and gender alone, so the partner's own picture cannot reach it.
  if (session.user?.enableMatchRandomNickname) return;
  const { id, gender } = partner;
  return faceOf(session.user?.hideMatchAvatar ? { id, gender } : partner, 'stranger', 'large');
}

const styles = StyleSheet.create({ text: { textAlign: 'center' } });
