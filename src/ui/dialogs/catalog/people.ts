/*
 * Shows dialogs about other members and about the member's own profile and pictures. Most go
 * through openDialog and hand back its builder; winkAnswerDialog instead replaces the current
 * light box with a registered screen and returns nothing. Callbacks from the caller are tied to
 * single buttons, so leaving a dialog in another way does not run them. The campaign and the
 * profile to edit are read from session.user.
 */
import { Keyboard } from 'react-native';
import { showModalDetect } from '@/core/navigation';
import { session } from '@/core/session/state';
import { getTheme } from '@/core/Theme';
import {
  BrivoCampaignBtn,
  ImageReviewBtn,
  ImproveUserInfoLastStepBtn,
  PromptUpdateInfoBtn,
} from '@/core/tracking/ButtonNames';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { isAndroid, isIOS } from '@/platform/os';
import { ImageAssets } from '../../images';
import { OPENING_MS } from '../LightBoxBuilder';
import { DialogName } from './DialogName';
import { type Action, nothing, openDialog } from './openDialog';

/** Dialogs about other members, and about one's own profile. */
export const people = {
  starIntro: (confirm: Action = nothing, navigator: Navigator) =>
    openDialog(navigator, {
      name: DialogName.StarIntro,
      headerPicture: ImageAssets.img_dialog_banner_unlock_star,
      title: Strings.starIntroDialog_title,
      message: Strings.starIntroDialog_desc,
      actions: [{ text: Strings.overView_confirmCTA, onPress: confirm }],
    }),

  // The title comes from the caller, while the description is fixed. No actions are given, so
  // which buttons appear is left to the builder.
  TopPicksNoLikeDialog: (navigator: Navigator, title: string) =>
    openDialog(navigator, {
      name: DialogName.TopPicksNoLikeTitle,
      title,
      message: Strings.dialogTemplates_topPicksNoLikeDesc,
    }),

  /** Opens the campaign's page, and stays until it is closed. */
  brivoCampaign(openLink: Action = nothing, navigator: Navigator) {
    // The empty object lets the dialog open even without a user or campaign; title, text and
    // button are then undefined. Callers should check for a campaign first.
    const { image_url, title, desc, cta_text } = session.user?.brivoCampaign ?? {};
    // A press on the link button does not close the dialog because of `disableDismiss`. The close
    // button is therefore needed as the way out, and `openLink` can run more than once.
    return openDialog(navigator, {
      name: DialogName.BrivoCampaign,
      headerPicture: image_url ? { uri: image_url } : undefined,
      title,
      message: desc,
      closeButton: true,
      singleAction: {
        text: cta_text,
        buttonName: BrivoCampaignBtn.OpenLink,
        onPress: openLink,
        disableDismiss: true,
      },
    });
  },

  /** The question itself comes in another dialog. */
  winkAnswerDialog(navigator: Navigator) {
    // The `replaced` flag marks this closing as a change of dialogs rather than an answer by the
    // member. It must come before the new light box is shown, or it would close that one.
    navigator.dismissLightBox({ replaced: true });
    // The keyboard would otherwise stay open over the dialog that follows.
    Keyboard.dismiss();
    // The wait of OPENING_MS keeps the closing of one light box and the opening of the next from
    // overlapping. The timer is not kept, so the opening cannot be cancelled once this has run.
    setTimeout(
      () =>
        navigator.showLightBox({
          screen: 'views.WinkAnswerDialog',
          passProps: { name: DialogName.WinkAnswerQuestion },
          style: {
            backgroundBlur: 'none',
            backgroundColor: getTheme().surface.veil,
            tapBackgroundToDismiss: false,
          },
          overrideBackPress: true,
        }),
      OPENING_MS,
    );
  },

  /** Calls require a picture and an intro. `edited` runs when the editor has closed. */
  promptUpdateInfo: (edited: Action, navigator: Navigator) =>
    openDialog(navigator, {
      name: DialogName.PromptUpdateInfo,
      headerIcon: ImageAssets.img_dialog_profile,
      title: Strings.starlistView_optimizationUserInfo,
      message: Strings.starlistView_optimizationUserDesc,
      singleAction: {
        text: Strings.starlistView_optimizationUserGoEdit,
        buttonName: PromptUpdateInfoBtn.Edit,
        // The user is read at the press, so the editor gets the profile as it is then, not as it
        // was when the dialog opened. Back navigation differs by system: iOS hides the back
        // button, and Android gets a left button with the id 'back'.
        onPress: () =>
          showModalDetect(navigator, {
            screen: 'views.UploadAvatarView',
            title: Strings.dialogTempalte_upload_picture,
            backButtonHidden: isIOS,
            overrideBackPress: true,
            navigatorStyle: { navBarHidden: true },
            navigatorButtons: isAndroid ? { leftButtons: [{ id: 'back' }] } : {},
            passProps: {
              user: session.user,
              type: 'edit',
              unmountCallback: edited,
              refresh: nothing,
            },
          }),
      },
    }),

  // Only the danger button runs `discard`. Continuing, or leaving the cancelable dialog without a
  // button, keeps the edits as far as this dialog is concerned.
  improveUserInfoLastStep: (discard: Action = nothing, navigator: Navigator) =>
    openDialog(navigator, {
      name: DialogName.ImproveUserInfoLastStep,
      title: Strings.uploadAvatarView_alert_title,
      message: Strings.uploadAvatarView_alert_desc,
      actions: [
        {
          text: Strings.dismissPost,
          buttonName: ImproveUserInfoLastStepBtn.Cancel,
          tone: 'danger',
          onPress: discard,
        },
        { text: Strings.continuesPost, buttonName: ImproveUserInfoLastStepBtn.Continues },
      ],
      cancelable: true,
    }),

  imageReviewingDialog: (navigator: Navigator) =>
    openDialog(navigator, {
      name: DialogName.ImageReview,
      title: Strings.pictureCell_reviewTitle,
      message: Strings.pictureCell_reviewDesc,
      actions: [{ text: Strings.ok, buttonName: ImageReviewBtn.OK }],
      cancelable: true,
    }),
};
