/*
 * Offers the given weapons as a group of radio buttons, each with its icon, name and price. It
 * holds no choice itself: a press reports the type to `onSelect`, and the new choice comes back
 * from the parent as `selected`.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { CansLabel } from '@/ui/CansLabel';
import { ImageAssets } from '@/ui/images';
import { Toggle } from '@/ui/Toggle';
import { textStyles } from '@/ui/textStyles';
import type { AttackMode, MonsterAttackMode } from '../state/attackModes';

interface MonsterAttackModeBarProps {
  modes: readonly AttackMode[];
  /**
   * Without it no weapon is marked.
   */
  selected?: AttackMode;
  onSelect: (type: MonsterAttackMode) => void;
}

/** The weapon for the next press. */
export const MonsterAttackModeBar = ({ modes, selected, onSelect }: MonsterAttackModeBarProps) => (
  <View role="radiogroup" style={styles.bar}>
    {modes.map((mode) => {
      const { type, name = '', icon, coin } = mode;
      // Compares the objects themselves, so `selected` has to be one of the entries in `modes`. An
      // equal copy would leave every button unmarked.
      const isSelected = mode === selected;
      const color = isSelected ? 'white' : text.quiet;
      // The type can be the key because `modesOf` yields at most one entry for each type. The
      // label joins name and price, so a weapon called Bomb for 100 cans is read as "Bomb 100".
      return (
        <Toggle
          key={type}
          role="radio"
          label={`${name} ${coin}`}
          checked={isSelected}
          onPress={() => onSelect(type)}
          style={[styles.mode, isSelected && styles.selected]}
        >
          {isSelected && (
            <Image source={ImageAssets.img_monster_selected_light} style={styles.light} />
          )}
          {icon && <Image source={{ uri: icon }} style={styles.icon} />}
          <View style={styles.words}>
            <Text numberOfLines={1} style={[textStyles.caption, styles.name, { color }]}>
              {name}
            </Text>
            <CansLabel cans={coin} size={12} color={color} />
          </View>
        </Toggle>
      );
    })}
  </View>
);

/**
 * The component above uses `text.quiet` from here. That works because it is first rendered after
 * the whole module has run; a use at the top level above this line would throw.
 */
const { space, radius, touch, text, surface } = getTheme();
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', gap: space.s },
  mode: {
    minHeight: touch,
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
    paddingHorizontal: space.s,
    overflow: 'hidden',
    borderWidth: 1.5,
    borderColor: surface.line,
    borderRadius: radius.round,
    backgroundColor: 'rgba(0,0,0,0.4)',
  },
  selected: { borderColor: 'white' },
  light: {
    ...StyleSheet.absoluteFill,
    width: '100%',
    height: '100%',
    resizeMode: 'stretch',
    opacity: 0.7,
  },
  icon: { width: 24, height: 24 },
  words: { flexShrink: 1 },
  name: { fontWeight: '600' },
});
