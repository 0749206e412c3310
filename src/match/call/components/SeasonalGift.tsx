/*
 * Decides on mounting whether a gift will come, waits, shows it for a while and lets the member
 * claim it. The stored count ties these steps together: a showing that runs out adds one, a claim
 * jumps past the limit, and from the limit on no gift is scheduled. Two timers drive it, one for
 * coming and one for leaving, and they are cancelled in different places.
 */
import { useEffect, useRef, useState } from 'react';
import { Image, StyleSheet, Vibration } from 'react-native';
import { ApiClient } from '@/api/ApiClient';
import { quietly } from '@/core/quietly';
import { session } from '@/core/session/state';
import { useOneAtATime } from '@/core/useOneAtATime';
import { Strings } from '@/i18n/Strings';
import { CallEngine } from '@/media/calling/CallEngine';
import { Loop } from '@/platform/loop';
import type { Navigator } from '@/platform/navigator/types';
import { Pressable } from '@/platform/pressable';
import { storage } from '@/platform/storage';
import { Alerts } from '@/ui/dialogs/Alerts';
import { openDialog } from '@/ui/dialogs/catalog/openDialog';
import { Entering } from '@/ui/dialogs/Entrance';
import { ImageAssets } from '@/ui/images';

/** Counts the gifts that this device has shown without a claim. */
const KEY = 'xmas_gift';
const MOST = 3;
/**
 * Above MOST, so one stored number can say both how often the gift was shown and that it was
 * claimed.
 */
const CLAIMED = 4;
const CHANCE = 0.7;
const COMES_MS = 300_000;
const STAYS_MS = 15_000;
const VIBRATION_MS = 1_000;

const countGifts = async () => Number((await storage.get(KEY)) ?? 0);
const keepCount = (count: number) => quietly(() => storage.set(KEY, String(count)));

/** In its season a gift may appear after five minutes, for a few seconds. */
export function SeasonalGift({ navigator }: { navigator: Navigator }) {
  const [isShown, setShown] = useState(false);
  const { isBusy, once } = useOneAtATime();
  const leaving = useRef<ReturnType<typeof setTimeout>>(undefined);

  useEffect(() => {
    // Reading the count is asynchronous; the flag stops a timer from being set after the cleanup
    // has already run.
    let isOpen = true;
    let coming: ReturnType<typeof setTimeout>;
    function come(count: number) {
      setShown(true);
      Vibration.vibrate(VIBRATION_MS);
      CallEngine.sharedInstance().playXmasEffect();
      // Counts even when the call ends earlier.
      leaving.current = setTimeout(() => {
        setShown(false);
        keepCount(count + 1);
      }, STAYS_MS);
    }
    // A draw of 0.5 passes and one of 0.8 does not; it is made once for each mount.
    if (session.user?.enableXmasGift && Math.random() <= CHANCE)
      quietly(async () => {
        const count = await countGifts();
        // The stored counts 0, 1 and 2 still allow a gift; 3 and the claimed 4 do not.
        if (isOpen && count < MOST) coming = setTimeout(() => come(count), COMES_MS);
      });
    // Spares the leaving timer, which has to run on for the showing to be counted.
    return () => {
      isOpen = false;
      clearTimeout(coming);
    };
  }, []);

  /** A press in time keeps the gift on the screen, even when claiming it fails. */
  async function claim() {
    // Must come before the request: otherwise the timer could hide the gift meanwhile, or write
    // count + 1 over the claimed mark later.
    clearTimeout(leaving.current);
    try {
      await ApiClient.sharedInstance().redeemXmasBadge();
    } catch (error) {
      // Nothing is stored on this path, so the showing is not counted and another press can try
      // again.
      return Alerts.failure(error);
    }
    setShown(false);
    keepCount(CLAIMED);
    openDialog(navigator, {
      headerPicture: ImageAssets.img_dialog_banner_xams,
      title: Strings.matchView_xmasGiftTitle,
      message: Strings.matchView_xmasGiftDesc,
      actions: [{ text: Strings.matchView_xmasGiftConfirm }],
    });
  }

  if (!isShown) return null;
  return (
    <Entering entrance={{ animate: { scale: 0.01 }, duration: 300 }} settles style={styles.place}>
      <Pressable
        role="button"
        aria-label={Strings.xmasBubble_desc}
        aria-busy={isBusy}
        onPress={() => once(claim)}
      >
        <Image source={ImageAssets.img_xmas_explosion} style={styles.light} />
        <Loop from={{ opacity: 1 }} to={{ opacity: 0.8 }} ms={800} swings style={styles.gift}>
          <Image source={ImageAssets.img_xams_gift} style={styles.picture} />
        </Loop>
      </Pressable>
    </Entering>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', top: '40%', start: 16, width: 128, height: 140 },
  light: { width: 128, height: 140 },
  gift: { position: 'absolute', top: 24, start: 23 },
  picture: { width: 82, height: 92, transform: [{ rotate: '15deg' }] },
});
