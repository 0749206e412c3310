/*
 * Lets a member report a partner with a fixed reason or one in their own words. The sheet of
 * reasons leads straight to `send`, or first to a text dialog for the free reason. `settle` tells
 * the caller the outcome without waiting for the server, while the report is retried in the
 * background.
 */
import { ApiClient } from '@/api/ApiClient';
import { retryUntilAnswered } from '@/api/retry';
import { isRefusal } from '@/api/ServerError';
import { Strings } from '@/i18n/Strings';
import type { Mate } from '@/models/Mate';
import type { Navigator } from '@/platform/navigator/types';
import { ImageAssets } from '../../images';
import { Alerts } from '../Alerts';
import { reasonSheet } from '../reasonSheet';
import { TextDialogBuilder } from '../TextDialogBuilder';
import type { Action } from './openDialog';

/**
 * The order must match the first two options of the sheet, since the chosen index is looked up
 * here.
 */
const codes = ['pervert', 'scammer'] as const;

/**
 * Asks for the reason of reporting a partner. `settle` runs once that is decided, reported or not. `block` adds
 * blocking as an alternative.
 */
export function reportPartner(
  mate: Mate,
  settle: (isReported: boolean) => void,
  navigator: Navigator,
  block?: Action,
): void {
  // Only a refusal by the server is shown to the member; other errors are dropped silently.
  const send = (reason: { reason_code: string; reason?: string }) => {
    settle(true);
    // The call ends even without a connection. The report is sent when there is one.
    retryUntilAnswered(() =>
      ApiClient.sharedInstance().sendHangupReport(mate.id ?? '', reason),
    ).catch((error) => isRefusal(error) && Alerts.failure(error));
  };
  // `settle` waits until this text is sent or the dialog is left, as choosing "other" decides
  // nothing yet.
  const askForReason = () =>
    new TextDialogBuilder(navigator)
      .setHeader(Strings.hangupResponseAction_otherReason)
      .setHeaderDesc(Strings.hangupResponseAction_otherReasonDesc)
      .setReturnKeyType('default')
      .setCancelable(false)
      .setKeyboardFocus(true)
      .setLeaveCallback(() => settle(false))
      .addAction({
        text: Strings.send,
        onPress: (reason) => send({ reason_code: 'other', reason }),
      })
      .show();

  reasonSheet(navigator)
    .setCancelable(false)
    .addOptions([
      { text: Strings.hangupResponseAction_pervert, icon: ImageAssets.img_avatar_pervet },
      { text: Strings.hangupResponseAction_cheat, icon: ImageAssets.img_avatar_swindler },
      { text: Strings.hangupResponseAction_other, icon: ImageAssets.img_avatar_undefined },
      ...(block
        ? [{ text: Strings.reportUserAlert_blockTitle, icon: ImageAssets.img_avatar_default }]
        : []),
    ])
    .setCancelButtonCallback(() => settle(false))
    .setLeaveCallback(() => settle(false))
    .setSelectCallback((index) => {
      // Indexes 0 and 1 find a code and are sent at once. Index 2 equals `codes.length` and asks
      // for a text; index 3 exists only with `block` and runs it. A new fixed reason therefore
      // needs a code and an option at the same position.
      const code = codes[index];
      if (code) send({ reason_code: code });
      else if (index === codes.length) askForReason();
      else block?.();
    })
    .show();
}
