/*
 * Opens the name dialog and passes the result to `onChange`, at once if it is free and after a
 * second dialog if it costs cans. A member who agrees but has too few cans is sent to the shop,
 * while the name waits in `awaited` until a change of the user shows enough cans.
 */
import { useRef } from 'react';
import { hasCans } from '@/core/hasCans';
import { session } from '@/core/session/state';
import { useEvent } from '@/core/useEvent';
import { Strings } from '@/i18n/Strings';
import { LONGEST_NAME } from '@/models/lengths';
import type { Navigator } from '@/platform/navigator/types';
import { PurchaseController } from '@/purchase/PurchaseController';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { TextDialogBuilder } from '@/ui/dialogs/TextDialogBuilder';
import { mustPayForName, RENAMING_PRICE } from './saveProfile';

interface Nickname {
  name?: string;
  /** The saved name; returning to it is free. */
  savedName?: string;
  onChange: (name: string) => void;
  navigator: Navigator;
}

/** Asks for a new name and, if it costs cans, for consent. The member pays when the profile is saved. */
export function useNickname({ name = '', savedName, onChange, navigator }: Nickname) {
  // A name with the member's consent, until they have bought the cans.
  const awaited = useRef<string>(undefined);
  useEvent('AppCenterUserChanged', () => {
    const canPay = (session.user?.coin ?? 0) >= RENAMING_PRICE;
    // User changes have many causes; without a waiting name or with too few cans this one is
    // ignored, and the name keeps waiting.
    if (awaited.current === undefined || !canPay) return;
    onChange(awaited.current);
    awaited.current = undefined;
  });

  async function offer(next: string) {
    (await catalog()).purchaseNameDialog(async () => {
      if (await hasCans(RENAMING_PRICE)) return onChange(next);
      // Set before the shop opens, so that the purchase finds the name waiting.
      awaited.current = next;
      void new PurchaseController(navigator).showCoin();
    }, navigator);
  }

  function submit(typed: string, shown: string) {
    // A new answer replaces the waiting name; otherwise a later purchase would bring the old one
    // back.
    awaited.current = undefined;
    if (!mustPayForName()) return onChange(typed);
    const next = typed || shown;
    // With Lea saved and Mia in the draft, typing either name costs nothing; Zoe leads to the
    // offer.
    if (next === savedName || next === name) onChange(next);
    else void offer(next);
  }

  return () =>
    new TextDialogBuilder(navigator)
      .setHeader(Strings.userInfo_changeNameDialog)
      .setHeaderDesc(Strings.userInfo_changeNameHintDialog)
      .setMultiline(false)
      .setMaxTextLength(LONGEST_NAME)
      .setCancelable(false)
      .setKeyboardFocus(true)
      .setTextInputDefaultValue(awaited.current ?? name)
      .addActions([{ text: Strings.cancel }, { text: Strings.send, onPress: submit }])
      .show();
}
