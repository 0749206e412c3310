/*
 * Draws pictures as a strip that turns page by page, with an unlock button, dots and the caller's
 * children laid over it. `useOpened` settles which pictures and which lock apply, and the drawing
 * reads its results, not the props. Scrolling sets `page`, which then decides the bright dot and
 * whether the unlock button shows. A press on that button goes to `unlock`; once the pictures are
 * in the shared store, `useOpened` returns them without a lock, and blur and button disappear
 * together.
 */
import { type ReactNode, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { getTheme, ww } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { leftToRight } from '@/platform/direction';
import type { Navigator } from '@/platform/navigator/types';
import { Page } from './components/Page';
import { UnlockPill } from './components/UnlockPill';
import type { PictureLock } from './PictureLock';
import type { ProfilePicture } from './ProfilePicture';
import { unlock, useBoughtCans, useIsOpening, useOpened } from './state/unlocking';

interface PicturePagerProps {
  navigator: Navigator;
  pictures: readonly ProfilePicture[];
  /**
   * Pictures from index `from` on are locked. A lock without a `key` still blurs them, but shows
   * no unlock button.
   */
  lock?: PictureLock;
  /** The index of the first picture to show. */
  start?: number;
  /** The width of the screen by default. */
  height?: number;
  isWhole?: boolean;
  /**
   * Gets the index from zero, for locked pictures too. Without it the pages can't be pressed.
   */
  onPicturePress?: (place: number) => void;
  onSwipe?: () => void;
  /** Runs before an offer opens. */
  leave?: () => void;
  /** Lies over the lower edge of the pictures. */
  children?: ReactNode;
}

/** A member's pictures, side by side. Locked ones show how to unlock them. */
export function PicturePager({
  navigator,
  pictures: given,
  lock: givenLock,
  start = 0,
  height = ww,
  isWhole = false,
  onPicturePress,
  onSwipe,
  leave,
  children,
}: PicturePagerProps) {
  // `start` counts only at the first render; a later change of the prop doesn't move the strip.
  const [page, setPage] = useState(start);
  const view = useRef<ScrollView>(null);
  // The opened pictures are built from a freshly loaded member, so their number can differ from
  // that of `given`. Take counts and indexes from this result.
  const { pictures, lock } = useOpened(given, givenLock);
  const isOpening = useIsOpening(lock);
  useBoughtCans(lock);

  // Runs on many scroll events during a single swipe, so a repeated place must be dropped or
  // `onSwipe` would run again and again. With a width of 400, an offset of 190 gives place 0 and
  // 210 gives 1: the page changes halfway. Pulling past an end can give -1 or one too many, where
  // there is no picture.
  function turn(place: number) {
    if (place === page || !pictures[place]) return;
    setPage(place);
    onSwipe?.();
  }
  return (
    <View>
      <ScrollView
        ref={view}
        horizontal
        pagingEnabled
        scrollEnabled={pictures.length > 1}
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={50}
        onLayout={() => view.current?.scrollTo({ x: page * ww, animated: false })}
        onScroll={({ nativeEvent }) => turn(Math.round(nativeEvent.contentOffset.x / ww))}
        style={leftToRight}
      >
        {pictures.map((picture, place) => (
          <Page
            // biome-ignore lint/suspicious/noArrayIndexKey: pictures keep their places
            key={place}
            picture={picture}
            label={`${Strings.picture} ${place + 1} / ${pictures.length}`}
            height={height}
            isLocked={lock !== undefined && place >= lock.from}
            isWhole={isWhole}
            onPress={onPicturePress && (() => onPicturePress(place))}
          />
        ))}
      </ScrollView>
      {lock?.key && page >= lock.from && (
        <View style={styles.middle}>
          <UnlockPill
            opensWith={lock.key}
            isBusy={isOpening}
            onPress={() => void unlock(lock, navigator, leave)}
          />
        </View>
      )}
      <View style={styles.foot}>
        {children}
        {pictures.length > 1 && (
          <View aria-hidden style={[styles.dots, leftToRight]}>
            {pictures.map((_, place) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: as above
              <View key={place} style={[styles.dot, place !== page && styles.other]} />
            ))}
          </View>
        )}
      </View>
    </View>
  );
}

const { space, radius } = getTheme();
/**
 * `box-none` on the two overlays lets touches beside their children through to the strip. Without
 * it `middle`, which covers everything, would stop swipes on locked pictures.
 */
const styles = StyleSheet.create({
  middle: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
  foot: { position: 'absolute', start: 0, end: 0, bottom: 0, pointerEvents: 'box-none' },
  dots: {
    position: 'absolute',
    alignSelf: 'center',
    bottom: space.m,
    flexDirection: 'row',
    gap: space.s,
    pointerEvents: 'none',
  },
  dot: { width: 6, height: 6, borderRadius: radius.round, backgroundColor: 'white' },
  other: { opacity: 0.3 },
});
