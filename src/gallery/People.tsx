/*
 * Draws three made-up members as ranking rows, with a bordered box, a review notice and a floating
 * bubble after them. The members are built once at load, and rank and cans follow from their place
 * in the array. The presses do nothing, so the page is only for looking at.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { User } from '@/models/User';
import { Avatar } from '@/ui/Avatar';
import { BorderedBox } from '@/ui/BorderedBox';
import { LevelBadges } from '@/ui/badges/LevelBadges';
import { CansLabel } from '@/ui/CansLabel';
import { AgeChip, Chip } from '@/ui/Chip';
import { FloatingBubble } from '@/ui/FloatingBubble';
import { faceOf } from '@/ui/faceOf';
import { Icon } from '@/ui/Icon';
import { NamedRow } from '@/ui/NamedRow';
import { ReviewNotice } from '@/ui/ReviewNotice';
import { textStyles } from '@/ui/textStyles';

/**
 * Derives gender and level from the id, so that a few ids give varied rows: 3 gives gender false
 * and level 21, 8 gives true and 56, 11 gives false and 77.
 */
const member = (id: number, name: string, age: number) =>
  Object.assign(new User(), { id, name, age, gender: id % 2 === 0, gLevel: 7 * id });
/**
 * The order is the ranking. One very long name and one in Chinese characters show how a row copes
 * with text that is too wide or in another script.
 */
const people = [
  member(3, 'Mina', 24),
  member(8, 'Theodore Featherstonehaugh of the Northern Isles', 61),
  member(11, '思涵', 33),
];

/** Members in rankings and lists that say more of them, and the bubble that goes on over all pages. */
export default function People() {
  // Places count from 0, so the first row shows rank 1 with 1200 cans, the second 900 and the
  // third 600. The bubble is a child of the screen itself, not of a row, so it isn't bound to any
  // member.
  return (
    <View style={styles.screen}>
      {people.map((one, place) => (
        <NamedRow
          key={one.id}
          lead={<Text style={textStyles.strong}>{place + 1}</Text>}
          face={<Avatar source={faceOf(one)} />}
          name={one.name}
          badges={<LevelBadges member={one} />}
          trailing={<CansLabel cans={1200 - 300 * place} />}
          onPress={() => {}}
        >
          <View style={styles.chips}>
            <AgeChip user={one} />
            <Chip text="Night walks" />
            <Chip text="Jazz" colour="#3DBE8B" />
          </View>
        </NamedRow>
      ))}
      <View style={styles.words}>
        <BorderedBox border={{ color: ['#FFC08F', '#8B57D9'] }} style={styles.box}>
          <Text style={textStyles.body}>Is anybody still awake?</Text>
        </BorderedBox>
        <ReviewNotice />
      </View>
      <FloatingBubble label="Back to the room" onPress={() => {}} style={styles.bubble}>
        <Icon name="icon_audio" />
      </FloatingBubble>
    </View>
  );
}

const { space, radius, solid } = getTheme();
const styles = StyleSheet.create({
  screen: { flex: 1 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: space.xs, paddingTop: space.xs },
  words: { gap: space.l, padding: space.l },
  box: { padding: space.m },
  bubble: {
    width: 70,
    height: 70,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: solid.violet,
  },
});
