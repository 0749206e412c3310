/*
 * Draws a titled row of round faces that scrolls sideways, each with its own press. It keeps no
 * state: the caller supplies the faces with their callbacks, and with none or one of them the
 * whole strip, title included, is left out.
 */
import { type ImageSourcePropType, ScrollView, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { oneStop } from '@/platform/focus';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { FaceInRing } from '../../components/FaceInRing';

interface Face {
  /**
   * Must be unique within the strip after `String(key)`: the number 7 and the text '7' would
   * collide.
   */
  key: unknown;
  picture: ImageSourcePropType;
  /**
   * Serves as the caption and as the label for screen readers; without it the face has neither.
   */
  text?: string;
  onPress: () => void;
}

/** Members on air, side by side. One alone is not shown. */
export const FaceStrip = ({ title, faces }: { title: string; faces: readonly Face[] }) =>
  faces.length > 1 && (
    <View style={styles.strip}>
      <Text role="heading" style={[textStyles.small, styles.title]}>
        {title}
      </Text>
      <ScrollView
        {...oneStop}
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.row}
      >
        {faces.map(({ key, picture, text, onPress }) => (
          <Tappable key={String(key)} aria-label={text} onPress={onPress} style={styles.person}>
            <FaceInRing source={picture} size={56} />
            <Text numberOfLines={1} style={[textStyles.caption, styles.name]}>
              {text}
            </Text>
          </Tappable>
        ))}
      </ScrollView>
    </View>
  );

const { space, text: colour } = getTheme();
/**
 * The fixed width of a person keeps the faces evenly spaced; a longer caption is cut to one line
 * within it.
 */
const styles = StyleSheet.create({
  strip: { gap: space.s, paddingTop: space.m },
  title: { alignSelf: 'flex-start', paddingHorizontal: space.l },
  row: { gap: space.s, paddingHorizontal: space.m },
  person: { width: 72, alignItems: 'center' },
  name: { maxWidth: '100%', marginTop: space.s, color: colour.normal },
});
