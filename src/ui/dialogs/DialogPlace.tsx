import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { getTheme, ww } from '@/core/Theme';
import { BELOW_CLOSE_ICON, CloseIcon } from './CloseIcon';
import { Entering, type Entrance, growing } from './Entrance';

interface DialogPlaceProps {
  entrance?: Entrance;
  /** Shows a close button in the corner, which high dialogs leave free. */
  close?: () => void;
  children: ReactNode;
}

/** Centres a dialog. It scrolls if it is higher than the screen, or than the room above a keyboard. */
export const DialogPlace = ({ entrance, close, children }: DialogPlaceProps) => (
  <ScrollView
    alwaysBounceVertical={false}
    keyboardShouldPersistTaps="handled"
    style={styles.place}
    contentContainerStyle={styles.middle}
  >
    <View style={[styles.rest, close && styles.corner]} />
    <Entering entrance={entrance ?? growing} settles={!entrance}>
      {children}
    </Entering>
    <View style={styles.rest} />
    {close && <CloseIcon onPress={close} />}
  </ScrollView>
);

const { space } = getTheme();
/** Leaves a margin on narrow phones. */
export const DIALOG_WIDTH = Math.min(320, ww - 2 * space.m);

const styles = StyleSheet.create({
  // Lets presses beside the dialog reach the background.
  place: { alignSelf: 'stretch', pointerEvents: 'box-none' },
  middle: { flexGrow: 1, alignItems: 'center', pointerEvents: 'box-none' },
  rest: { flexGrow: 1, pointerEvents: 'none' },
  corner: { minHeight: BELOW_CLOSE_ICON },
});
