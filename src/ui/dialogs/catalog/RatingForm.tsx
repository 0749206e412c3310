/*
 * Collects a rating and sends it to the server together with the place where it was asked.
 * Pressing a star only changes the state; one of the two buttons starts `send`, which waits for
 * the request and then passes the number to `done`. The caller decides there what follows.
 */
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { ApiClient } from '@/api/ApiClient';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Button } from '../../Button';
import { ImageAssets } from '../../images';
import { Toggle } from '../../Toggle';
import { Content, Words } from './Content';

const STARS = [1, 2, 3, 4, 5];

interface RatingFormProps {
  /** Where in the app it was asked. */
  position: string;
  /** Runs after the server's answer, or after a failure. */
  done: (stars: number) => void;
}

/** Up to five stars. */
export function RatingForm({ position, done }: RatingFormProps) {
  // 0 means that no star is chosen, which keeps the submit button disabled. With 3, the first
  // three stars turn gold but only the third is the checked radio.
  const [stars, setStars] = useState(0);
  const [isSending, setSending] = useState(false);
  // Takes the number as an argument because the button without feedback sends 0 even if stars are
  // already lit.
  async function send(chosen: number) {
    // Not set back afterwards, so the form stays in its sending state until it is removed.
    setSending(true);
    // Never rejects.
    await ApiClient.sharedInstance().submitMyRating(chosen, position);
    // Also runs with 0, so the caller must expect an answer without a rating.
    done(chosen);
  }

  return (
    <Content style={styles.form}>
      <Words>{Strings.appStoreRating_desc}</Words>
      <View role="radiogroup" style={styles.stars}>
        {STARS.map((star) => (
          <Toggle
            key={star}
            role="radio"
            label={'★'.repeat(star)}
            checked={star === stars}
            onPress={() => setStars(star)}
            style={styles.touch}
          >
            <Image
              source={ImageAssets.rating_star}
              style={[styles.star, { tintColor: star <= stars ? GOLD : text.faint }]}
            />
          </Toggle>
        ))}
      </View>
      <Button
        text={Strings.appStoreRating_submit}
        disabled={stars === 0}
        busy={isSending}
        onPress={() => send(stars)}
        style={styles.submit}
      />
      <Button
        tone="plain"
        text={Strings.appStoreRating_noFeedback}
        disabled={isSending}
        onPress={() => send(0)}
      />
    </Content>
  );
}

const GOLD = 'rgba(255, 186, 54, 1)';
const { space, touch, text } = getTheme();
const styles = StyleSheet.create({
  form: { paddingHorizontal: space.l, paddingBottom: 0 },
  stars: { flexDirection: 'row', gap: space.s },
  touch: { width: touch, height: touch, alignItems: 'center', justifyContent: 'center' },
  star: { width: 41, height: 41 },
  submit: { alignSelf: 'stretch' },
});
