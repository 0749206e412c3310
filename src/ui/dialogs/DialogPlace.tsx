import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { getTheme, ww } from '@/core/Theme';
import { BELOW_CLOSE_ICON, CloseIcon } from './CloseIcon';
import { Entering, type Entrance, growing } from './Entrance';

interface DialogPlaceProps {
  entrance?: Entrance;
  /** Draws a button for it in the corner, which a high dialog leaves free. */
  close?: () => void;
  children: ReactNode;
}

/** The middle of the screen. A dialog that is higher than it, or than the room above a keyboard, scrolls. */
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
/** Narrow phones keep an edge beside it. */
export const DIALOG_WIDTH = Math.min(320, ww - 2 * space.m);

const styles = StyleSheet.create({
  // A press beside the dialog reaches the ground below.
  place: { alignSelf: 'stretch', pointerEvents: 'box-none' },
  middle: { flexGrow: 1, alignItems: 'center', pointerEvents: 'box-none' },
  rest: { flexGrow: 1, pointerEvents: 'none' },
  corner: { minHeight: BELOW_CLOSE_ICON },
});
