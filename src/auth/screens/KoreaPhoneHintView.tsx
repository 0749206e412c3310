import { useEffect, useEffectEvent, useState } from 'react';
import { Image, StyleSheet } from 'react-native';
import { dismissModalDetect } from '@/core/navigation';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { Strings } from '@/i18n/Strings';
import type { ScreenProps } from '@/platform/navigator/types';
import { Pressable } from '@/platform/pressable';
import { ImageAssets } from '@/ui/images';

const PAUSE_MS = 500;

/** Tells members in Korea that their phone number comes next. A press anywhere goes on. */
export default function KoreaPhoneHintView({
  navigator,
  login,
}: ScreenProps<'views.KoreaPhoneHintView'>) {
  useScreenTracking('KoreaPhoneHintView');
  const [isPressed, setPressed] = useState(false);
  const goOn = useEffectEvent(() => {
    // In this order the screen that comes next is not the one that closes.
    dismissModalDetect(navigator);
    login();
  });
  useEffect(() => {
    if (!isPressed) return;
    const timer = setTimeout(() => goOn(), PAUSE_MS);
    return () => clearTimeout(timer);
  }, [isPressed]);

  return (
    <Pressable
      role="button"
      aria-label={Strings.phoneSignIn}
      onPress={() => setPressed(true)}
      style={[styles.screen, isPressed && styles.pressed]}
    >
      <Image source={ImageAssets.img_korea_phone_hint} resizeMode="cover" style={styles.screen} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, width: '100%' },
  pressed: { opacity: 0.7 },
});
