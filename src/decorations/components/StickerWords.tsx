/*
 * Shows a labelled field for the sticker's words with a hint below. It holds no copy of them: each
 * edit, held to 16 characters, goes out through onChange and stays once the caller passes it back
 * as words.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { TextField } from '@/ui/TextField';
import { textStyles } from '@/ui/textStyles';

interface StickerWordsProps {
  words: string;
  onChange: (words: string) => void;
}

/** The host's words on the room's sticker. */
export const StickerWords = ({ words, onChange }: StickerWordsProps) => (
  <View style={styles.section}>
    <TextField
      label={Strings.liveStickerSettingView_content}
      value={words}
      onChangeText={onChange}
      placeholder={Strings.liveStickerSettingView_typingHere}
      maxLength={16}
    />
    <Text style={[textStyles.caption, styles.hint]}>{Strings.liveStickerSettingView_desc}</Text>
  </View>
);

const { space } = getTheme();
const styles = StyleSheet.create({
  section: { gap: space.xs, paddingHorizontal: space.l, paddingBottom: space.s },
  // Beside the edge where reading begins, whatever language it is in.
  hint: { alignSelf: 'flex-start' },
});
