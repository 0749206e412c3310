/*
 * Shows former knights as a grid of avatars in the order given, and a press on one opens their
 * profile. The caller decides how many there are; the grid wraps after seven.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { KnightHistory } from '@/models/KnightInfo';
import { oneStop } from '@/platform/focus';
import type { Navigator } from '@/platform/navigator/types';
import { Avatar } from '@/ui/Avatar';
import { faceOf } from '@/ui/faceOf';
import { openProfile } from '@/ui/members/openProfile';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';

interface GuardianKnightHistoriesProps {
  knights: readonly KnightHistory[];
  navigator: Navigator;
}

/** Former knights who served a whole term, seven to a row. */
export function GuardianKnightHistories({ knights, navigator }: GuardianKnightHistoriesProps) {
  // Without former knights the heading goes too, and the page leaves no gap for this part.
  if (knights.length === 0) return null;
  return (
    <View style={styles.part}>
      <Text role="heading" style={textStyles.title}>
        {Strings.guardian_knight_histories}
      </Text>
      <View {...oneStop} style={styles.rows}>
        {knights.map((knight, place) => (
          <Tappable
            // biome-ignore lint/suspicious/noArrayIndexKey: the same knight may stand there twice
            key={place}
            aria-label={knight.name}
            onPress={() => openProfile(knight, navigator, { viewFrom: 'live' })}
            style={styles.knight}
          >
            <Avatar source={faceOf(knight)} size={40} />
          </Tappable>
        ))}
      </View>
    </View>
  );
}

const { space, touch } = getTheme();
/**
 * Each place is 100 / 7, about 14.29 percent, of the row, so an eighth knight starts a second one.
 * The width follows the panel, while the height stays large enough to touch.
 */
const styles = StyleSheet.create({
  part: { gap: space.s },
  rows: { flexDirection: 'row', flexWrap: 'wrap' },
  knight: {
    width: `${100 / 7}%`,
    minHeight: touch,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
