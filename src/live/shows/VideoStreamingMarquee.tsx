/*
 * Shows an announcement from Firebase as running text in a bar, while the room's scene is a video.
 * The scene is checked in the outer component, so Announcement and its request exist just as long
 * as that scene does. The bar is a Status with the full text as its words and label, because the
 * moving text is hard to follow.
 */
import { StyleSheet } from 'react-native';
import { getTheme } from '@/core/Theme';
import { useReply } from '@/core/useReply';
import { readAsOne, Status } from '@/platform/spoken';
import { FirebaseManager } from '@/realtime/FirebaseManager';
import { Icon } from '@/ui/Icon';
import { RunningText } from '@/ui/marquee/RunningText';
import { textStyles } from '@/ui/textStyles';
import { useScene } from '../room/useScene';

const RUN_MS = 20_000;

/** The service's message for viewers of a video. */
export default function VideoStreamingMarquee() {
  const isShown = useScene() === 'video';
  return isShown && <Announcement />;
}

function Announcement() {
  // Until there is a value, and also when the announcement is empty, no bar is drawn.
  const { value } = useReply(() =>
    FirebaseManager.sharedInstance().getVideoStreamingAnnouncement(),
  );
  return (
    value && (
      <Status {...readAsOne} words={value} aria-label={value} style={styles.bar}>
        <Icon name="icon_report" size={16} color={amber} />
        <RunningText text={value} ms={RUN_MS} style={[textStyles.caption, styles.words]} />
      </Status>
    )
  );
}

const amber = '#8A4B00';
const { olNight, radius, space } = getTheme();
const styles = StyleSheet.create({
  bar: {
    height: 32,
    maxWidth: '78%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    margin: space.s,
    marginBottom: 0,
    paddingHorizontal: space.s,
    borderRadius: radius.round,
    backgroundColor: 'rgba(255,255,255,0.6)',
  },
  words: { color: olNight, fontWeight: '600' },
});
