/*
 * Offers a handful of members near the viewer, each with a row that opens the profile and a
 * separate button that starts a call. The members come from findPeopleNearby, pass through the
 * filter for blocked ones, and are drawn only if somebody is left. The parent supplies the click
 * callback, so calls are reported under the screen that holds this section.
 */
import { StyleSheet, Text, View } from 'react-native';
import { CallPresenter } from '@/call/CallPresenter';
import { getTheme } from '@/core/Theme';
import { StarListBtn } from '@/core/tracking/ButtonNames';
import { useReply } from '@/core/useReply';
import { toWhom } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { Avatar } from '@/ui/Avatar';
import { AgeChip } from '@/ui/Chip';
import { faceOf } from '@/ui/faceOf';
import { IconButton } from '@/ui/IconButton';
import { openProfile } from '@/ui/members/openProfile';
import { useUnblocked } from '@/ui/members/useWithoutBlocked';
import { Row } from '@/ui/Row';
import { Spoken } from '@/ui/Spoken';
import { textStyles } from '@/ui/textStyles';
import { findPeopleNearby } from '../state/pharmacies';

interface PeopleNearbyProps {
  navigator: Navigator;
  buttonClickEvent: (name: string) => void;
}

/** Members nearby to ask. Without an answer the page leaves them out. */
export function PeopleNearby({ navigator, buttonClickEvent }: PeopleNearbyProps) {
  // findPeopleNearby is a module function, so its identity is the same on each render. While there
  // is no value, the default empty list makes the whole section, heading included, return null.
  const { value = [] } = useReply(findPeopleNearby);
  // The filter runs after the choice of at most five has been made, and nobody is fetched to fill
  // a gap: with two of five blocked, three are shown.
  const people = useUnblocked(value);
  if (people.length === 0) return null;

  // Reports the press first, then hands over to the shared call presenter, which gets the
  // navigator along with the member.
  function call(member: User) {
    buttonClickEvent(StarListBtn.Call);
    CallPresenter.sharedInstance().callStar(member, navigator);
  }
  // The call button stands beside the pressable row, not inside it, so that a press on it does not
  // also open the profile. Interests without a title vanish from the joined text instead of
  // leaving a stray comma: "A", none and "B" read "A, B".
  return (
    <View style={styles.people}>
      <Text role="heading" style={[textStyles.title, styles.title]}>
        找附近的人交流情報
      </Text>
      {people.map((member) => (
        <View key={member.id} style={styles.row}>
          <Row
            onPress={() => openProfile(member, navigator, { viewFrom: 'star' })}
            style={styles.member}
          >
            <Avatar source={faceOf(member)} online={member.online} />
            <View style={styles.texts}>
              <View style={styles.line}>
                <Text numberOfLines={1} style={[textStyles.strong, styles.name]}>
                  {member.name}
                </Text>
                {member.online && <Spoken>{Strings.online}</Spoken>}
                <AgeChip user={member} />
              </View>
              <Text numberOfLines={1} style={textStyles.small}>
                {member.interests?.flatMap(({ title }) => title || []).join(', ')}
              </Text>
            </View>
          </Row>
          <IconButton
            icon="icon_call"
            color={linkBlue}
            label={toWhom(Strings.callMe, member.name)}
            onPress={() => call(member)}
          />
        </View>
      ))}
    </View>
  );
}

/**
 * Declared below the component that uses them, which works because the component's body first runs
 * after the module has been evaluated.
 */
const { space, linkBlue } = getTheme();
/**
 * The name may shrink and the line is capped at the full width, so a long name is cut short while
 * the age chip keeps its room.
 */
const styles = StyleSheet.create({
  people: { paddingBottom: space.xl },
  title: { padding: space.l },
  row: { flexDirection: 'row', alignItems: 'center', paddingEnd: space.l },
  member: { flex: 1, minHeight: 76, paddingEnd: space.m },
  texts: { flex: 1, alignItems: 'flex-start' },
  line: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: 6 },
  name: { flexShrink: 1 },
});
