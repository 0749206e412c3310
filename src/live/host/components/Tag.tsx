/*
 * Draws one fact as a pill with an icon and a single line of text, taking the short form when
 * there is one and the full value otherwise. The pressable area around it keeps the theme's touch
 * size, even where the pill is lower. Only a fact without a short form may shrink.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Icon } from '@/ui/Icon';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import type { Fact } from '../state/useFacts';
import { SHADE } from './shade';

/** A short fact about the room, which opens more. Long ones shrink first. */
export const Tag = ({ icon, color = 'white', name, value, short, open }: Fact) => (
  <Tappable
    aria-label={`${name} ${value}`}
    onPress={open}
    style={[styles.place, !short && styles.long]}
  >
    <View style={styles.tag}>
      <Icon name={icon} size={12} color={color} />
      <Text numberOfLines={1} style={[textStyles.caption, styles.words]}>
        {short ?? value}
      </Text>
    </View>
  </Tappable>
);

/**
 * Stands below the component, which reads the styles only when it renders, after the module has
 * run.
 */
const { space, radius, text, touch } = getTheme();
const styles = StyleSheet.create({
  place: { height: touch, minWidth: touch, justifyContent: 'center' },
  long: { flexShrink: 1 },
  tag: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.xs,
    paddingHorizontal: space.s,
    paddingVertical: 4,
    borderRadius: radius.round,
    backgroundColor: SHADE,
  },
  words: { flexShrink: 1, color: text.normal },
});
