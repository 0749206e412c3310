import { useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { getVoiceTypeTags } from '@/auth/onboarding/VoiceTypeTags';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { ScreenProps } from '@/platform/navigator/types';
import { SceneContainer } from '@/ui/SceneContainer';
import { Toggle } from '@/ui/Toggle';
import { textStyles } from '@/ui/textStyles';
import { usePickerDone } from '../state/usePickerDone';

/** Describes the member's voice. A second press removes the choice. */
export default function VoiceTypeSelectorView({
  navigator,
  currentTag,
  saveButtonPressed,
}: ScreenProps<'views.VoiceTypeSelectorView'>) {
  const [chosen, choose] = useState(currentTag);
  usePickerDone({ navigator, chosen, field: 'voice_type', saveButtonPressed });
  return (
    <SceneContainer>
      <ScrollView contentContainerStyle={styles.page}>
        <View role="radiogroup" aria-label={Strings.voiceType_page_title} style={styles.tags}>
          {getVoiceTypeTags().map((tag) => {
            const isChosen = tag.id === chosen?.id;
            return (
              <Toggle
                key={tag.id}
                role="radio"
                label={tag.text}
                checked={isChosen}
                onPress={() => choose(isChosen ? undefined : tag)}
                style={styles.touch}
              >
                <View style={[styles.tag, isChosen && styles.chosen]}>
                  <Text numberOfLines={1} style={[textStyles.strong, isChosen && styles.night]}>
                    {tag.text}
                  </Text>
                </View>
              </Toggle>
            );
          })}
        </View>
      </ScrollView>
    </SceneContainer>
  );
}

const { olNight, space, radius, touch } = getTheme();
const styles = StyleSheet.create({
  page: { padding: space.l },
  tags: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-start',
    gap: space.s,
  },
  touch: { width: '31%', height: touch, justifyContent: 'center' },
  tag: {
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: space.xs,
    borderWidth: 1,
    borderColor: 'rgba(255,255,255,0.5)',
    borderRadius: radius.round,
  },
  chosen: { borderColor: 'white', backgroundColor: 'white' },
  night: { color: olNight },
});
