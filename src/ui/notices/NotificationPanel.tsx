import { useEffect } from 'react';
import { StyleSheet, Text, Vibration } from 'react-native';
import type { ScreenProps } from '@/platform/navigator/types';
import { textStyles } from '../textStyles';
import { NoticeStrip } from './NoticeStrip';

/** Good news about the member's account. It closes by itself or by a swipe, not when it is pressed. */
export default function NotificationPanel({ payload }: ScreenProps<'views.NotificationPanel'>) {
  useEffect(() => () => Vibration.cancel(), []);
  return (
    <NoticeStrip words={payload?.message}>
      <Text style={[textStyles.strong, styles.text]}>{payload?.message}</Text>
    </NoticeStrip>
  );
}

const styles = StyleSheet.create({ text: { flex: 1, textAlign: 'center' } });
