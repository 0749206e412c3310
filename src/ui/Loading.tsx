/*
 * Puts a spinner and a caption in a small veiled box. `Status` outside receives the same words as
 * the caption and sets the position, while `Entering` inside brings in the box with the shared
 * `late` entrance.
 */
import { StyleSheet, Text } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Status } from '@/platform/spoken';
import { Entering, late } from './dialogs/Entrance';
import { Spinner } from './Spinner';
import { textStyles } from './textStyles';

/** Shown while a connection is made, at the foot of its area. */
export const Loading = () => (
  <Status words={Strings.connecting} style={styles.layer}>
    <Entering entrance={late} style={styles.box}>
      <Spinner size={16} />
      <Text style={[textStyles.caption, styles.text]}>{Strings.connecting}</Text>
    </Entering>
  </Status>
);

const { surface, space, radius } = getTheme();
/**
 * The layer spans the full width only to centre the box. Without `pointerEvents: 'none'` it would
 * catch presses meant for what lies beneath it.
 */
const styles = StyleSheet.create({
  layer: {
    position: 'absolute',
    start: 0,
    end: 0,
    bottom: 20,
    alignItems: 'center',
    pointerEvents: 'none',
  },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingHorizontal: space.m,
    paddingVertical: space.s,
    borderRadius: radius.l,
    backgroundColor: surface.veil,
  },
  text: { color: 'white' },
});
