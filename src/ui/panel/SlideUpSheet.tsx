/*
 * Shows a sheet above a cover that fills its layer, and closes it in two steps. A press on the
 * cover, the ×, a pull or the back key only sets `isLeaving`; the cover then fades and the sheet
 * glides down, while a timer of the same length waits to call the caller's `close`. The layer
 * doesn't remove itself: the caller has to take it away or drop its children in `close`.
 */
import {
  type ReactElement,
  type ReactNode,
  useEffect,
  useEffectEvent,
  useId,
  useState,
} from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { getTheme, hh } from '@/core/Theme';
import { useBackHandler } from '@/core/useBackHandler';
import { coverScreen } from '@/platform/coverings';
import { ModalView } from '@/platform/focus';
import { Glide } from '@/platform/glide';
import { rest } from '@/platform/movement/Pose';
import { Pressable } from '@/platform/pressable';
import { Sheet } from './Sheet';

interface SlideUpSheetProps {
  children?: ReactNode;
  /** Runs when the sheet has closed. */
  close?: () => void;
  titleStyle?: StyleProp<ViewStyle>;
  titleComponent?: ReactElement;
  /** Buttons in the head: at its start, and before the ×. */
  start?: ReactNode;
  end?: ReactNode;
  showHeader?: boolean;
  /**
   * When off, the × and the pull go too and the back key doesn't close the sheet, so only the
   * caller can end it.
   */
  dismissByPressCover?: boolean;
  /** Darkens the screen above the sheet. */
  mask?: boolean;
  /** Does not scroll. */
  foot?: ReactNode;
}

/** A sheet over a part of a screen. It keeps the focus, and closes by a press above it or the back key. */
export const SlideUpSheet = (props: SlideUpSheetProps) =>
  props.children ? <Layer {...props} /> : null;

/**
 * The sheet is at most 0.92 of `hh` high and stands at the foot, so a shift by all of `hh` takes
 * it out of the layer.
 */
const below = { translateY: hh };

function Layer({
  children,
  close,
  titleStyle,
  titleComponent,
  start,
  end,
  showHeader = true,
  dismissByPressCover = true,
  mask = true,
  foot,
}: SlideUpSheetProps) {
  const titleId = useId();
  useEffect(coverScreen, []);
  const [isLeaving, setLeaving] = useState(false);
  const leave = () => setLeaving(true);
  // Calls the `close` of the latest render, so a new function from the caller doesn't restart the
  // wait.
  const gone = useEffectEvent(() => close?.());
  useEffect(() => {
    if (!isLeaving) return;
    // Further presses set the same state and start no second timer, so `close` runs once;
    // unmounting before the time is up cancels it.
    const timer = setTimeout(() => gone(), calm);
    return () => clearTimeout(timer);
  }, [isLeaving]);
  useBackHandler(() => {
    if (dismissByPressCover) leave();
    return dismissByPressCover;
  });
  return (
    <ModalView aria-labelledby={titleId} style={styles.layer}>
      <Glide
        from={{ opacity: 0 }}
        to={isLeaving ? { opacity: 0 } : rest}
        ms={calm}
        style={[styles.cover, mask && styles.mask]}
      >
        <Pressable
          aria-hidden
          tabIndex={-1}
          disabled={!dismissByPressCover}
          onPress={leave}
          style={styles.cover}
        />
      </Glide>
      <Glide to={isLeaving ? below : rest} ms={calm} style={styles.place}>
        <Sheet
          head={
            showHeader && (
              <View id={titleId} style={styles.title}>
                {titleComponent}
              </View>
            )
          }
          start={start}
          end={end}
          close={dismissByPressCover ? leave : undefined}
          style={titleStyle}
          foot={foot}
        >
          {children}
        </Sheet>
      </Glide>
    </ModalView>
  );
}

const { surface, motion } = getTheme();
const { calm } = motion;
const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, zIndex: 500, elevation: 500, overflow: 'hidden' },
  cover: StyleSheet.absoluteFill,
  mask: { backgroundColor: surface.veil },
  title: { alignSelf: 'stretch', alignItems: 'center' },
  place: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
});
