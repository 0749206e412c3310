/*
 * Shows the gift total of a post as an icon and a text, grouped by `accessible` into one element
 * for screen readers. A total of 0 draws nothing, like a missing one; the ternary keeps a bare 0
 * from being rendered outside a `Text`, which React Native does not allow.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Icon } from '@/ui/Icon';
import { Spoken } from '@/ui/Spoken';
import { textStyles } from '@/ui/textStyles';
import { catnipText } from '../state/counts';
import { GREY } from './ActionButton';

/** The worth of the gifts under a post. */
export const Catnip = ({ value }: { value?: number }) =>
  value ? (
    <View accessible style={styles.catnip}>
      <Icon name="icon_mint" size={20} color={GREY} />
      <Spoken>{Strings.forumDetailView_catnip}</Spoken>
      <Text style={[textStyles.small, styles.value]}>{catnipText(value)}</Text>
    </View>
  ) : null;

const styles = StyleSheet.create({
  catnip: { flexDirection: 'row', alignItems: 'center', gap: getTheme().space.s },
  value: { color: GREY },
});
