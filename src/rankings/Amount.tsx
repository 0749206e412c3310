import type { ReactNode } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { ImageAssets, type PictureName } from '@/ui/images';
import { textStyles } from '@/ui/textStyles';

/** An amount that was earned, given or done, with the sign of its unit. */
export const Amount = ({ sign, children }: { sign: PictureName; children: ReactNode }) => (
  <View style={styles.amount}>
    <Image aria-hidden source={ImageAssets[sign]} style={styles.sign} />
    <Text style={textStyles.small}>{children}</Text>
  </View>
);

const styles = StyleSheet.create({
  amount: { flexDirection: 'row', alignItems: 'center', gap: getTheme().space.xs },
  sign: { width: 16, height: 16 },
});
