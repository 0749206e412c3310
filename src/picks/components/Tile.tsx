/*
 * Provides the tappable tile of the match record and the round sign that fills it when there is no
 * face. The tile places whatever picture it is given over a name of one line, and adds the count
 * badge and a spoken online state. It draws no online dot: that is left to the picture, so a
 * caller passes the state to both.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { cappedCount } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import { Icon } from '@/ui/Icon';
import type { GlyphName } from '@/ui/IconSelection';
import { Spoken } from '@/ui/Spoken';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';

/**
 * Side of the round picture. Callers give it to their Avatar, Sign takes it itself, and the tile's
 * least width builds on it.
 */
export const FACE = 64;

/**
 * A count left out becomes 0 and shows no badge. Comparing it with 0 yields false, whereas a bare
 * 0 outside a Text would fail in React Native.
 */
interface TileProps {
  name: string;
  /**
   * Makes the name bold and pink; Sign has its own flag of this name, which adds a ring.
   */
  isMain?: boolean;
  /** Whose picture has a dot. */
  isOnline?: boolean;
  /** A number in the corner of the picture. */
  count?: number;
  onPress: () => void;
  children: ReactNode;
}

/** A round picture over a name. */
export const Tile = ({ name, isMain, isOnline, count = 0, onPress, children }: TileProps) => (
  <Tappable onPress={onPress} style={styles.tile}>
    <View>
      {children}
      {count > 0 && <Text style={[textStyles.caption, styles.count]}>{cappedCount(count)}</Text>}
    </View>
    <Text numberOfLines={1} style={[textStyles.caption, styles.name, isMain && styles.main]}>
      {name}
    </Text>
    {isOnline && <Spoken>{Strings.online}</Spoken>}
  </Tappable>
);

/** Stands in the place of a picture. */
export const Sign = ({ icon, isMain }: { icon?: GlyphName; isMain?: boolean }) => (
  <View style={[styles.sign, isMain && styles.ring]}>{icon && <Icon name={icon} size={28} />}</View>
);

const { space, radius, solid, surface, olPink } = getTheme();
const styles = StyleSheet.create({
  tile: { minWidth: FACE + space.m, maxWidth: 112, alignItems: 'center', gap: space.xs },
  name: { color: 'white' },
  main: { fontWeight: '700', color: olPink },
  count: {
    position: 'absolute',
    top: 0,
    end: 0,
    minWidth: 20,
    overflow: 'hidden',
    paddingHorizontal: space.xs,
    borderRadius: radius.round,
    textAlign: 'center',
    fontWeight: '700',
    lineHeight: 20,
    color: 'white',
    backgroundColor: solid.red,
  },
  sign: {
    width: FACE,
    height: FACE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: surface.fill,
  },
  ring: { borderWidth: 2, borderColor: olPink },
});
