/*
 * Centres a title in the free space, with an optional picture, explanation and button. The parts
 * stand below each other, and those that are not given leave no gap. The kind of button depends on
 * the action: one that starts a conversation gets the highlighted `StartButton`, others a quiet
 * `Button`.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Button } from './Button';
import { ImageAssets, type PictureName } from './images';
import { dusk } from './light';
import { StartButton } from './StartButton';
import { centred, textStyles } from './textStyles';

interface EmptyStateProps {
  title: string;
  text?: string;
  /**
   * The glow belongs to the picture, so without a picture neither is drawn.
   */
  picture?: PictureName;
  /** A button that helps. */
  action?: WayOn;
}

interface WayOn {
  text: string;
  onPress: () => void;
  /** Highlights it, for buttons that start a conversation. */
  startsTalk?: boolean;
}

/** Fills the place of an empty list, and explains what belongs there. */
export const EmptyState = ({ title, text, picture, action }: EmptyStateProps) => (
  <View style={styles.state}>
    {picture && (
      <View>
        <View style={styles.light} />
        <Image source={ImageAssets[picture]} resizeMode="contain" style={styles.picture} />
      </View>
    )}
    <Text style={[textStyles.title, styles.text]}>{title}</Text>
    {text && <Text style={[textStyles.small, styles.text]}>{text}</Text>}
    {action && (
      <View style={styles.action}>
        {action.startsTalk ? (
          <StartButton isSmall text={action.text} onPress={action.onPress} />
        ) : (
          <Button tone="quiet" text={action.text} onPress={action.onPress} style={styles.button} />
        )}
      </View>
    )}
  </View>
);

const { space } = getTheme();
/**
 * The light is centred behind the picture: it begins 90 before the picture's edge and is 300 wide,
 * so its middle lies at -90 + 150 = 60, which is half of the picture's 120. Whoever resizes one of
 * them has to adjust the offsets too.
 */
const styles = StyleSheet.create({
  state: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
    padding: space.xxl,
  },
  light: { position: 'absolute', top: -90, start: -90, width: 300, height: 300, ...dusk },
  picture: { width: 120, height: 120 },
  text: { maxWidth: 280, ...centred },
  action: { marginTop: space.s },
  button: { paddingHorizontal: space.xl },
});
