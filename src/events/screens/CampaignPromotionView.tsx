/*
 * Lays a campaign's picture over the screen and closes it by a timer, the close icon or a press
 * that leads on. Whether there is an offer decides its form: without one the picture is tall and
 * leaves after six seconds, with one it is square, has room for text and a button below, and waits
 * for the member.
 */
import { useEffect, useEffectEvent } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { getTheme, hh, ww } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { ScreenProps } from '@/platform/navigator/types';
import { Button } from '@/ui/Button';
import { CloseIcon } from '@/ui/dialogs/CloseIcon';
import { Entering, growing } from '@/ui/dialogs/Entrance';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';

const SHOWN_MS = 6_000;

/** A campaign's picture, which goes by itself. A press leads to its subject. */
export default function CampaignPromotionView({
  picture,
  title,
  offer,
  open,
  close,
}: ScreenProps<'views.CampaignPromotionView'>) {
  // An effect event gives the timer the latest close without making it a dependency, so a parent
  // that passes a new function on each render doesn't start the six seconds over.
  const leave = useEffectEvent(close);
  const stays = offer !== undefined;
  useEffect(() => {
    if (stays) return;
    const timer = setTimeout(() => leave(), SHOWN_MS);
    // Clears the timer when the cover goes away early, so close isn't called a second time for a
    // cover that is already gone.
    return () => clearTimeout(timer);
  }, [stays]);
  // Closes the cover before opening its subject, so that the new screen isn't asked for while the
  // cover still stands above it.
  function follow() {
    close();
    open();
  }
  return (
    <View style={styles.screen}>
      <Entering entrance={growing} settles style={styles.cover}>
        <Tappable aria-label={title ?? Strings.learnMore} onPress={follow}>
          <Image source={{ uri: picture }} style={stays ? styles.low : styles.picture} />
        </Tappable>
        {offer?.text && <Text style={[textStyles.body, styles.text]}>{offer.text}</Text>}
        {offer?.button && <Button text={offer.button} onPress={follow} />}
      </Entering>
      <CloseIcon onPress={close} />
    </View>
  );
}

const { space, radius } = getTheme();
/** Room for the closing button above. */
const WIDTH = Math.min(ww - 64, (hh - 180) / 1.5);
/**
 * On a window of 390 by 844, WIDTH is the smaller of 326 and about 443, so 326, and the tall
 * picture is 489 high. At a height of 600 the second term wins: 280 wide and 420 high, which
 * leaves exactly the 180 set aside.
 */
const picture = { width: WIDTH, borderRadius: radius.l } as const;
/**
 * The full-screen container uses box-none, so presses beside the cover reach what lies beneath,
 * while the cover and its icon still take theirs.
 */
const styles = StyleSheet.create({
  screen: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
  cover: { width: WIDTH, gap: space.l },
  picture: { ...picture, height: 1.5 * WIDTH },
  low: { ...picture, height: WIDTH },
  text: { textAlign: 'center' },
});
