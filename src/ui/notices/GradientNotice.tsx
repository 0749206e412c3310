/*
 * Draws a strip that can be pressed, with a gradient from violet to blue, a picture and up to two
 * texts. The title and the subtitle go two ways: to the surrounding `Status` as its words, and
 * onto the strip. It keeps no state and closes nothing; what a press does is up to the caller.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { Image, type ImageSourcePropType, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Pressable } from '@/platform/pressable';
import { Status } from '@/platform/spoken';
import { textStyles } from '../textStyles';

interface GradientNoticeProps {
  picture: ImageSourcePropType;
  /**
   * Its `Text` is drawn even when this is missing; only that of the subtitle is left out.
   */
  title?: string;
  subtitle?: string;
  onPress?: () => void;
}

/** A notice about the member's own activity. */
export const GradientNotice = ({ picture, title, subtitle, onPress }: GradientNoticeProps) => (
  <Status words={[title, subtitle]}>
    <Pressable role="button" onPress={onPress}>
      <LinearGradient
        colors={[solid.violet, solid.blue]}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 0 }}
        style={styles.strip}
      >
        <Image source={picture} resizeMode="contain" style={styles.picture} />
        <View style={styles.texts}>
          <Text numberOfLines={2} style={textStyles.strong}>
            {title}
          </Text>
          {subtitle && (
            <Text numberOfLines={2} style={[textStyles.small, styles.subtitle]}>
              {subtitle}
            </Text>
          )}
        </View>
      </LinearGradient>
    </Pressable>
  </Status>
);

/**
 * The component reads these only when it renders, after the module has run to its end, so they may
 * stand below it.
 */
const { solid, space, radius, text } = getTheme();
const styles = StyleSheet.create({
  strip: {
    minHeight: 72,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    marginHorizontal: space.s,
    paddingHorizontal: space.l,
    paddingVertical: space.m,
    borderRadius: radius.l,
  },
  picture: { width: 36, height: 36 },
  texts: { flex: 1 },
  subtitle: { color: text.strong },
});
