/*
 * Fills a neighbouring page of the pager with the picture, stage and topic from the host's record
 * in the list, so nothing here needs an open room or `useRoom`.
 */
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getTheme } from '@/core/Theme';
import type { User } from '@/models/User';
import { textStyles } from '@/ui/textStyles';
import { HEADER } from '../../host/RoomHeader';
import { StagePreview } from '../../seats/StagePreview';
import { RoomGround } from '../RoomGround';

/** A room that a swipe leads to, until the member is in it. */
export function RoomPreview({ host }: { host: User }) {
  const { top } = useSafeAreaInsets();
  // The top padding matches that of `RoomBody`, and `HEADER` keeps the place of the header that is
  // not drawn here.
  return (
    <View style={[styles.page, { paddingTop: top + space.s + HEADER }]}>
      <RoomGround picture={host.backgroundPicture} />
      <StagePreview host={host} />
      <Text numberOfLines={2} style={[textStyles.small, styles.topic]}>
        {host.roomTopic}
      </Text>
    </View>
  );
}

const { space } = getTheme();
const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center' },
  topic: { maxWidth: 280, textAlign: 'center' },
});
