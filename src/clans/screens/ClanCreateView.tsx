/*
 * Gathers a picture, a name and a description for a new clan and founds it once all three are
 * there. The drafts live in this screen's state: the picture comes from the upload hook, the name
 * from a dialog and the description from a pushed screen. The bottom button runs `confirm`, which
 * checks the drafts and hands them to `foundClan`. The screen closes when that succeeds, or when
 * the user's record shows a clan id.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { getTheme } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import { showAddPictureActionSheet } from '@/media/pictures/pick';
import { usePictureUpload } from '@/media/pictures/usePictureUpload';
import { LONGEST_NAME } from '@/models/lengths';
import type { ScreenProps } from '@/platform/navigator/types';
import { isAndroid } from '@/platform/os';
import { toast } from '@/platform/toast';
import { BottomButton } from '@/ui/BottomButton';
import { LateOverlay } from '@/ui/LateOverlay';
import { ReviewNotice } from '@/ui/ReviewNotice';
import { SceneContainer } from '@/ui/SceneContainer';
import { useTell } from '@/ui/useTell';
import { Fact, Written } from '../components/Fact';
import { NewClanPicture } from '../components/NewClanPicture';
import { askForName } from '../state/askForName';
import { checkClanPicture } from '../state/checkClanPicture';
import { foundClan } from '../state/found';
import { useClanChange } from '../state/useClanChange';

export default function ClanCreateView({ navigator }: ScreenProps<'views.ClanCreateView'>) {
  const [image, setImage] = useState('');
  const [name, setName] = useState('');
  const [description, setDescription] = useState('');
  const { tell, hint } = useTell();
  const { isBusy, run } = useClanChange(tell);
  const { upload, progress } = usePictureUpload({
    check: checkClanPicture,
    // Only keeps the path. `foundClan` sends the picture itself after the founding, because the
    // upload needs the clan's id.
    send: async (path) => setImage(path),
  });
  const isChecking = progress !== undefined;
  const hasClan = Boolean(useUser()?.groupConfig?.group_id);
  // It may turn out late that the clan was founded.
  useEffect(() => {
    if (hasClan) navigator.close();
  }, [hasClan, navigator]);

  // `name` is '' at first and not undefined, so `askForName` never makes this dialog cancelable.
  const writeName = () =>
    askForName(
      navigator,
      {
        header: Strings.createFamilyNameTitle,
        description: Strings.clanViewEditNameDesc,
        longest: LONGEST_NAME,
        name,
      },
      setName,
    );
  // The pushed screen calls `setDescription` when it unmounts, so the draft here keeps its old
  // text until then.
  const describe = () =>
    navigator.push({
      screen: 'views.ClanManageEditIntro',
      title: Strings.clanTabDesc,
      passProps: { intro: description, updateClanDesc: setDescription },
    });

  function confirm() {
    // The first gap wins, in the order of the page. With a picture but neither name nor
    // description, the member reads `createFamilyNoName`. Spaces alone count as missing.
    const missing =
      (!image && Strings.createFamilyNoAvatar) ||
      (!name.trim() && Strings.createFamilyNoName) ||
      (!description.trim() && Strings.createFamilyNoDesc);
    if (missing) return isAndroid ? toast(missing) : tell(missing);
    void run(async () => {
      // A refusal returns before `close`, so the drafts stay on the screen for another try.
      if (!(await foundClan({ name, description, image }))) return false;
      navigator.close();
      return true;
    });
  }

  return (
    <SceneContainer>
      <ScrollView contentContainerStyle={styles.page}>
        <NewClanPicture
          address={image}
          isChecking={isChecking}
          onPress={() => showAddPictureActionSheet(navigator, upload)}
        />
        <ReviewNotice />
        <Fact title={Strings.clanViewName} onPress={writeName}>
          <Written text={name} hint={Strings.createFamilyEnterName} />
        </Fact>
        <Fact title={Strings.clanTabDesc} onPress={describe}>
          <Written text={description} hint={Strings.createFamilyEnterDesc} />
        </Fact>
      </ScrollView>
      <BottomButton
        text={Strings.createFamilyConfirmButtonTitle}
        action={confirm}
        disabled={isBusy || isChecking}
      />
      {isBusy && <LateOverlay />}
      {hint}
    </SceneContainer>
  );
}

const { space } = getTheme();
const styles = StyleSheet.create({ page: { gap: space.l, padding: space.l } });
