/*
 * Shows a member's voice recording above their written texts, or a line that says the profile is
 * empty. The texts come from wordsOf, and isVisible tells the voice cell whether the screen is in
 * view.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { VoiceCell } from '@/media/VoiceCell';
import { textStyles } from '@/ui/textStyles';
import { useShown } from '../state/ShownProfile';
import { wordsOf } from '../state/words';

/** The member's recording and intro. */
export function InOwnWords() {
  const { member, isVisible } = useShown();
  // Each text is also its React key, so the list relies on the texts being different.
  const words = wordsOf(member);
  return (
    <View style={styles.part}>
      {member.voice && <VoiceCell value={member.voice} visible={isVisible} />}
      {words.map((text) => (
        <Text key={text} style={textStyles.body}>
          {text}
        </Text>
      ))}
      {words.length === 0 && <Text style={textStyles.small}>{Strings.profile_empty}</Text>}
    </View>
  );
}

const { space } = getTheme();
const styles = StyleSheet.create({ part: { gap: space.m, paddingHorizontal: space.l } });
