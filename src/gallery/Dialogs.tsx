import { ScrollView } from 'react-native';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { ActionSheet } from '@/ui/dialogs/ActionSheet';
import { Alerts } from '@/ui/dialogs/Alerts';
import { DialogBuilder } from '@/ui/dialogs/DialogBuilder';
import { SheetDialogBuilder } from '@/ui/dialogs/SheetDialogBuilder';
import { ImageAssets } from '@/ui/images';
import { GalleryButton } from './GalleryButton';

export default function Dialogs({ navigator }: { navigator: Navigator }) {
  const dialogs = {
    General: () =>
      new DialogBuilder(navigator)
        .setHeaderIcon(ImageAssets.img_dialog_gotmatch)
        .setTitle(Strings.promMatchDialog_title)
        .setMessage(Strings.promMatchDialog_desc)
        .addActions([{ text: Strings.cancel }, { text: Strings.ok }])
        .setCheckboxContent(Strings.forumlistView_autoPurchase)
        .setCancelable(true)
        .show(),
    Share: () =>
      new DialogBuilder(navigator)
        .setTitle(Strings.shareTabText)
        .setTabShare('https://orlem.example/tab')
        .addAction({ text: Strings.cancel })
        .show(),
    Countdown: () =>
      new DialogBuilder(navigator)
        .setTitle(Strings.matchHint)
        .setSubTitle(Strings.starInvitationSubtitle)
        .setTitleContainerStyles({ backgroundColor: '#0090ff', paddingBottom: 16 })
        .setMessage('Mina, 24')
        .setDismissCountDown(10)
        .setCloseButton(true)
        .addSingleAction({ text: Strings.matchDialogStart })
        .show(),
    Prompt: () =>
      Alerts.prompt('School e-mail', 'Where do you study?', Strings.send, () => {}, navigator, 254),
    'Action sheet': () =>
      ActionSheet.show(
        { title: 'Report', items: ['Nudity', 'Violence', 'Spam'] },
        () => {},
        navigator,
      ),
    Sheet: () =>
      new SheetDialogBuilder(navigator)
        .setHeader('Why?')
        .setHeaderDesc('Nobody learns that it was you.')
        .setHeaderColor('#EE1060')
        .setItemIcon('icon_report')
        .setItems(['Rude', 'Silent', { type: 'switch', onPress: () => {} }])
        .setCancelable(true)
        .show(),
  };
  return (
    <ScrollView>
      {Object.entries(dialogs).map(([name, open]) => (
        <GalleryButton key={name} text={name} onPress={open} />
      ))}
    </ScrollView>
  );
}
