/*
 * Puts a general dialog together from its settings: head, message, checkbox, options and buttons
 * in one card. `useOpenDialog` supplies the state and the press functions, and the parts get them
 * from this one object, so a choice made in the options is known to the buttons. `closeButton`
 * puts a close icon outside the card and `hasCross` one inside it; both lead to `pressClose`.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { useBackHandler } from '@/core/useBackHandler';
import type { ScreenProps } from '@/platform/navigator/types';
import { Checkbox } from '../Checkbox';
import { CloseSheet } from '../panel/headParts';
import { DialogButtons } from './DialogButtons';
import { DialogHead } from './DialogHead';
import { DialogMessage } from './DialogMessage';
import { DIALOG_WIDTH, DialogPlace } from './DialogPlace';
import type { DialogSettings } from './DialogSettings';
import { OptionList } from './OptionList';
import { useOpenDialog } from './useOpenDialog';

/** The app's general dialog; `DialogBuilder` opens it. */
export default function OLDialog({ settings, dismiss }: ScreenProps<'views.OLDialog'>) {
  const dialog = useOpenDialog(settings, dismiss);
  // The default makes the back handler below return a real boolean.
  const { entrance, cardStyle, borderColors, checkbox, options, hasCross = false } = settings;
  // Returning true reports the key as handled. Without a cross this handler does nothing and
  // returns false.
  useBackHandler(() => {
    if (hasCross) dialog.pressClose();
    return hasCross;
  });
  return (
    <>
      <DialogPlace entrance={entrance} close={settings.closeButton ? dialog.pressClose : undefined}>
        <Frame colors={borderColors}>
          <View style={[styles.card, cardStyle]}>
            <DialogHead settings={settings} countDown={dialog.countDown} />
            <DialogMessage settings={settings} dialog={dialog} dismiss={dismiss} />
            {checkbox && (
              <View style={styles.checkbox}>
                <Checkbox label={checkbox} checked={dialog.checked} onChange={dialog.setChecked} />
              </View>
            )}
            {options && (
              <OptionList
                options={options}
                selected={dialog.seletedIndex}
                onSelect={dialog.select}
              />
            )}
            <DialogButtons settings={settings} dialog={dialog} />
            {hasCross && (
              <View style={styles.cross}>
                <CloseSheet onPress={dialog.pressClose} />
              </View>
            )}
          </View>
        </Frame>
      </DialogPlace>
      {entrance && settings.entranceBackground?.()}
    </>
  );
}

/**
 * Draws the border as a gradient behind the card, which shows through 1 unit of padding. Without
 * colours the card is returned as it is, with no wrapper.
 */
function Frame({
  colors,
  children,
}: {
  colors: DialogSettings['borderColors'];
  children: ReactNode;
}) {
  if (!colors) return children;
  return (
    <LinearGradient colors={colors} style={styles.frame}>
      {children}
    </LinearGradient>
  );
}

const { surface, radius, space } = getTheme();
/**
 * The frame's radius is 1 more than the card's, as much as its padding, so that the border keeps
 * its width around the corners. `cardStyle` comes after `card` and can override its width or
 * colour; a radius changed there needs a matching frame.
 */
const styles = StyleSheet.create({
  card: {
    width: DIALOG_WIDTH,
    paddingBottom: space.l,
    borderRadius: radius.xl,
    backgroundColor: surface.high,
  },
  frame: { padding: 1, borderRadius: radius.xl + 1 },
  cross: { position: 'absolute', top: space.s, end: space.s },
  checkbox: { paddingHorizontal: space.xl, paddingBottom: space.s },
});
