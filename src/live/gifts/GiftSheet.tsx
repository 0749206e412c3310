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
  /** Stands in place of the receivers. */
  head?: ReactElement;
  /** Without it what lies above stays bright. */
  mask?: boolean;
  close: () => void;
  children: ReactNode;
}

/** Gifts over a part of a screen, under the faces of those who can have them. */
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
  // From edge to edge: the pages are swiped.
  panel: { marginHorizontal: -space.l, marginTop: -space.s, marginBottom: -space.l },
});
