import { useEffect } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { dismissModalDetect } from '@/core/navigation';
import { session } from '@/core/session/state';
import { getTheme } from '@/core/Theme';
import { useUserChanged } from '@/core/useUserChanged';
import { Strings } from '@/i18n/Strings';
import type { ScreenProps } from '@/platform/navigator/types';
import { isIOS } from '@/platform/os';
import { Avatar } from '@/ui/Avatar';
import { Button } from '@/ui/Button';
import { ImageAssets } from '@/ui/images';
import { SceneContainer } from '@/ui/SceneContainer';
import { textStyles } from '@/ui/textStyles';

/** Who is signed in here, and the way out. */
export default function StarPersonalView({
  navigator,
  logout,
}: ScreenProps<'views.StarPersonalView'>) {
  useUserChanged();
  useEffect(() => {
    // On an iPhone the page is a modal, which has no back arrow.
    const back = () => dismissModalDetect(navigator);
    const component = 'button.StarPersonalCloseButton';
    if (isIOS)
      navigator.setButtons({ leftButtons: [{ id: 'close', component, passProps: { back } }] });
  }, [navigator]);

  const me = session.user;
  return (
    <SceneContainer>
      <View style={styles.page}>
        <Avatar source={me?.getProfilePicture() ?? ImageAssets.pic2} size={96} />
        <Text style={textStyles.large}>{me?.name}</Text>
        <Text style={textStyles.small}>{me?.email}</Text>
        <View style={styles.gap} />
        <Button tone="quiet" text={Strings.logout} onPress={logout} style={styles.button} />
      </View>
    </SceneContainer>
  );
}

const { space } = getTheme();
const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', gap: space.s, padding: space.xl },
  gap: { flex: 1 },
  button: { alignSelf: 'stretch' },
});
