/*
 * Shows a streamer's level and the way to the next one, drawn from the session's record and not
 * straight from the reply. `fetchStreamerLevel` writes the answer into the session, and the view
 * reads it back through `useUser`; the reply adds the state of the request for `Loaded`. `Level`
 * then chooses its parts by level and by whether the streamer is contracted.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { ApiClient } from '@/api/ApiClient';
import { updateStreamerLevel } from '@/core/session/member';
import { getTheme } from '@/core/Theme';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { useReply } from '@/core/useReply';
import { useUser } from '@/core/useUser';
import { commafy } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import type { StreamerLevelInfo } from '@/models/StreamerLevelInfo';
import { Avatar } from '@/ui/Avatar';
import { LevelBadgeImage } from '@/ui/badges/LevelBadgeImage';
import { maxContractedStreamerLevel } from '@/ui/badges/streamerLevels';
import { faceOf } from '@/ui/faceOf';
import { Loaded } from '@/ui/Loaded';
import { SceneContainer } from '@/ui/SceneContainer';
import { textStyles } from '@/ui/textStyles';
import { Section, Way } from '../components/Section';
import { StreamerConditions } from '../components/StreamerConditions';
import { StreamerProgress } from '../StreamerProgress';

/**
 * The session is updated only after the request has succeeded, so a failure leaves the earlier
 * record untouched.
 */
async function fetchStreamerLevel() {
  const info = await ApiClient.sharedInstance().fetchStreamerLevel();
  updateStreamerLevel(info);
  return info;
}

/** The member's level as a streamer, and the way to the next one. */
export default function StreamerLevelView() {
  useScreenTracking('StreamerLevelView');
  const reply = useReply(fetchStreamerLevel);
  // The session's record is there at once, and stays when the service can't be reached.
  const info = useUser()?.streamerLevelInfo;
  // `value` comes after the spread so that it replaces the reply's own; in the other order the
  // session's record would be overwritten.
  return (
    <SceneContainer>
      <Loaded reply={{ ...reply, value: info }}>{(known) => <Level info={known} />}</Loaded>
    </SceneContainer>
  );
}

function Level({ info }: { info: StreamerLevelInfo }) {
  const me = useUser();
  // Missing numbers count as 0: such a streamer gets no badge, and the line for contracted
  // streamers tells of 0 likes.
  const { isContracted, streamerLevel = 0, streamerLikes = 0 } = info;
  // Contracted streamers see their total of likes and a section of explanations. Others see the
  // list of conditions instead, and a closing note under the ways to level up. The first sentence
  // below the progress depends on the level alone and goes away at `maxContractedStreamerLevel`.
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <View style={styles.face}>
        <Avatar source={faceOf(me, 'profile', 'large')} size={88} ring="white" />
        {streamerLevel > 0 && (
          <View style={styles.badge}>
            <LevelBadgeImage
              streamerLevel={streamerLevel}
              isContracted={isContracted}
              size="large"
            />
          </View>
        )}
      </View>
      <StreamerProgress info={info} />
      {streamerLevel < maxContractedStreamerLevel && (
        <Text style={[textStyles.strong, styles.centred]}>{Strings.streamerLevelViewDesc1}</Text>
      )}
      {isContracted ? (
        <Text style={[textStyles.body, styles.centred]}>
          {`${Strings.streamerLevelViewDesc2} : ${commafy(streamerLikes)}`}
        </Text>
      ) : (
        <StreamerConditions info={info} />
      )}
      {isContracted && (
        <Section title={Strings.streamerLevelDesciptions}>
          <Text style={textStyles.body}>{Strings.streamerLevelDesciptions1}</Text>
          <Text style={textStyles.body}>{Strings.streamerLevelDesciptions2}</Text>
        </Section>
      )}
      <Section title={Strings.glevelViewTitle}>
        <Way text={Strings.levelUpDescription1} />
        <Way text={Strings.levelUpDescription2} />
        {!isContracted && <Text style={textStyles.small}>{Strings.streamerLevelMaxSix}</Text>}
      </Section>
    </ScrollView>
  );
}

const { space } = getTheme();
/**
 * `alignSelf` shrinks `face` to the width of the avatar. The badge is positioned against that box,
 * so it sits at the avatar's lower corner and juts out by 2; without it the badge would move to
 * the edge of the page.
 */
const styles = StyleSheet.create({
  page: { gap: space.xl, padding: space.l, paddingBottom: space.xxl },
  face: { alignSelf: 'center' },
  badge: { position: 'absolute', end: -2, bottom: -2 },
  centred: { textAlign: 'center' },
});
