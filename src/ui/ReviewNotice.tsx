/*
 * Shows a fixed hint beside a warning icon, in a tinted box; it takes no props and keeps no state.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Icon } from './Icon';
import { textStyles } from './textStyles';

/** All pictures are reviewed. */
export const ReviewNotice = () => (
  <View style={styles.notice}>
    <Icon name="icon_report" size={20} color={text.danger} />
    <Text style={[textStyles.small, styles.text]}>{Strings.pornPicHint}</Text>
  </View>
);

/**
 * `text` colours both the icon and the hint. The component can use it from above, because it is
 * drawn only after the module has run.
 */
const { space, radius, text } = getTheme();
const styles = StyleSheet.create({
  notice: {
    flexDirection: 'row',
    gap: space.s,
    padding: space.m,
    borderRadius: radius.m,
    backgroundColor: 'rgba(238,16,96,0.16)',
  },
  text: { flex: 1, color: text.normal },
});
