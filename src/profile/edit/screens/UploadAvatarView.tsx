/*
 * Leads through two steps, a picture and then an intro, and ends with a preview of the saved
 * profile. The completion hook holds both values and does the uploads and saves, while this view
 * decides which step is shown and what its buttons do. A member who has a picture starts at the
 * intro, and for one who has an intro the picture step is the last. Once there is a saved user,
 * the preview replaces both steps and going back closes at once.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { UploadUserInfoBtn } from '@/core/tracking/ButtonNames';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { useBackAndroid } from '@/core/useBackAndroid';
import { Strings } from '@/i18n/Strings';
import { showAddPictureActionSheet } from '@/media/pictures/pick';
import type { ScreenProps } from '@/platform/navigator/types';
import { Alerts } from '@/ui/dialogs/Alerts';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { LateOverlay } from '@/ui/LateOverlay';
import { openProfile } from '@/ui/members/openProfile';
import { PercentProgress } from '@/ui/PercentProgress';
import { SceneContainer } from '@/ui/SceneContainer';
import { ProfilePreview } from '../components/ProfilePreview';
import { ProfileStepNavbar } from '../components/ProfileStepNavbar';
import { UploadIntroStep } from '../components/UploadIntroStep';
import { UploadPictureStep } from '../components/UploadPictureStep';
import { thumbOf } from '../state/pictures';
import { useCompletion } from '../state/useCompletion';

/** Asks for what a call requires and the profile lacks: a picture, then an intro. */
export default function UploadAvatarView({
  navigator,
  user,
  unmountCallback,
}: ScreenProps<'views.UploadAvatarView'>) {
  const { buttonClickEvent } = useScreenTracking('UploadUserInfoView');
  const completion = useCompletion(user);
  const { picture, intro, saved } = completion;
  // Read at the first render only: a picture that is uploaded later doesn't switch the step,
  // finishPicture does.
  const [isWriting, setWriting] = useState(Boolean(user?.profilePicture));
  const address = thumbOf(picture);

  // The effect event calls the callback of the latest render, so the effect needs no dependencies
  // and its cleanup isn't run again for each new callback.
  const gone = useEffectEvent(() => unmountCallback?.());
  useEffect(() => () => gone(), []);

  const close = () => navigator.close();
  async function back() {
    if (saved) return close();
    buttonClickEvent(isWriting ? UploadUserInfoBtn.IntroClose : UploadUserInfoBtn.AvatarClose);
    if (!isWriting) return close();
    // In the intro step the view isn't closed here: the dialog gets close as an argument.
    (await catalog()).improveUserInfoLastStep(close, navigator);
  }
  useBackAndroid(() => void back());

  function finishPicture() {
    // With an intro present this is the last step, so it saves at once. The check for a missing
    // picture applies only on the way to the intro step.
    if (intro) return completion.save();
    if (!picture) return Alerts.alert(Strings.pictureEmptyError);
    buttonClickEvent(UploadUserInfoBtn.UploadAvatar);
    setWriting(true);
    // Not awaited, so the intro can be written meanwhile. The final save waits for this one before
    // it sends its own fields.
    completion.savePicture();
  }
  function finishIntro() {
    if (!intro) return;
    buttonClickEvent(UploadUserInfoBtn.UploadInfo);
    completion.save();
  }

  // Set only when a save succeeds. After a failure the hook shows an alert and the current step
  // stays.
  if (saved)
    return (
      <View style={[styles.screen, styles.blue]}>
        <ProfileStepNavbar back={back} />
        <ProfilePreview
          user={saved}
          address={address}
          open={() => openProfile(saved, navigator, { viewFrom: 'me' })}
        />
      </View>
    );
  return (
    <SceneContainer>
      <ProfileStepNavbar
        title={
          isWriting ? Strings.uploadAvatarView_intro_title : Strings.dialogTempalte_upload_picture
        }
        back={back}
      />
      {isWriting ? (
        <UploadIntroStep
          intro={intro}
          onIntroChange={completion.setIntro}
          onIntroDone={finishIntro}
        />
      ) : (
        <UploadPictureStep
          address={address}
          isLast={intro !== ''}
          onAddPicture={() => {
            buttonClickEvent(UploadUserInfoBtn.AddPicture);
            showAddPictureActionSheet(navigator, completion.upload);
          }}
          onRemovePicture={() => {
            buttonClickEvent(UploadUserInfoBtn.RemovePicture);
            completion.removePicture();
          }}
          onPictureDone={finishPicture}
        />
      )}
      <PercentProgress
        isVisible={completion.progress !== undefined}
        progress={completion.progress ?? 0}
      />
      {completion.isSaving && <LateOverlay />}
    </SceneContainer>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  blue: { backgroundColor: getTheme().solid.blue },
});
