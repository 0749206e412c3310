import { Image, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Button } from './Button';
import { ImageAssets, type PictureName } from './images';
import { textStyles } from './textStyles';

export interface EmptyStateProps {
  title: string;
  text?: string;
  picture?: PictureName;
  /** What the member can do about it. */
  action?: { text: string; onPress: () => void };
}

/** Fills the place of a list that has nothing to show, and says what comes here. */
export const EmptyState = ({ title, text, picture, action }: EmptyStateProps) => (
  <View style={styles.state}>
    {picture && <Image source={ImageAssets[picture]} resizeMode="contain" style={styles.picture} />}
    <Text style={[textStyles.title, styles.text]}>{title}</Text>
    {text && <Text style={[textStyles.small, styles.text]}>{text}</Text>}
    {action && (
      <Button tone="quiet" text={action.text} onPress={action.onPress} style={styles.action} />
    )}
  </View>
);

const { space } = getTheme();
const styles = StyleSheet.create({
  state: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
    padding: space.xxl,
  },
  picture: { width: 120, height: 120 },
  text: { maxWidth: 280, textAlign: 'center' },
  action: { marginTop: space.s, paddingHorizontal: space.xl },
});
