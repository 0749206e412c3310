/*
 * Draws a dashed tile with a plus icon and hands each press to the caller, which decides how a
 * picture is picked. The caller's style comes last in the array, so it can override size, margins
 * and corner radius.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Icon } from '@/ui/Icon';
import { Tappable } from '@/ui/Tappable';

interface AddTileProps {
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

/** Adds a picture. */
export const AddTile = ({ onPress, style }: AddTileProps) => (
  <Tappable aria-label={Strings.pickProfilePicture} onPress={onPress} style={[styles.tile, style]}>
    <Icon name="icon_add" size={32} color={text.quiet} />
  </Tappable>
);

/**
 * Declared below the component but read only when it renders, after the module has finished
 * loading.
 */
const { surface, radius, text } = getTheme();
const styles = StyleSheet.create({
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderStyle: 'dashed',
    borderColor: text.faint,
    borderRadius: radius.m,
    backgroundColor: surface.fill,
  },
});
