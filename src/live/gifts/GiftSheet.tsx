import type { ReactElement, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Id } from '@/core/session/state';
import { getTheme } from '@/core/Theme';
import { SlideUpSheet } from '@/ui/panel/SlideUpSheet';
import { ReceiverRow } from './components/ReceiverRow';
import type { Receiver } from './createGifts';

interface GiftSheetProps {
  receivers: readonly Receiver[];
  receiver?: Receiver;
  choose?: (id: Id) => void;
  /** Replaces the receivers. */
  head?: ReactElement;
  /** Without it the content above stays bright. */
  mask?: boolean;
  close: () => void;
  children: ReactNode;
}

/** A sheet of gifts, below the faces of possible receivers. */
export const GiftSheet = ({
  receivers,
  receiver,
  choose,
  head,
  mask,
  close,
  children,
}: GiftSheetProps) => (
  <SlideUpSheet
    close={close}
    mask={mask}
    titleComponent={head ?? <ReceiverRow receivers={receivers} chosen={receiver} choose={choose} />}
  >
    <View style={styles.panel}>{children}</View>
  </SlideUpSheet>
);

const { space } = getTheme();
const styles = StyleSheet.create({
  // From edge to edge for swiping.
  panel: { marginHorizontal: -space.l, marginTop: -space.s, marginBottom: -space.l },
});
