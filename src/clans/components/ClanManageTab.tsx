/*
 * Shows the clan's picture, name, description and badge as rows, and a button to leave.
 * `forLeader` gives the first three a press handler only for the president, while the badge row
 * opens for everybody. Renaming and leaving share one `run`, so the button to leave is busy during
 * either. Pictures go through `usePictureUpload` instead, and a description is sent from its own
 * edit screen through a callback.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Strings } from '@/i18n/Strings';
import { showAddPictureActionSheet } from '@/media/pictures/pick';
import { usePictureUpload } from '@/media/pictures/usePictureUpload';
import type { Clan } from '@/models/Clan';
import { LONGEST_NAME } from '@/models/lengths';
import { alert } from '@/platform/alerts';
import { Button } from '@/ui/Button';
import { ClanBadgeImage } from '@/ui/badges/ClanBadgeImage';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { PercentProgress } from '@/ui/PercentProgress';
import { textStyles } from '@/ui/textStyles';
import { askForName } from '../state/askForName';
import { checkClanPicture } from '../state/checkClanPicture';
import { isPresident } from '../state/clanRules';
import { describeClan, leaveClan, renameClan, sendPicture } from '../state/lead';
import { useClanChange } from '../state/useClanChange';
import { ClanFace, isUnderReview } from './ClanFace';
import { Fact } from './Fact';
import { LoadedClan } from './LoadedClan';
import type { ClanTabProps } from './OwnClan';

/** The clan's profile, which its leader can edit, and the button to leave. */
export function ClanManageTab({ navigator, tell }: ClanTabProps) {
  const { isBusy, run } = useClanChange(tell);
  const { upload, progress } = usePictureUpload({ check: checkClanPicture, send: sendPicture });

  async function changePicture(clan: Clan) {
    // While a picture is under review the leader gets a dialog about it and can't choose another
    // one.
    if (isUnderReview(clan)) (await catalog()).imageReviewingDialog(navigator);
    else showAddPictureActionSheet(navigator, upload);
  }
  const rename = () =>
    askForName(
      navigator,
      {
        header: Strings.clanViewEditName,
        description: Strings.clanViewEditNameDesc,
        longest: LONGEST_NAME,
      },
      (name) => void run(() => renameClan(name)),
    );
  // The description that could not be saved, or undefined when there is none.
  const [unsaved, setUnsaved] = useState<string>();
  // The edit screen starts with the unsaved text if there is one. `??` lets an empty text count
  // too: after a failed attempt to clear the description, the screen opens empty and not with the
  // old words.
  const describe = ({ description }: Clan) =>
    navigator.push({
      screen: 'views.ClanManageEditIntro',
      title: Strings.clanTabDesc,
      passProps: {
        intro: unsaved ?? description,
        // A success clears the unsaved text, so the next visit starts from the clan's own
        // description. A falsy result keeps the text: if "New words" is not taken, the screen
        // opens with "New words" again.
        updateClanDesc: async (text) => setUnsaved((await describeClan(text)) ? undefined : text),
      },
    });
  const openBadge = () =>
    navigator.push({ screen: 'views.ClanBadgeSettingView', title: Strings.clanViewBadge });
  // Nothing is sent before the member accepts; the other button has no handler and just closes the
  // alert.
  const askToLeave = () =>
    alert(Strings.clanViewLeaveCheck, '', [
      { text: Strings.reject, style: 'cancel' },
      { text: Strings.accept, style: 'destructive', onPress: () => void run(leaveClan) },
    ]);

  // Gives undefined to everybody but the president, so their rows get no handler at all. The role
  // is read on each render, not at the press.
  const forLeader = (change: () => void) => (isPresident() ? change : undefined);
  // The progress stands outside `LoadedClan`, so it doesn't depend on what that shows. It tests
  // for undefined, so an upload at 0 is visible as well.
  return (
    <View style={styles.tab}>
      <LoadedClan>
        {(clan) => (
          <>
            <Fact
              title={Strings.clanViewAvatar}
              onPress={forLeader(() => void changePicture(clan))}
            >
              <ClanFace clan={clan} size={80} isLeader={isPresident()} />
            </Fact>
            <Fact title={Strings.clanViewName} onPress={forLeader(rename)}>
              <Text numberOfLines={1} style={textStyles.strong}>
                {clan.name}
              </Text>
            </Fact>
            <Fact title={Strings.clanTabDesc} onPress={forLeader(() => describe(clan))}>
              <Text numberOfLines={3} style={textStyles.body}>
                {clan.description}
              </Text>
            </Fact>
            <Fact title={Strings.clanViewBadge} onPress={openBadge}>
              <Badge clan={clan} />
            </Fact>
            <Button tone="danger" text={Strings.clanViewLeave} busy={isBusy} onPress={askToLeave} />
          </>
        )}
      </LoadedClan>
      <PercentProgress isVisible={progress !== undefined} progress={progress ?? 0} />
    </View>
  );
}

function Badge({ clan }: { clan: Clan }) {
  // A clan without a skin or badge gives an empty object here, so both fields are undefined and
  // the next line handles it.
  const { url, text } = clan.skinInfo?.group_badge ?? {};
  if (!url) return <Text style={textStyles.body}>{Strings.clanBadgeNotGet}</Text>;
  // `||` and not `??`, so a badge with an empty text also gets the words for no name.
  return <ClanBadgeImage url={url} text={text || Strings.clanBadgeNoName} />;
}

const styles = StyleSheet.create({ tab: { flex: 1 } });
