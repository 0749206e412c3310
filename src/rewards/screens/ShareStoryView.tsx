/*
 * Takes a text from the member and sends it as the favour 'sh'. The same story state feeds the
 * field, the check for unsaved text and the request. After a successful claim, done tells the
 * screen that opened this one, and then this one closes.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';
import { getTheme } from '@/core/Theme';
import { useScreenView } from '@/core/tracking/useScreenView';
import { useOneAtATime } from '@/core/useOneAtATime';
import { Strings } from '@/i18n/Strings';
import type { ScreenProps } from '@/platform/navigator/types';
import { Button } from '@/ui/Button';
import { Alerts } from '@/ui/dialogs/Alerts';
import { SceneContainer } from '@/ui/SceneContainer';
import { TextField } from '@/ui/TextField';
import { textStyles } from '@/ui/textStyles';
import { useUnsaved } from '@/ui/unsaved';
import { claimFavour } from '../state/claims';

/** Members tell what they have experienced here, and get cans for it. */
export default function ShareStoryView({ navigator, done }: ScreenProps<'views.ShareStoryView'>) {
  useScreenView('ShareStoryView');
  const [story, setStory] = useState('');
  // Anything typed counts as unsaved, even a single space; an emptied field no longer does.
  useUnsaved(() => story !== '');
  const { isBusy, once } = useOneAtATime();
  // The order carries the meaning: if the claim rejects, done and close are skipped, so the text
  // stays for another try and the favour stays in the list. When it succeeds, done runs first, so
  // the list has dropped the row before this screen goes.
  const send = () =>
    once(async () => {
      await claimFavour('sh', story);
      done();
      navigator.close();
    }).catch(Alerts.failure);
  return (
    <SceneContainer>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
        <Text style={textStyles.body}>{Strings.shareStoreTitle}</Text>
        <TextField
          multiline
          labelHidden
          label={Strings.shareStoreReward}
          placeholder={Strings.typingHere}
          value={story}
          onChangeText={setStory}
          style={styles.story}
        />
        <Button text={Strings.confirm} busy={isBusy} onPress={send} />
      </ScrollView>
    </SceneContainer>
  );
}

const styles = StyleSheet.create({
  page: { gap: getTheme().space.l, padding: getTheme().space.l },
  story: { height: 200 },
});
