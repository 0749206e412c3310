/*
 * Lays out a pressable pill with a picture beside one or two lines of words. Title and text are
 * joined into a single label on the button, so a screen reader gets both at once. The words may
 * shrink, which cuts long ones off within the pill's greatest width.
 */
import { Image, type ImageSourcePropType, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Tappable } from './Tappable';
import { textStyles } from './textStyles';

export interface TeaserProps {
  picture: ImageSourcePropType;
  title: string;
  /**
   * Without it the title may fill two lines; with it both get one line, so there are never more
   * than two.
   */
  text?: string;
  onPress: () => void;
}

/** A small picture with a short text, which leads to a temporary event. */
export const Teaser = ({ picture, title, text, onPress }: TeaserProps) => (
  <Tappable
    aria-label={[title, text].filter(Boolean).join(' ')}
    onPress={onPress}
    style={styles.teaser}
  >
    <Image source={picture} resizeMode="contain" style={styles.picture} />
    <View style={styles.words}>
      <Text numberOfLines={text ? 1 : 2} style={[textStyles.caption, styles.title]}>
        {title}
      </Text>
      {text && (
        <Text numberOfLines={1} style={textStyles.caption}>
          {text}
        </Text>
      )}
    </View>
  </Tappable>
);

/**
 * Read once when the module loads, so these sizes and colours stay fixed afterwards.
 */
const { space, touch, surface, radius } = getTheme();
const styles = StyleSheet.create({
  teaser: {
    minHeight: touch,
    maxWidth: 176,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingStart: space.s,
    paddingEnd: space.l,
    borderRadius: radius.round,
    backgroundColor: surface.fill,
  },
  picture: { width: 36, height: 36 },
  words: { flexShrink: 1 },
  title: { fontWeight: '700', color: '#FFC08F' },
});
