import { type ReactElement, type ReactNode, useRef } from 'react';
import {
  Animated,
  Pressable,
  ScrollView,
  type ScrollViewProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { getTheme, hh, isIphoneX } from '@/core/Theme';
import { useBackHandler } from '@/core/useBackHandler';
import { useHeldFocus } from '@/platform/focus';
import { CloseSheet, Grabber } from './headParts';
import type { PanelStatus } from './PanelStatus';
import { PanelTitle, type PanelTitleProps } from './PanelTitle';
import { usePanelPosition } from './usePanelPosition';

interface BottomPanelProps extends PanelTitleProps {
  snapTo?: PanelStatus;
  /** Where the upper edge stands when the panel is open, from the top of its area. */
  maxBottomHeight?: number;
  /** The same for the closed panel, and before the first move. */
  bottomHeight?: number;
  defaultHeight?: number;
  /** `box-none` while the panel is closed: the screen beneath takes the touches. */
  pointerEvents?: 'auto' | 'box-none';
  closeButton?: { onPress?: () => void };
  /** Where the panel has settled after a drag. */
  onSnap?: (index: PanelStatus) => void;
  onDrag?: (event: { y: number }) => void;
  onScroll?: ScrollViewProps['onScroll'];
  showPanelHint?: boolean;
  hideHeader?: boolean;
  customHeader?: ReactElement;
  customTab?: ReactElement;
  /** The content scrolls by itself, or needn't. */
  useCustomContainer?: boolean;
  style?: StyleProp<ViewStyle>;
  headerStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

const HEADER_HEIGHT = 56;

/** A sheet that belongs to its screen and stands there open or closed. The screen keeps the record of which. */
export function BottomPanel({
  snapTo,
  maxBottomHeight = 40,
  bottomHeight = hh - (isIphoneX() ? 207 : 175),
  defaultHeight = bottomHeight,
  pointerEvents,
  closeButton,
  onSnap,
  onDrag,
  onScroll,
  showPanelHint = true,
  hideHeader = false,
  customHeader,
  customTab,
  useCustomContainer = false,
  style,
  headerStyle,
  children,
  ...title
}: BottomPanelProps) {
  const { y, restsAt, panHandlers } = usePanelPosition({
    snapTo,
    points: [maxBottomHeight, bottomHeight],
    start: defaultHeight,
    onSnap,
    onDrag,
  });
  // Out of sight it must be out of reach for keyboard and screen reader too.
  const isGone = restsAt !== undefined && restsAt >= hh;

  const isOpen = pointerEvents !== 'box-none';
  const close = closeButton?.onPress;
  const layer = useRef<View>(null);
  useHeldFocus(layer, isOpen);
  useBackHandler(() => {
    if (isOpen) close?.();
    return isOpen && close !== undefined;
  });

  return (
    <View
      ref={layer}
      aria-modal={isOpen}
      style={[styles.layer, pointerEvents !== 'auto' && styles.through]}
    >
      {isOpen && <Pressable aria-hidden tabIndex={-1} onPress={close} style={styles.cover} />}
      <Animated.View
        {...panHandlers}
        style={[styles.panel, isGone && styles.gone, { transform: [{ translateY: y }] }, style]}
      >
        {showPanelHint && (
          <View style={styles.hint}>
            <Grabber />
          </View>
        )}
        {!hideHeader && (
          <View style={[styles.header, !showPanelHint && styles.highHeader, headerStyle]}>
            <PanelTitle {...title} />
            {customHeader}
            {isOpen && close && (
              <View style={styles.close}>
                <CloseSheet onPress={close} />
              </View>
            )}
          </View>
        )}
        {!hideHeader && customTab}
        {useCustomContainer ? (
          children
        ) : (
          <ScrollView
            onScroll={onScroll}
            scrollEventThrottle={16}
            style={{ flexGrow: 0, maxHeight: hh - maxBottomHeight - HEADER_HEIGHT }}
          >
            {children}
          </ScrollView>
        )}
      </Animated.View>
    </View>
  );
}

const { surface, radius, space } = getTheme();
const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, zIndex: 1000, elevation: 1000, overflow: 'hidden' },
  through: { pointerEvents: 'box-none' },
  cover: { ...StyleSheet.absoluteFill, backgroundColor: surface.veil },
  panel: {
    position: 'absolute',
    top: 0,
    start: 0,
    end: 0,
    // Pulled above its open place, it still reaches the foot of the screen.
    height: hh + 225,
    overflow: 'hidden',
    borderTopStartRadius: radius.xl,
    borderTopEndRadius: radius.xl,
    backgroundColor: surface.high,
    boxShadow: '0 -8px 32px rgba(0,0,0,0.4)',
    // A mouse drags the panel, not a selection.
    userSelect: 'none',
  },
  gone: { display: 'none' },
  hint: { height: 20 },
  header: {
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: space.l,
  },
  close: { position: 'absolute', end: space.s, top: 0 },
  highHeader: { minHeight: HEADER_HEIGHT },
});
