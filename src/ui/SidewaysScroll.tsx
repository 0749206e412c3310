/*
 * Wraps a horizontal scroll view so that right-to-left rows open at their right end. The caller's
 * props are spread before the ref and the two handlers, so those can't be replaced from outside.
 */
import { useRef } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';
import { oneStop } from '@/platform/focus';
import { isRightToLeft } from '@/platform/lang';
import { sideways } from './sideways';

/** A horizontal row, perhaps longer than the screen. Until the member moves it, it shows its start. */
export function SidewaysScroll({ style, contentContainerStyle, ...props }: ScrollViewProps) {
  const view = useRef<ScrollView>(null);
  // A ref is enough, since nothing drawn depends on it.
  const isMoved = useRef(false);
  return (
    <ScrollView
      {...oneStop}
      horizontal
      showsHorizontalScrollIndicator={false}
      {...props}
      ref={view}
      onScrollBeginDrag={() => {
        isMoved.current = true;
      }}
      onContentSizeChange={() => {
        // The right end moves whenever the content grows, so it is sought again after each change
        // of size, until the first drag.
        if (isRightToLeft() && !isMoved.current) view.current?.scrollToEnd({ animated: false });
      }}
      style={[sideways.view, style]}
      contentContainerStyle={[sideways.row, contentContainerStyle]}
    />
  );
}
