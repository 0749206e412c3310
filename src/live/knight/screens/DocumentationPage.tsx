/*
 * Lists the rules as titled paragraphs on one scrolling page. The texts come from `Strings`,
 * looked up by names built from the entries of `sections`.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { SceneContainer } from '@/ui/SceneContainer';
import { textStyles } from '@/ui/textStyles';

/**
 * Each entry is the start of two names in `Strings`: 'guardian_knight_hint1' leads to
 * 'guardian_knight_hint1_title' and 'guardian_knight_hint1_hint'. A new entry needs both texts.
 * The order here is the order on the page.
 */
const sections = [
  'guardian_knight_hint',
  'guardian_knight_hint1',
  'guardian_knight_hint2',
  'guardian_knight_hint3',
  'guardian_knight_hint4',
] as const;

/** The rules for becoming a streamer's knight. */
export default function DocumentationPage() {
  return (
    <SceneContainer>
      <ScrollView contentContainerStyle={styles.page}>
        {sections.map((section) => (
          <View key={section} style={styles.section}>
            <Text role="heading" style={textStyles.title}>
              {Strings[`${section}_title`]}
            </Text>
            <Text style={textStyles.body}>{Strings[`${section}_hint`]}</Text>
          </View>
        ))}
      </ScrollView>
    </SceneContainer>
  );
}

const { space } = getTheme();
const styles = StyleSheet.create({
  page: { gap: space.xl, padding: space.l, paddingBottom: space.xxl },
  section: { gap: space.s },
});
