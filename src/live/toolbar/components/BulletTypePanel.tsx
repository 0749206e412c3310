/*
 * Draws the member's kinds of flying comment as a strip of radio buttons. The chosen kind is kept
 * in the room's input as a place in the user's bulletsInfo. A tap on a kind the member may not use
 * leaves the choice alone and calls showLevels instead.
 */
import { ScrollView, StyleSheet, Text } from 'react-native';
import { getTheme } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import { Toggle } from '@/ui/Toggle';
import { textStyles } from '@/ui/textStyles';
import { useRoom } from '../../room/useRoom';
import { mayUse } from '../state/bullets';

/** The names of the kinds; others are not offered. */
const bulletCommentTypeName = (): Partial<Record<string, string>> => ({
  normal: Strings.livecomment_bulletCommentsNormal,
  advanced: Strings.livecomment_bulletCommentsAdvanced,
  vip: Strings.livecomment_bulletCommentsVip,
});

/** Chooses the kind of flying comment. */
export function BulletTypePanel() {
  const { input } = useRoom();
  const me = useUser();
  const selected = input.usePart(({ selectedBullet }) => selectedBullet);
  // Built during the render, so the names come from the strings loaded by then and not from those
  // at module load.
  const names = bulletCommentTypeName();
  return (
    <ScrollView
      horizontal
      role="radiogroup"
      keyboardShouldPersistTaps="handled"
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.row}
    >
      {me?.bulletsInfo?.map((bullet, place) => {
        // A missing or unknown type finds no name, and the entry is left out.
        const name = names[bullet.bullet_type ?? ''];
        // Places count in the whole list, including kinds that aren't drawn. If the kind at place
        // 1 has no name, the next one is still stored as 2, so the number keeps pointing to the
        // right entry of bulletsInfo.
        const isChosen = place === selected;
        return (
          name && (
            <Toggle
              key={name}
              role="radio"
              label={name}
              checked={isChosen}
              onPress={() =>
                mayUse(bullet, me) ? input.change({ selectedBullet: place }) : input.showLevels()
              }
              style={styles.place}
            >
              <Text style={[textStyles.small, styles.pill, isChosen && styles.chosen]}>{name}</Text>
            </Toggle>
          )
        );
      })}
    </ScrollView>
  );
}

const { space, radius, surface, solid, touch } = getTheme();
const styles = StyleSheet.create({
  strip: { flexGrow: 0 },
  row: { gap: space.s, paddingHorizontal: space.m },
  place: { height: touch, justifyContent: 'center' },
  pill: {
    overflow: 'hidden',
    paddingHorizontal: space.m,
    paddingVertical: space.xs,
    borderRadius: radius.round,
    backgroundColor: surface.fill,
    color: 'white',
  },
  chosen: { backgroundColor: solid.blue, fontWeight: '600' },
});
