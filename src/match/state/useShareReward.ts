/*
 * Offers pearls for sharing and confirms them once earned. On mounting the server is asked whether
 * a reward is available, which sets the offer. Sharing opens a dialog, and the reward itself is
 * fetched later, when the LINE event arrives. Offer and hint are separate states, so the offer can
 * go while its hint is still showing.
 */
import { type ComponentProps, useEffect, useState } from 'react';
import { ApiClient } from '@/api/ApiClient';
import { quietly } from '@/core/quietly';
import { renewUser } from '@/core/renewUser';
import { isInTW } from '@/core/session/languages';
import { settings } from '@/core/settings';
import { useEvent } from '@/core/useEvent';
import { usePassing } from '@/core/usePassing';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import type { AppHint } from '@/ui/AppHint';
import { catalog } from '@/ui/dialogs/catalog/catalog';

const PLACE = { share_type: 'mate' } as const;
const REWARDED_MS = 6_000;

type Hint = ComponentProps<typeof AppHint>;

/** Members in Taiwan earn pearls by inviting others through LINE. */
export function useShareReward(navigator: Navigator) {
  /** The pearls on offer, until the member has reacted. */
  const [pearls, setPearls] = useState<number>();
  const [hint, show] = usePassing<Hint>();

  const takeReward = async () => {
    const { success, rewards } = await ApiClient.sharedInstance().fetchShareLinkReward(PLACE);
    // Without a reward the offer stays as it is and no hint appears.
    if (!success || !rewards?.[0]) return;
    const amount = rewards[0].amount ?? 0;
    // Not awaited, so the hint needn't wait for the renewed user.
    quietly(renewUser);
    setPearls(undefined);
    show({ hintText: Strings.formatString(Strings.liveShare_getPearls_hint, amount) }, REWARDED_MS);
  };
  useEvent('lineShareLiveLinkReward', () => {
    if (isInTW()) quietly(takeReward);
  });
  useEffect(() => {
    if (!isInTW()) return;
    quietly(async () => {
      const { success, rewards } = await ApiClient.sharedInstance().checkShareLinkReward(PLACE);
      // A reward without an amount becomes 0, which is still an offer; undefined means there is
      // none.
      if (success && rewards?.[0]) setPearls(rewards[0].amount ?? 0);
    });
  }, []);

  return {
    pearls,
    hint,
    /** Shows a short text over the stage. */
    show,
    forget: () => setPearls(undefined),
    async share() {
      // This callback just withdraws the offer and confirms the copied link; no pearls are granted
      // here.
      (await catalog()).shareMatch(navigator, settings.MATCH_SHARE_URL, () => {
        setPearls(undefined);
        show({ icon: 'icon_check', hintText: Strings.copyLinkHint });
      });
    },
  };
}
