/*
 * Shows a campaign's picture with a close button, or the children when there is no picture. The
 * campaign is read from the shared config at each render, not kept in state. A tap on the picture
 * opens a profile or a web page if the campaign's action says so, and is otherwise handed to
 * buttonClickEvent. Closing changes the config and then draws again.
 */
import { type ReactNode, useReducer } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { dismissCampaignGlobalFloat, getCampaignGlobalFloat } from '@/core/config/campaigns';
import { getTheme } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { IconButton } from '@/ui/IconButton';
import { openProfile } from '@/ui/members/openProfile';
import { Tappable } from '@/ui/Tappable';

interface CampaignFloatProps {
  navigator: Navigator;
  buttonClickEvent: (name: string) => void;
  /** Shown in this place once the picture has gone. */
  children: ReactNode;
}

/**
 * A campaign's picture above the live rooms, until the member puts it away. It scrolls with them: over the list it would
 * lie on somebody's face.
 */
export function CampaignFloat({ navigator, buttonClickEvent, children }: CampaignFloatProps) {
  useUser();
  // The count itself is unused; raising it makes React render again.
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const { image, action } = getCampaignGlobalFloat() ?? {};
  if (!image) return children;
  function open() {
    // A campaign without an action leaves type undefined and ends in buttonClickEvent.
    const { type, extra_value = '' } = action ?? {};
    if (type === 'profile') openProfile({ id: extra_value }, navigator);
    else if (type === 'browser')
      navigator.push({ screen: 'views.BrowserView', passProps: { url: extra_value } });
    else buttonClickEvent('Click');
  }
  // The config is not React state, so without the redraw the picture could stay on screen.
  function dismiss() {
    dismissCampaignGlobalFloat();
    redraw();
  }
  return (
    <View style={styles.card}>
      <Tappable aria-label={Strings.learnMore} onPress={open}>
        <Image source={{ uri: image }} resizeMode="contain" style={styles.picture} />
      </Tappable>
      <IconButton
        icon="icon_close"
        size={18}
        label={Strings.likeTabs_close}
        onPress={dismiss}
        style={styles.close}
      />
    </View>
  );
}

const { space, radius, surface } = getTheme();
const styles = StyleSheet.create({
  card: {
    marginHorizontal: space.l,
    marginBottom: space.m,
    padding: space.s,
    borderRadius: radius.l,
    backgroundColor: surface.raised,
  },
  picture: { width: '100%', height: 96 },
  close: { position: 'absolute', top: 0, end: 0 },
});
