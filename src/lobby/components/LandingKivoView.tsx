/*
 * Draws the form for the member's `openId`. The text, its error, the busy state and the sending
 * all belong to `useOpenId`; the view passes input to `write`, and both the keyboard's submit key
 * and the button lead to the same `submit`.
 */
import { Image, ScrollView, StyleSheet, Text } from 'react-native';
import { getTheme } from '@/core/Theme';
import { useScreenView } from '@/core/tracking/useScreenView';
import { Strings } from '@/i18n/Strings';
import { Button } from '@/ui/Button';
import { ImageAssets } from '@/ui/images';
import { TabNavbar } from '@/ui/navbar/TabNavbar';
import { TextField } from '@/ui/TextField';
import { textStyles } from '@/ui/textStyles';
import { useOpenId } from '../state/useOpenId';

/** Members choose the name under which the partner is to know them. */
export function LandingKivoView() {
  // Stands before the hook that holds the form; as hooks, both must run at every render and in the
  // same order.
  useScreenView('LandingKivoView');
  const { openId, write, error, isBusy, submit } = useOpenId();
  // The field is locked while sending, so the text on screen remains the one that was sent. An
  // error takes the place of the hint, and with "handled" a tap on the button works at once while
  // the keyboard is up.
  return (
    <>
      <TabNavbar title="LIVE" />
      <ScrollView contentContainerStyle={styles.page} keyboardShouldPersistTaps="handled">
        <Image source={ImageAssets.helloKivo} resizeMode="contain" style={styles.logo} />
        <Text style={[textStyles.large, styles.centred]}>{Strings.liveTitle}</Text>
        <Text style={[textStyles.small, styles.centred]}>{Strings.poweredByKivo}</Text>
        <TextField
          label={Strings.liveDesc}
          placeholder={Strings.openIdPlaceHolder}
          value={openId}
          onChangeText={write}
          onSubmitEditing={submit}
          autoCapitalize="none"
          autoCorrect={false}
          editable={!isBusy}
          error={error}
        />
        {!error && <Text style={textStyles.small}>{Strings.openIdHint}</Text>}
        <Button text={Strings.send} busy={isBusy} onPress={submit} />
      </ScrollView>
    </>
  );
}

const { space } = getTheme();
/**
 * `flexGrow` lets the content fill a tall screen, where it is centred, and still grow past a short
 * one and scroll.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, justifyContent: 'center', gap: space.l, padding: space.l },
  logo: { alignSelf: 'center', width: 120, height: 120 },
  centred: { textAlign: 'center' },
});
