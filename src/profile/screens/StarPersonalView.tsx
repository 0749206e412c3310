/*
 * Shows the signed-in member's picture, name and email, then the filter for whom they want to
 * meet, then a logout button. The user comes from `useUser`, while logging out and `unmount` are
 * handed in by the navigator's props. On iOS an effect also adds a close button to the bar once
 * the page is mounted.
 */
import { useEffect } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { dismissModalDetect } from '@/core/navigation';
import { getTheme } from '@/core/Theme';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import { PartyFilterView } from '@/match/filter/PartyFilterView';
import type { ScreenProps } from '@/platform/navigator/types';
import { isIOS } from '@/platform/os';
import { Avatar } from '@/ui/Avatar';
import { Button } from '@/ui/Button';
import { faceOf } from '@/ui/faceOf';
import { SceneContainer } from '@/ui/SceneContainer';
import { textStyles } from '@/ui/textStyles';

/** Who is signed in here, whom they want to meet, and the way out. */
export default function StarPersonalView({
  navigator,
  logout,
  unmount,
}: ScreenProps<'views.StarPersonalView'>) {
  useScreenTracking('StarPersonalView');
  const me = useUser();
  // Runs after the first render and again only if the navigator changes, so ordinary renders do
  // not set the buttons anew.
  useEffect(() => {
    // On an iPhone the page is a modal, which has no back arrow.
    const back = () => dismissModalDetect(navigator);
    // The button is given by name and not as a component, so `back` has to reach it through
    // `passProps`.
    const component = 'button.StarPersonalCloseButton';
    if (isIOS)
      navigator.setButtons({ leftButtons: [{ id: 'close', component, passProps: { back } }] });
  }, [navigator]);

  // Without a user the page still renders, with the name and email left empty.
  return (
    <SceneContainer>
      <ScrollView contentContainerStyle={styles.page}>
        <View style={styles.head}>
          <Avatar source={faceOf(me, 'profile', 'large')} size={88} />
          <Text style={textStyles.large}>{me?.name}</Text>
          <Text style={textStyles.small}>{me?.email}</Text>
        </View>
        <PartyFilterView navigator={navigator} unmount={unmount} />
        <Button tone="quiet" text={Strings.logout} onPress={logout} />
      </ScrollView>
    </SceneContainer>
  );
}

const { space } = getTheme();
const styles = StyleSheet.create({
  page: { gap: space.xl, padding: space.l, paddingBottom: space.xxl },
  head: { alignItems: 'center', gap: space.xs },
});
