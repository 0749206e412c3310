/*
 * Shows a card with a message and a button, and under it an empty area that closes the bar when
 * pressed. Both presses go through the same `answer`, which is made from `dismiss`: the button
 * hands its action over, the area hands over nothing.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getTheme, isIphoneX } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { ScreenProps } from '@/platform/navigator/types';
import { Pressable } from '@/platform/pressable';
import { Status } from '@/platform/spoken';
import { Button } from '../Button';
import { useAnswer } from '../dialogs/useAnswer';
import { textStyles } from '../textStyles';

/** A message with one button near the lower edge; see `SnackBarBuilder`. */
export default function OLSnackBar({ message, button, dismiss }: ScreenProps<'views.OLSnackBar'>) {
  const answer = useAnswer(dismiss);
  // `??` puts `Strings.ok` in only when the button's text is null or undefined; an empty text
  // would stay empty.
  return (
    <Status words={message}>
      <View style={styles.card}>
        <Text style={[textStyles.small, styles.message]}>{message}</Text>
        <Button
          tone="plain"
          text={button.text ?? Strings.ok}
          onPress={() => answer(button.onPress)}
          textStyle={styles.button}
        />
      </View>
      <Pressable
        role="button"
        aria-label={Strings.likeTabs_close}
        onPress={() => answer()}
        style={styles.below}
      />
    </Status>
  );
}

const { space, surface, radius, text, linkBlue } = getTheme();
/**
 * `below` holds the card off the lower edge and is the area to press as well: 94 points high if
 * `isIphoneX()` says so, otherwise 60. This is asked once, while the module loads.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: space.m,
    paddingStart: space.l,
    paddingVertical: space.xs,
    borderRadius: radius.m,
    backgroundColor: surface.high,
    boxShadow: '0 8px 24px rgba(0,0,0,0.4)',
  },
  message: { flex: 1, color: text.normal },
  button: { color: linkBlue },
  below: { height: isIphoneX() ? 94 : 60 },
});
