import { StyleSheet } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { IconButton } from '@/ui/IconButton';
import { GREY } from './ActionButton';

/** Opens the menu of a post or a comment. */
export const MoreButton = ({ onPress }: { onPress: () => void }) => (
  <IconButton
    icon="icon_more"
    size={20}
    color={GREY}
    label={Strings.more}
    onPress={onPress}
    style={styles.button}
  />
);

// Aligns the icon with the end of the text.
const styles = StyleSheet.create({ button: { marginEnd: -getTheme().space.m } });
