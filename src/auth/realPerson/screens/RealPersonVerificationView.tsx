/*
 * Shows a sample pose and opens the camera modal with the same picture, so that the member copies
 * what they have just seen. The modal reports back only after a successful upload. The callback
 * then blocks the button, hands the reply to the session and shows a short hint.
 */
import { useState } from 'react';
import { Image, ScrollView, StyleSheet, Text, View } from 'react-native';
import { oneOf } from '@/core/oneOf';
import {
  isPictureVerificationFinished,
  updateAuthenticationPictureConfigStatus,
} from '@/core/session/member';
import { getTheme, ww } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { ScreenProps } from '@/platform/navigator/types';
import { BottomButton } from '@/ui/BottomButton';
import { ImageAssets } from '@/ui/images';
import { SceneContainer } from '@/ui/SceneContainer';
import { textStyles } from '@/ui/textStyles';
import { useTell } from '@/ui/useTell';

const samples = [
  ImageAssets.img_verify_a,
  ImageAssets.img_verify_b,
  ImageAssets.img_verify_c,
] as const;
/**
 * Three and a half seconds for the hint after the upload.
 */
const HINT_MS = 3500;

/** Explains how a member proves to be a real person: by a picture of themselves in the sample's pose. */
export default function RealPersonVerificationView({
  navigator,
}: ScreenProps<'views.RealPersonVerificationView'>) {
  // Drawn once per mount and kept in state; choosing it during render could change the pose
  // between this page and the camera.
  const [exampleImage] = useState(() => oneOf(samples));
  // The function itself is passed, so React calls it for the first render only. Later changes in
  // the session do not show up here by themselves, which is why the callback below sets the state
  // too.
  const [isFinished, setFinished] = useState(isPictureVerificationFinished);
  const { tell, hint } = useTell();

  const openCamera = () =>
    navigator.showModal({
      screen: 'views.RealPersonVerificationCameraView',
      passProps: {
        exampleImage,
        // Setting the state makes the button disabled and dim at once, which prevents a second
        // picture from this page. The session gets the whole reply, including its review_status if
        // there is one.
        handleCameraViewDismissed(reply) {
          setFinished(true);
          updateAuthenticationPictureConfigStatus(reply);
          tell(Strings.real_person_verification_hint, 'icon_check', HINT_MS);
        },
      },
      navigatorStyle: { navBarHidden: true },
      overrideBackPress: true,
    });

  return (
    <SceneContainer>
      <ScrollView contentContainerStyle={styles.page}>
        <Text style={textStyles.body}>{Strings.real_person_verification_title}</Text>
        <Image source={exampleImage} resizeMode="contain" style={styles.sample} />
        <View>
          <Text style={textStyles.strong}>{Strings.real_person_verification_step1}</Text>
          <Text style={textStyles.strong}>{Strings.real_person_verification_step2}</Text>
        </View>
      </ScrollView>
      <BottomButton
        text={Strings.real_person_verification_button}
        action={openCamera}
        disabled={isFinished}
        isDim={isFinished}
      />
      {hint}
    </SceneContainer>
  );
}

const { surface, space, radius } = getTheme();
/**
 * The sample keeps the proportion 3 to 4, as does the 120 by 160 copy on the camera screen: a ww
 * of 400 gives 240 by 320.
 */
const styles = StyleSheet.create({
  page: { gap: space.l, padding: space.l },
  sample: {
    width: ww * 0.6,
    height: ww * 0.8,
    alignSelf: 'center',
    borderRadius: radius.l,
    backgroundColor: surface.fill,
  },
});
