/*
 * Lays out one row of the honours: a sign in front, the texts in the middle, and pictures followed
 * by an arrow at the end. HonourRow takes icon and children for itself and passes the remaining
 * props straight to ListRow. HonourFace is the small round-up of one person or group that callers
 * put among the children.
 */
import type { ReactNode } from 'react';
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Avatar } from '@/ui/Avatar';
import { Icon } from '@/ui/Icon';
import { ImageAssets, type PictureName } from '@/ui/images';
import { ListRow } from '@/ui/ListRow';

interface HonourRowProps {
  /**
   * A key of ImageAssets, not a source: the row looks the picture up itself.
   */
  icon: PictureName;
  title: string;
  /**
   * Callers leave it out when the pictures already tell enough.
   */
  detail?: string;
  onPress?: () => void;
  /** Its pictures. */
  children?: ReactNode;
}

/** An honour of a member, with the way to its list. */
export const HonourRow = ({ icon, children, ...row }: HonourRowProps) => (
  <ListRow
    {...row}
    leading={<Image source={ImageAssets[icon]} style={styles.sign} />}
    trailing={
      <View style={styles.pictures}>
        {children}
        <Icon name="icon_next" size={18} color={text.quiet} />
      </View>
    }
  />
);

export const HonourFace = ({ source }: { source: ImageSourcePropType }) => (
  <Avatar size={28} source={source} />
);

const { space, text } = getTheme();
const styles = StyleSheet.create({
  sign: { width: 24, height: 24 },
  pictures: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
});
