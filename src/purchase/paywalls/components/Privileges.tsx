/*
 * Draws the benefit lines in a card and hands Benefits a callback that makes the mark for a given
 * place: a picture for newcomers, a check on a white disc for everybody else.
 */
import { Image, StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Card } from '@/ui/Card';
import { Icon } from '@/ui/Icon';
import { ImageAssets } from '@/ui/images';
import { Benefits } from './Benefits';

const { icon_fill_match, icon_flash, icon_fill_wave, icon_fill_filter } = ImageAssets;
/**
 * The order matters, because a picture is picked by the place of its line: place 0 gets
 * icon_fill_match and place 3 icon_fill_filter. From place 4 on the lookup gives undefined, and
 * icon_fill_match is used again.
 */
const pictures = [icon_fill_match, icon_flash, icon_fill_wave, icon_fill_filter];

interface PrivilegesProps {
  lines: readonly string[];
  /** Newcomers see a picture for each line. */
  isNewbie: boolean;
}

/** The benefits of the offered membership. */
export const Privileges = ({ lines, isNewbie }: PrivilegesProps) => (
  <Card>
    <Benefits
      lines={lines}
      mark={(place) =>
        isNewbie ? (
          <Image source={pictures[place] ?? icon_fill_match} style={styles.picture} />
        ) : (
          <View style={styles.disc}>
            <Icon name="icon_check" size={16} color="#1D0B38" />
          </View>
        )
      }
    />
  </Card>
);

const styles = StyleSheet.create({
  picture: { width: 24, height: 24 },
  disc: {
    width: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: getTheme().radius.round,
    backgroundColor: 'white',
  },
});
