/*
 * Shows the member's own picture as a button to the settings, with a red dot if the picture was
 * refused. The same check adds the news to the label, so that screen readers tell what the dot
 * shows.
 */
import { Image, StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { namedWith } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { faceOf, hasRefusedPicture } from '../faceOf';
import { openSettings } from '../openSettings';
import { Tappable } from '../Tappable';

interface SettingsAvatarButtonProps {
  navigator: Navigator;
  /** Reloads the opener's list; runs when the match filter has changed in the settings. */
  unmount?: () => void;
}

/** The member's own picture in the bar of each main tab, which opens the settings. */
export function SettingsAvatarButton({ navigator, unmount }: SettingsAvatarButtonProps) {
  const me = useUser();
  // Made from the id and gender alone, this picture lies under the real one and stays visible
  // until that has loaded.
  const usual = faceOf({ id: me?.id, gender: me?.gender });
  return (
    <Tappable
      aria-label={namedWith(Strings.setting, hasRefusedPicture(me) && Strings.hasNews)}
      onPress={() => openSettings(navigator, unmount)}
      style={styles.button}
    >
      <View style={styles.face}>
        <Image source={usual} style={styles.picture} />
        <Image source={faceOf(me)} style={styles.picture} />
      </View>
      {hasRefusedPicture(me) && (
        <View style={styles.ring}>
          <View style={styles.dot} />
        </View>
      )}
    </Tappable>
  );
}

const SIZE = 34;
const { touch, radius, olRed } = getTheme();
/**
 * The space between the picture and the edge of the touch area: 5 points for a `touch` of 44. The
 * ring starts 2 points further out and has a padding of 2, so the dot itself lines up with the top
 * and the end of the picture.
 */
const EDGE = (touch - SIZE) / 2;
const styles = StyleSheet.create({
  button: { width: touch, height: touch, alignItems: 'center', justifyContent: 'center' },
  face: { width: SIZE, height: SIZE, borderRadius: radius.round, overflow: 'hidden' },
  picture: { ...StyleSheet.absoluteFill, width: SIZE, height: SIZE },
  ring: {
    position: 'absolute',
    top: EDGE - 2,
    end: EDGE - 2,
    padding: 2,
    borderRadius: radius.round,
    backgroundColor: 'rgb(47, 46, 54)',
    pointerEvents: 'none',
  },
  dot: { width: 8, height: 8, borderRadius: radius.round, backgroundColor: olRed },
});
