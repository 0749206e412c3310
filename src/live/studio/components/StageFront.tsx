/*
 * Shows the host's picture over a glow, and below it the field for the topic. The studio holds the
 * topic: each change of the text goes there and comes back as the field's value.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import { Avatar } from '@/ui/Avatar';
import { faceOf } from '@/ui/faceOf';
import { ember } from '@/ui/light';
import { TextField } from '@/ui/TextField';
import { textStyles } from '@/ui/textStyles';
import type { Studio } from '../state/createStudio';

/**
 * Handed to the field as its limit; nothing here shortens a topic that the studio already holds.
 */
const LONGEST_TOPIC = 20;

/** The host's picture, and the stream's topic. */
export function StageFront({ studio }: { studio: Studio }) {
  // Without a user the picture is left out, but the glow stays.
  const me = useUser();
  const topic = studio.usePart((choices) => choices.topic);
  return (
    <View style={styles.front}>
      <View style={styles.host}>
        <View style={styles.light} />
        {me && <Avatar source={faceOf(me)} size={88} />}
      </View>
      <TextField
        label={Strings.starProfileChatTopics}
        placeholder={Strings.StartStreamingSettingView_talkingAbout}
        value={topic}
        onChangeText={(text) => studio.change({ topic: text })}
        maxLength={LONGEST_TOPIC}
        returnKeyType="done"
        style={styles.topic}
      />
      <Text style={textStyles.caption}>{Strings.StartStreamingSettingView_settingTopicHint}</Text>
    </View>
  );
}

const { space, type } = getTheme();
/**
 * `light` is taken out of the layout and reaches 48 above its row, so it must let presses through
 * to what it covers. It comes before the picture and so lies behind it.
 */
const styles = StyleSheet.create({
  front: { gap: space.s },
  host: { alignItems: 'center', paddingVertical: space.l },
  light: {
    position: 'absolute',
    top: -48,
    width: 216,
    height: 216,
    pointerEvents: 'none',
    ...ember,
  },
  topic: { minHeight: 56, fontSize: type.title, fontWeight: '700' },
});
