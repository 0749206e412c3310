/*
 * Opens the dialogs that tell a member about verification or lead them into it. Most of the paths
 * to a phone number share the Later and Verify buttons of `laterOrVerify` and end in
 * `verifyPhone`, while `forumFacebookVerified` first chooses between phone and Facebook. The
 * school and email entries only inform, or hand control to an action of the caller. The dialogs
 * themselves mark nobody as verified: that is left to the functions their buttons start.
 */
import { NativeBridge } from '@/core/NativeBridge';
import { session } from '@/core/session/state';
import { settings } from '@/core/settings';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { outsideSignIn } from '@/platform/outsideSignIn';
import { ImageAssets } from '../../images';
import { textStyles } from '../../textStyles';
import type { DialogAction } from '../DialogAction';
import type { DialogSettings } from '../DialogSettings';
import { Content, Words } from './Content';
import { openDialog } from './openDialog';
import { permissions } from './permissions';
import { verifyByFacebook } from './verifyByFacebook';
import { verifyPhone } from './verifyPhone';

/**
 * Settings to spread into a dialog that supplies its own title and message. Later has no handler,
 * so it starts nothing. Without `props`, `verifyPhone` receives undefined and falls back to its
 * empty default.
 */
const laterOrVerify = (
  navigator: Navigator,
  props?: Parameters<typeof verifyPhone>[1],
): DialogSettings => ({
  actions: [
    { text: Strings.later },
    { text: Strings.forumVerifyStart, onPress: () => verifyPhone(navigator, props) },
  ],
  cancelable: true,
});

/** Verification, which some features require. */
export const verification = {
  schoolEmailVerified: (navigator: Navigator) =>
    openDialog(navigator, {
      title: Strings.schoolEmailVerifiedDialog_title,
      message: Strings.schoolEmailVerifiedDialog_desc,
      cancelable: true,
    }),

  // The email comes before the navigator here and in `emailVerify`, and is put into the message by
  // `formatString`.
  schoolEmailVerifing: (email: string, navigator: Navigator) =>
    openDialog(navigator, {
      headerIcon: ImageAssets.img_cat_permission,
      title: Strings.schoolEmailVerifingDialog_title,
      message: Strings.formatString(Strings.schoolEmailVerifingDialog_desc, email),
      cancelable: true,
    }),

  // The caller supplies the only button, so this entry decides nothing about how the verification
  // starts.
  verifySchoolMatchHint: (action: DialogAction, navigator: Navigator) =>
    openDialog(navigator, {
      headerIcon: ImageAssets.img_cat_permission,
      title: Strings.verifySchoolMatchHintDialog_title,
      message: Strings.verifySchoolMatchHintDialog_message,
      actions: [action],
      cancelable: true,
    }),

  emailVerify: (email: string, navigator: Navigator) =>
    openDialog(navigator, {
      headerIcon: ImageAssets.img_cat_permission,
      title: Strings.emailVerifyDialog_title,
      message: Strings.formatString(Strings.emailVerifyDialog_desc, email),
      actions: [{ text: Strings.emailVerifyDialog_cta }],
      cancelable: true,
    }),

  guestVerified: (navigator: Navigator) =>
    openDialog(navigator, {
      title: Strings.guestVerifyTitle,
      message: Strings.guestVerifyHint,
      ...laterOrVerify(navigator),
    }),

  // Offers no Later and sets no `cancelable`, unlike the entries that spread `laterOrVerify`. The
  // caller words the title and the message.
  matchSMSVerificationDialog: (navigator: Navigator, title: string, message: string) =>
    openDialog(navigator, {
      name: 'matchSMSVerificationDialog',
      headerIcon: ImageAssets.img_cat_permission,
      title,
      message,
      singleAction: { text: Strings.forumVerifyStart, onPress: () => verifyPhone(navigator) },
    }),

  /**
   * By phone if that is enabled or Facebook can't be used, otherwise with a Facebook account. `source` is "Live" in
   * live rooms.
   */
  async forumFacebookVerified(navigator: Navigator, source?: string) {
    // The member's flag wins even where Facebook could be asked. Without a user the flag is
    // undefined, so `canAskFacebook` alone decides. This way passes `shouldPopView` on to the
    // phone page, which `forumVerified` does not, although both show the same texts.
    if (session.user?.enableForumSmsVerification || !outsideSignIn.canAskFacebook(settings))
      return openDialog(navigator, {
        title: Strings.forumVerifyTitle,
        message: Strings.forumVerifyHint,
        ...laterOrVerify(navigator, { shouldPopView: true }),
      });

    // Android always allows it.
    if ((await NativeBridge.requestTrackingPermission()) !== 'Allow')
      return permissions.guideToEnabledTrackingPermission(navigator);

    // Only the exact text "Live" selects the live wording; "live" or a missing source gets the
    // forum's.
    const isLive = source === 'Live';
    // Reached only after tracking was allowed: with any other answer the member gets the guide to
    // that permission, and this dialog is not opened.
    return openDialog(navigator, {
      title: isLive
        ? Strings.liveFacebookVerifiedDialog_title
        : Strings.forumFacebookVerifiedDialog_title,
      // A layout instead of a plain `message`, because the second paragraph has the smaller
      // caption style.
      messageLayout: () => (
        <Content>
          <Words>
            {isLive
              ? Strings.liveFacebookVerifiedDialog_desc
              : Strings.forumFacebookVerifiedDialog_desc}
          </Words>
          <Words style={textStyles.caption}>{Strings.forumFacebookVerifiedDialog_subDesc}</Words>
        </Content>
      ),
      singleAction: {
        text: Strings.forumFacebookVerifiedDialog_button,
        // The promise is not awaited here; `verifyByFacebook` tells the member the outcome in its
        // own notices.
        onPress: () => verifyByFacebook(navigator),
      },
      cancelable: true,
    });
  },

  forumVerified: (navigator: Navigator) =>
    openDialog(navigator, {
      title: Strings.forumVerifyTitle,
      message: Strings.forumVerifyHint,
      ...laterOrVerify(navigator),
    }),

  followVerified: (navigator: Navigator) =>
    openDialog(navigator, {
      title: Strings.dialogTempalte_followVerifyTitle,
      message: Strings.dialogTempalte_followVerifyHint,
      ...laterOrVerify(navigator),
    }),
};
