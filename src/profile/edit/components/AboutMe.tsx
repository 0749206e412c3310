/*
 * Shows the intro as a row that can be pressed, with the recording below it if there is one. The
 * player sits outside the row, so it is not part of the row's pressable area.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { VoiceCell } from '@/media/VoiceCell';
import type { Voice } from '@/models/user/personFields';
import { Group } from '@/ui/Group';
import { Icon } from '@/ui/Icon';
import { Row } from '@/ui/Row';
import { textStyles } from '@/ui/textStyles';

interface AboutMeProps {
  /**
   * An empty intro is replaced by another text in the quiet colour; a long one is cut after six
   * lines.
   */
  intro: string;
  voice?: Voice;
  onPress: () => void;
}

/** The member's intro, as a text and as a recording. */
export const AboutMe = ({ intro, voice, onPress }: AboutMeProps) => (
  <Group title={Strings.starEditView_userInfoPersonalIntro}>
    <Row onPress={onPress}>
      <View style={styles.intro}>
        <Text numberOfLines={6} style={[textStyles.body, !intro && styles.empty]}>
          {intro || Strings.starEditView_userInfoIntroAudio}
        </Text>
      </View>
      <Icon name="icon_next" size={18} color={text.quiet} />
    </Row>
    {voice && <VoiceCell value={voice} style={styles.voice} />}
  </Group>
);

const { space, text } = getTheme();
/**
 * The intro takes the free width, which keeps the arrow at the end of the row.
 */
const styles = StyleSheet.create({
  // At the start of the line in every language.
  intro: { flex: 1, alignItems: 'flex-start' },
  empty: { color: text.quiet },
  voice: { marginHorizontal: space.l, marginBottom: space.l },
});
