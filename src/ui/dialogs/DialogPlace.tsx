import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { getTheme, ww } from '@/core/Theme';
import { Entering, type Entrance, growing } from './Entrance';

interface DialogPlaceProps {
  entrance?: Entrance;
  children: ReactNode;
}

/** The middle of the screen. A dialog that is higher than it, or than the room above a keyboard, scrolls. */
export const DialogPlace = ({ entrance, children }: DialogPlaceProps) => (
  <ScrollView
    alwaysBounceVertical={false}
    keyboardShouldPersistTaps="handled"
    style={styles.place}
    contentContainerStyle={styles.middle}
  >
    <Entering entrance={entrance ?? growing} settles={!entrance}>
      {children}
    </Entering>
  </ScrollView>
);

const { space } = getTheme();
/** Narrow phones keep an edge beside it. */
export const DIALOG_WIDTH = Math.min(320, ww - 2 * space.m);

const styles = StyleSheet.create({
  // A press beside the dialog reaches the ground below.
  place: { alignSelf: 'stretch', pointerEvents: 'box-none' },
  middle: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
});
