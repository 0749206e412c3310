/*
 * Shows the privileges that `privilegesReached` gives for a level as a centred, wrapping grid of
 * icons with names. Exactly four are laid out as two rows of two instead of a row with one left
 * over.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { privilegesReached } from '../../badges/vipPrivileges';
import { pictureNamed } from '../../images';
import { textStyles } from '../../textStyles';

/** The privileges of a VIP level in live rooms. */
export function LevelPrivileges({ level }: { level: number }) {
  const brought = privilegesReached(level);
  // Two wide cells take 2 × 104 = 208 of the 216 points that `square` allows. A third would need
  // 312, so it wraps.
  const isSquare = brought.length === 4;
  return (
    <View style={[styles.grid, isSquare && styles.square]}>
      {brought.map(({ key, name, icon }) => (
        <View key={key} style={[styles.privilege, isSquare && styles.wide]}>
          <Image source={pictureNamed(`${icon}h`)} resizeMode="contain" style={styles.icon} />
          <Text style={[textStyles.caption, styles.name]}>{name}</Text>
        </View>
      ))}
    </View>
  );
}

const { space } = getTheme();
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: space.s },
  square: { maxWidth: 216 },
  privilege: { width: 80, alignItems: 'center', gap: space.xs },
  // Limits long names to two lines.
  wide: { width: 104 },
  icon: { width: 48, height: 48 },
  name: { textAlign: 'center' },
});
