/*
 * Draws a round, pressable place that shows the picture at path, or a plus sign while path is
 * absent or empty.
 */
import { Image, StyleSheet } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Icon } from '@/ui/Icon';
import { Tappable } from '@/ui/Tappable';

interface PictureTargetProps {
  /** The picture that was uploaded. */
  path?: string;
  /**
   * Called in both states, so the same handler serves for adding a picture and for replacing one.
   */
  onPress: () => void;
}

/** A newcomer's picture, or the empty place for it. A press changes it. */
export const PictureTarget = ({ path, onPress }: PictureTargetProps) => (
  <Tappable
    aria-label={Strings.imagePicker_optionsTitle}
    onPress={onPress}
    style={[styles.target, !path && styles.empty]}
  >
    {path ? (
      <Image source={{ uri: path }} style={styles.picture} />
    ) : (
      <Icon name="icon_add" size={40} color={text.normal} />
    )}
  </Tappable>
);

const { surface, radius, text } = getTheme();
/**
 * The size is the same with and without a picture, so nothing around it moves when one arrives.
 * The picture is rounded itself because the target does not clip its content; the dashed border
 * belongs to the empty state.
 */
const styles = StyleSheet.create({
  target: {
    width: 160,
    height: 160,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: surface.fill,
  },
  empty: { borderWidth: 2, borderStyle: 'dashed', borderColor: text.faint },
  picture: { width: '100%', height: '100%', borderRadius: radius.round },
});
