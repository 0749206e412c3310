/*
 * A switch for the knight's decorations in the room. It keeps no state of its own: it draws
 * isSkinActive from the room's knight and asks the room to set the opposite, so its look changes
 * when that state does.
 */
import { Image, StyleSheet, Text } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { ImageAssets } from '@/ui/images';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { useRoom } from '../../room/useRoom';

/** Lets the knight switch their decorations on or off. */
export function EquipmentToggle() {
  const { knight, handleShowAppHint } = useRoom();
  const isWorn = knight.usePart((guard) => guard.isSkinActive);
  // The flag and the hint use the same isWorn from the last render, so they agree: when worn, it
  // sends false and shows the text for removed equipment.
  function toggle() {
    knight.setKnightSkinFlag(!isWorn);
    handleShowAppHint({
      text: isWorn
        ? Strings.guardian_knight_equipment_removed
        : Strings.guardian_knight_equipment_equipped,
    });
  }
  return (
    <Tappable
      role="switch"
      aria-checked={isWorn}
      aria-label={Strings.guardian_knight_equipment_action_title}
      onPress={toggle}
      style={[styles.toggle, isWorn && styles.worn]}
    >
      <Image
        source={ImageAssets.icon_fill_clothes}
        style={[styles.clothes, { tintColor: isWorn ? olNight : 'white' }]}
      />
      <Text style={[textStyles.small, { color: isWorn ? olNight : 'white' }]}>
        {Strings.guardian_knight_equipment_action_title}
      </Text>
    </Tappable>
  );
}

/**
 * These constants stand below the component that uses them, which works because it reads them when
 * it renders, after the module has run.
 */
const { olNight, space, radius, surface, touch } = getTheme();
const GOLD = '#FFE190';
const styles = StyleSheet.create({
  toggle: {
    minHeight: touch,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingHorizontal: space.l,
    borderWidth: 1,
    borderColor: surface.line,
    borderRadius: radius.round,
  },
  worn: { borderColor: GOLD, backgroundColor: GOLD },
  clothes: { width: 20, height: 20 },
});
