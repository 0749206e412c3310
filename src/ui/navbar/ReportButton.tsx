/*
 * Shows the report icon in a bar, or nothing for an official account. A press runs `report` if it
 * is given, and otherwise emits `ReportOrBlock` with the member's id and the navigator.
 */
import { Image } from 'react-native';
import { EventBus } from '@/core/EventBus';
import type { Id } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { ImageAssets } from '../images';
import '../requests';
import { BarButton } from './BarButton';

export interface ReportButtonProps {
  userId?: Id;
  /** Replaces the default, which is to report or block the member. */
  report?: () => void;
  /** The app's own accounts can't be reported. */
  isOfficial?: boolean;
  navigator: Navigator;
}

export default function ReportButton({ userId, report, isOfficial, navigator }: ReportButtonProps) {
  if (isOfficial) return null;
  // Without an id nothing is emitted. The comparison is with `undefined`, so that an id of 0 would
  // still count.
  const reportOrBlock = () =>
    userId !== undefined && EventBus.emit('ReportOrBlock', { userId, navigator });
  return (
    <BarButton label={Strings.forumDetailView_report} onPress={report ?? reportOrBlock}>
      <Image source={ImageAssets.icon_report} style={{ width: 24, height: 24 }} />
    </BarButton>
  );
}
