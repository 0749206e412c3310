/*
 * Lets a newcomer add a picture and then registers them, with or without it. An upload gives a
 * path, which is displayed, and an id, which goes to the caller through setProfilePicture. Both
 * bar buttons lead to finish, which either registers at once or goes by way of the phone screen.
 * Each registration runs through once, whose busy state locks the buttons and shows the overlay.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { session } from '@/core/session/state';
import { getTheme } from '@/core/Theme';
import { RegisterBtn } from '@/core/tracking/ButtonNames';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { useOneAtATime } from '@/core/useOneAtATime';
import { Strings } from '@/i18n/Strings';
import type { ScreenProps } from '@/platform/navigator/types';
import { LateOverlay } from '@/ui/LateOverlay';
import { PercentProgress } from '@/ui/PercentProgress';
import { DuskScene } from '../../components/DuskScene';
import { PhotoTips } from '../../pictures/PhotoTips';
import { PictureTarget } from '../../pictures/PictureTarget';
import { useProfilePicture } from '../../pictures/useProfilePicture';

export interface AvatarSettingProps {
  /** Registers the newcomer. */
  sendPost: () => Promise<void>;
  setProfilePicture: (id: number) => void;
}

/** Asks for a profile picture before the registration; it can be done without. */
export default function AvatarSettingView({
  navigator,
  sendPost,
  setProfilePicture,
}: ScreenProps<'views.AvatarSettingView'>) {
  const { buttonClickEvent } = useScreenTracking('AvatarSettingView');
  // Empty until an upload has succeeded; the done button is enabled by this value.
  const [path, setPath] = useState('');
  const { isBusy: lock, once } = useOneAtATime();
  const { pick, progress } = useProfilePicture(navigator, (picture) => {
    setPath(picture.path);
    setProfilePicture(picture.id);
  });

  const register = () => void once(sendPost);
  // Given to the phone screen as an action, which replaces that screen's own pop; so it pops first
  // and then registers. Both happen inside one call of once.
  const leavePhone = () =>
    void once(() => {
      navigator.pop();
      return sendPost();
    });

  const finish = useEffectEvent((button: string) => {
    buttonClickEvent(button);
    // Without a user in the session this also registers directly, because the missing answer
    // counts as no need.
    if (!session.user?.needVerified('C')) return register();
    // Binding the number and skipping it both run leavePhone, so either way ends in the
    // registration.
    navigator.push({
      screen: 'views.OLPhoneView',
      title: Strings.olPhoneView_navTitle,
      passProps: {
        shouldPopView: { enabled: true, action: leavePhone },
        showCancelButton: { action: leavePhone },
      },
    });
  });

  // The bar receives lock and isDone as plain values, so the buttons have to be set again when one
  // of them changes. finish is an effect event and needs no place among the dependencies.
  useEffect(() => {
    const skip = {
      id: 'avatarSettingViewSkipButton',
      component: 'button.AvatarSettingViewSkipButton',
      passProps: { lock, sendPost: () => finish(RegisterBtn.skip_photo) },
    } as const;
    const done = {
      id: 'avatarSettingViewDoneButton',
      component: 'button.AvatarSettingViewDoneButton',
      passProps: {
        lock,
        isDone: path !== '',
        sendPost: () => finish(RegisterBtn.complete_photo),
      },
    } as const;
    navigator.setButtons({ leftButtons: [skip], rightButtons: [done] });
  }, [navigator, lock, path]);

  // progress is undefined when nothing is being uploaded, which hides the bar; the 0 merely gives
  // it a number meanwhile.
  return (
    <DuskScene>
      <ScrollView contentContainerStyle={styles.page}>
        <PictureTarget
          path={path}
          onPress={() => {
            buttonClickEvent(RegisterBtn.add_photo);
            pick();
          }}
        />
        <PhotoTips />
      </ScrollView>
      <PercentProgress isVisible={progress !== undefined} progress={progress ?? 0} />
      {lock && <LateOverlay />}
    </DuskScene>
  );
}

const { space } = getTheme();
const styles = StyleSheet.create({ page: { gap: space.xl, padding: space.l } });
