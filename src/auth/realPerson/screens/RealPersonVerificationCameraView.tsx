/*
 * Shows the front camera beside the pose to copy, then the photo taken, and sends it for review
 * once the member agrees. The photo state decides between the two halves: without one there are
 * camera and shutter, with one there are the upload and retake buttons. Camera and photo fill the
 * screen as the first child, so that the controls lie on top. A successful upload closes the modal
 * and passes the service's reply to whoever opened it.
 */
import { CameraView } from 'expo-camera';
import { useEffect, useRef, useState } from 'react';
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ApiClient } from '@/api/ApiClient';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { showMissingPermission } from '@/media/pictures/permission';
import type { ScreenProps } from '@/platform/navigator/types';
import { requestPermission } from '@/platform/permissions';
import { Pressable } from '@/platform/pressable';
import { Button } from '@/ui/Button';
import { Alerts } from '@/ui/dialogs/Alerts';
import { IconButton } from '@/ui/IconButton';
import { LoadingOverlay } from '@/ui/LoadingOverlay';

export interface CameraScreenProps {
  /** The pose to copy. */
  exampleImage: ImageSourcePropType;
  /**
   * Called only after a successful upload; closing with the cross or failing to upload does not
   * reach it.
   */
  handleCameraViewDismissed: (reply: { review_status?: string }) => void;
}

/** Takes the picture and has it reviewed. */
export default function RealPersonVerificationCameraView({
  navigator,
  exampleImage,
  handleCameraViewDismissed,
}: ScreenProps<'views.RealPersonVerificationCameraView'>) {
  // Empty until the camera is mounted, and again while a photo replaces it; take then does
  // nothing.
  const camera = useRef<CameraView>(null);
  // Stays false after a refusal, which leaves just the cross and the sample on the screen.
  const [isAllowed, setAllowed] = useState(false);
  // The local address of the photo. Retake sets it back to undefined, which mounts the camera
  // anew.
  const [photo, setPhoto] = useState<string>();
  const [isUploading, setUploading] = useState(false);
  const insets = useSafeAreaInsets();

  // Asks once, when the screen opens. The camera is not mounted before the answer, so it never
  // starts without permission.
  useEffect(() => {
    requestPermission('camera').then((answer) => {
      if (answer === 'granted') setAllowed(true);
      else showMissingPermission();
    });
  }, []);

  // The failure handler is the second argument of then, so it covers the capture itself. A
  // successful capture only stores the address; nothing is sent until upload is pressed.
  const take = () =>
    camera.current?.takePictureAsync().then(({ uri }) => setPhoto(uri), Alerts.failure);

  async function upload(picture: string) {
    // Disables both lower buttons, so that the photo can neither be sent twice nor be thrown away
    // during the upload. The cross stays usable.
    setUploading(true);
    try {
      const reply = await ApiClient.sharedInstance().uploadAuthenticationPicture(picture);
      // Closes first and reports afterwards, because the opener answers with a hint on its own
      // screen, which this modal would cover.
      navigator.dismissModal();
      handleCameraViewDismissed(reply);
    } catch {
      // The photo is kept, so the member can press upload again without posing anew.
      Alerts.alert(Strings.somethingWrong, Strings.real_person_verification_image_upload_error);
    }
    // Reached after success and failure alike, since the catch block neither returns nor throws
    // on.
    setUploading(false);
  }

  return (
    <View style={styles.screen}>
      {photo ? (
        <Image source={{ uri: photo }} resizeMode="contain" style={StyleSheet.absoluteFill} />
      ) : (
        isAllowed && <CameraView ref={camera} facing="front" style={StyleSheet.absoluteFill} />
      )}
      <View style={[styles.head, { paddingTop: insets.top + space.l }]}>
        <IconButton
          icon="icon_close"
          size={28}
          label={Strings.likeTabs_close}
          onPress={() => navigator.dismissModal()}
        />
        <Image source={exampleImage} resizeMode="contain" style={styles.sample} />
      </View>
      <View style={[styles.foot, { paddingBottom: insets.bottom + space.xl }]}>
        {photo ? (
          <>
            <Button
              text={Strings.real_person_verification_upload_button}
              disabled={isUploading}
              onPress={() => upload(photo)}
              style={styles.wide}
            />
            <Button
              tone="plain"
              text={Strings.real_person_verification_retake_button}
              disabled={isUploading}
              onPress={() => setPhoto(undefined)}
            />
          </>
        ) : (
          isAllowed && (
            <Pressable
              role="button"
              aria-label={Strings.imagePicker_optionsTakePhoto}
              onPress={take}
              style={({ pressed }) => [styles.shutter, pressed && styles.pressed]}
            />
          )
        )}
      </View>
      {isUploading && <LoadingOverlay styles={styles.veil} />}
    </View>
  );
}

const { surface, space, radius } = getTheme();
/**
 * The space between pushes the head to the top and the foot to the bottom; the absolutely placed
 * camera or photo takes no part in that layout.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'space-between', backgroundColor: 'black' },
  head: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: space.l },
  sample: {
    width: 120,
    height: 160,
    borderWidth: 2,
    borderColor: 'white',
    borderRadius: radius.m,
    backgroundColor: surface.high,
  },
  foot: { alignItems: 'center', gap: space.s, paddingHorizontal: space.l },
  wide: { alignSelf: 'stretch' },
  shutter: {
    width: 92,
    height: 92,
    borderWidth: 6,
    borderColor: 'white',
    borderRadius: radius.round,
  },
  pressed: { backgroundColor: 'rgba(255,255,255,0.4)' },
  veil: { top: 0, bottom: 0, backgroundColor: surface.veil },
});
