import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { readAsOne } from '@/platform/spoken';

interface PictureFillProps {
  uri?: string;
  /** Blurred: sensitive, or not bought. */
  isVeiled?: boolean;
  /** Stands over a picture that has not been bought. */
  lock?: ReactNode;
}

/** A picture that fills its frame; the frame cuts off the rest. */
export const PictureFill = ({ uri, isVeiled, lock }: PictureFillProps) => (
  <>
    {uri && (
      <Image
        {...readAsOne}
        source={{ uri, cache: 'force-cache' }}
        aria-label={Strings.picture}
        blurRadius={isVeiled ? BLUR : 0}
        style={[styles.picture, isVeiled && styles.veiled]}
      />
    )}
    {lock && <View style={styles.cover}>{lock}</View>}
  </>
);

const BLUR = 10;
const styles = StyleSheet.create({
  picture: { position: 'absolute', width: '100%', height: '100%' },
  // Hides the transparent edge of a blurred picture.
  veiled: { transform: [{ scale: 1.15 }] },
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: getTheme().surface.veil,
  },
});
