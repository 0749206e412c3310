/*
 * Holds the two parts that `Sheet` puts into its head: a bar at the top, hidden from screen
 * readers, and the button that closes the sheet.
 */
import { StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { IconButton } from '../IconButton';

/** Shows that a sheet can be pulled. */
export const Grabber = () => <View aria-hidden style={styles.grabber} />;

interface CloseSheetProps {
  /** The name for screen readers. */
  label?: string;
  onPress: () => void;
}

/**
 * The default also applies when `Sheet` passes on a `closeLabel` that is undefined.
 */
export const CloseSheet = ({ label = Strings.likeTabs_close, onPress }: CloseSheetProps) => (
  <IconButton icon="icon_close" size={20} color={text.normal} label={label} onPress={onPress} />
);

const { radius, space, text } = getTheme();
const styles = StyleSheet.create({
  grabber: {
    position: 'absolute',
    alignSelf: 'center',
    top: space.s,
    width: 40,
    height: 4,
    borderRadius: radius.round,
    backgroundColor: text.faint,
  },
});
