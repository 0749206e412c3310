/*
 * Draws a sample chat bubble from one look, whose parts go separate ways: the border to the box
 * around it, the background to the bubble's own colour, the avatar frame to OwnFace and the badges
 * to the row with the name. It keeps no state and changes nothing, so the caller decides whether
 * the look is a saved one or still on trial.
 */
import { StyleSheet, Text, View } from 'react-native';
import { underWhite } from '@/core/contrast';
import type { WornDecorations } from '@/core/decorations/wornDecorations';
import { getTheme } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import { BorderedBox } from '@/ui/BorderedBox';
import { textStyles } from '@/ui/textStyles';
import { OwnFace } from './OwnFace';
import { WornBadges } from './WornBadges';

/** Something that the member says in a live room, in all that they wear there. */
export function OwnMessage({ look }: { look: WornDecorations }) {
  // The words below are white on any background, so its colour goes through underWhite first;
  // without a background no colour is set here.
  const { background, border, user_badges, panel_avatar_border } = look;
  return (
    <BorderedBox
      border={border}
      style={[styles.bubble, background && { backgroundColor: underWhite(background) }]}
    >
      <OwnFace size={40} frame={panel_avatar_border} />
      <View style={styles.words}>
        <View style={styles.sender}>
          <Text numberOfLines={1} style={[textStyles.strong, styles.name]}>
            {useUser()?.name}
          </Text>
          <WornBadges urls={user_badges} />
        </View>
        <Text style={[textStyles.body, styles.text]}>{Strings.decorationSample}</Text>
      </View>
    </BorderedBox>
  );
}

const { space } = getTheme();
const styles = StyleSheet.create({
  bubble: {
    minWidth: 240,
    maxWidth: 320,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingVertical: space.s,
    paddingStart: space.s,
    paddingEnd: space.l,
  },
  words: { flexShrink: 1 },
  sender: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  name: { flexShrink: 1 },
  text: { alignSelf: 'flex-start', color: 'white' },
});
