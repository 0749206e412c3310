import { Image, StyleSheet, View, type ViewStyle } from 'react-native';
import { getTheme, ww } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { ImageAssets } from '@/ui/images';
import { Tappable } from '@/ui/Tappable';

interface ClosableBannerProps {
  uri: string;
  /** The name for screen readers. */
  label: string;
  press: () => void;
  /** Absent if it can't be closed. */
  dismiss?: () => void;
  /** The height for a width of 1. */
  ratio?: number;
  style?: ViewStyle;
}

/** A banner in the full width, with an action and a close button. */
export const ClosableBanner = ({
  uri,
  label,
  press,
  dismiss,
  ratio = 0.24,
  style,
}: ClosableBannerProps) => (
  <View style={[style, { width: ww, height: ratio * ww }]}>
    <Tappable aria-label={label} onPress={press} style={styles.banner}>
      <Image source={{ uri }} style={styles.picture} />
    </Tappable>
    {dismiss && (
      <Tappable aria-label={Strings.likeTabs_close} onPress={dismiss} style={styles.clear}>
        <Image source={ImageAssets.clear} style={styles.cross} />
      </Tappable>
    )}
  </View>
);

const { touch, space } = getTheme();
const styles = StyleSheet.create({
  banner: StyleSheet.absoluteFill,
  picture: { flex: 1, resizeMode: 'contain' },
  clear: {
    position: 'absolute',
    top: 0,
    end: 0,
    width: touch,
    height: touch,
    alignItems: 'flex-end',
    paddingTop: space.xs,
    paddingEnd: space.s,
  },
  cross: { width: 20, height: 20 },
});
