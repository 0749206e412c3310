/*
 * Asks for a rating on a card over a veil. Declining just closes it; agreeing claims the cans,
 * opens the store page and closes. The card appears only when a `scene` is given, and otherwise
 * only the veil is drawn.
 */
import { StyleSheet, Text, View } from 'react-native';
import { underWhite } from '@/core/contrast';
import { openStorePage } from '@/core/otherApps';
import { quietly } from '@/core/quietly';
import { getTheme } from '@/core/Theme';
import { useOneAtATime } from '@/core/useOneAtATime';
import { Strings } from '@/i18n/Strings';
import type { ScreenProps } from '@/platform/navigator/types';
import { Button } from '@/ui/Button';
import { Alerts } from '@/ui/dialogs/Alerts';
import { textStyles } from '@/ui/textStyles';
import { claimFavour } from '../state/claims';

/** Asks for five stars at a good moment, and gives cans for them. */
export default function RatingView({ scene, closeModal }: ScreenProps<'views.RatingView'>) {
  // `isBusy` puts the button in its busy state while `once` holds the claim, so one claim runs at
  // a time.
  const { isBusy, once } = useOneAtATime();
  const rate = () =>
    once(async () => {
      // The claim must succeed first. If it throws, the store isn't opened and the card stays, so
      // the member can try again after the alert.
      await claimFavour('rating');
      // Not awaited, so the card closes without waiting for the store page.
      quietly(openStorePage);
      closeModal();
    }).catch(Alerts.failure);
  return (
    <View style={styles.layer}>
      {scene && (
        <View style={styles.card}>
          <Text style={[textStyles.title, styles.text]}>{Strings.ratingCardTitle}</Text>
          <Text style={[textStyles.body, styles.text]}>{Strings.ratingCardText}</Text>
          <View style={styles.buttons}>
            <Button
              text={Strings.ratingCardNo}
              onPress={closeModal}
              style={{ ...styles.button, ...styles.no }}
            />
            <Button
              text={Strings.ratingCardYes}
              busy={isBusy}
              onPress={rate}
              style={{ ...styles.button, ...styles.yes }}
            />
          </View>
        </View>
      )}
    </View>
  );
}

const { space, radius, surface } = getTheme();
/**
 * The card is white whatever the theme, so its text has a fixed dark colour instead of one from
 * the theme.
 */
const styles = StyleSheet.create({
  layer: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: surface.veil,
  },
  card: {
    width: 280,
    minHeight: 200,
    justifyContent: 'space-between',
    gap: space.m,
    padding: space.l,
    borderRadius: radius.xl,
    backgroundColor: 'white',
  },
  text: { color: '#17151B', textAlign: 'center' },
  buttons: { flexDirection: 'row', gap: space.s },
  button: { flex: 1, paddingHorizontal: space.s },
  no: { backgroundColor: '#6B6870' },
  yes: { backgroundColor: underWhite('#07a558') },
});
