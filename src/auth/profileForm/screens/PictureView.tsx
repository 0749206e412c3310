/*
 * Lets a newcomer pick a picture, uploads it at once and keeps the service's reply in local state.
 * The reply holds the plain picture and its blurred versions, which are shown as a preview.
 * Nothing reaches the form until the check mark is pressed: accept hands both parts to setPicture
 * and closes the screen, whereas the close button only pops. A further pick replaces the previous
 * reply.
 */
import { useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ApiClient } from '@/api/ApiClient';
import { getTheme, ww } from '@/core/Theme';
import { useScreenView } from '@/core/tracking/useScreenView';
import { Strings } from '@/i18n/Strings';
import { pickNewcomersPicture } from '@/media/pictures/dialogs';
import { usePictureUpload } from '@/media/pictures/usePictureUpload';
import type { ScreenProps } from '@/platform/navigator/types';
import { Button } from '@/ui/Button';
import { Icon } from '@/ui/Icon';
import { BarButton } from '@/ui/navbar/BarButton';
import { PercentProgress } from '@/ui/PercentProgress';
import { textStyles } from '@/ui/textStyles';
import { DuskScene } from '../../components/DuskScene';
import type { RegisteredPictures } from '../state/RegisteredPictures';

export interface PictureScreenProps {
  /**
   * Called at most once per press of the check mark, just before the screen closes; the plain
   * picture comes first, then the blurred set.
   */
  setPicture: (normal: RegisteredPictures['normal'], blur: RegisteredPictures['blur']) => void;
}

/** Uploads the picture for the form, and shows how others will see it, blurred and clear. */
export default function PictureView({ navigator, setPicture }: ScreenProps<'views.PictureView'>) {
  useScreenView('PictureView');
  // Undefined until an upload has succeeded, which hides both the preview and the check mark, so
  // an empty result cannot be accepted.
  const [pictures, setPictures] = useState<RegisteredPictures>();
  // progress is undefined when there is nothing to show. The overlay tests for undefined and not
  // for falsiness, because 0 is a real value at the start of an upload.
  const { upload, progress } = usePictureUpload({
    // The state is set only after the request has resolved; if it fails, the pictures of an
    // earlier upload stay in place.
    send: async (path, onProgress) =>
      setPictures(await ApiClient.sharedInstance().picturesForRegister(path, onProgress)),
  });
  // The form pushes this screen with its navigation bar hidden, so the bar drawn here has to keep
  // clear of the status area itself.
  const { top } = useSafeAreaInsets();

  function accept() {
    setPicture(pictures?.normal, pictures?.blur);
    navigator.pop();
  }

  // The empty object lets this line run before the first upload. The order in the row below
  // matters, for the label comes from the position: blur2 is 0 * 50 = 0%, blur1 is 50% and clear
  // is 100%.
  const { blur2, blur1, clear } = pictures?.blur ?? {};
  return (
    <DuskScene>
      <View style={[styles.bar, { paddingTop: top }]}>
        <BarButton label={Strings.likeTabs_close} onPress={() => navigator.pop()}>
          <Icon name="icon_close" />
        </BarButton>
        {pictures && (
          <BarButton label={Strings.done} onPress={accept}>
            <Icon name="icon_check" color={olGreen} />
          </BarButton>
        )}
      </View>
      <View style={styles.page}>
        <Text role="heading" style={textStyles.large}>
          {Strings.starPlayTitle}
        </Text>
        {pictures && (
          <View style={styles.preview}>
            <Text style={textStyles.small}>{Strings.preview}</Text>
            <View style={styles.row}>
              {[blur2, blur1, clear].map((picture, step) => (
                <View key={picture?.thumb?.url ?? step} style={styles.example}>
                  <Image source={{ uri: picture?.thumb?.url }} style={styles.picture} />
                  <Text style={textStyles.small}>{`${step * 50}%`}</Text>
                </View>
              ))}
            </View>
          </View>
        )}
        <Button
          tone="plain"
          text={Strings.pickProfilePicture}
          onPress={() => pickNewcomersPicture(upload)}
          style={styles.choose}
          textStyle={styles.white}
        />
      </View>
      <PercentProgress isVisible={progress !== undefined} progress={progress ?? 0} />
    </DuskScene>
  );
}

/**
 * Three pictures share what is left of ww after 60 for gaps and margins: a ww of 390 gives (390 -
 * 60) / 3 = 110 each. Half of it as the radius makes them round.
 */
const SIDE = (ww - 60) / 3;
const { olGreen, surface, space, radius } = getTheme();
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: space.s },
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space.xxl },
  preview: { alignItems: 'center', gap: space.m },
  row: { flexDirection: 'row', gap: space.m },
  example: { alignItems: 'center', gap: space.s },
  picture: { width: SIDE, height: SIDE, borderRadius: SIDE / 2, backgroundColor: surface.fill },
  choose: { width: 200, borderWidth: 1, borderColor: 'white', borderRadius: radius.round },
  white: { color: 'white' },
});
