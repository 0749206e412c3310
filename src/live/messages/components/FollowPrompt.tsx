/*
 * Shows the follow request as if the line's user had said it, with a button beside it. Pressing
 * calls the function from useFollowHost, while the button's look comes from the room's followUI,
 * so the two meet in the room's state and not in this component.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { useFollowHost } from '../../host/useFollowHost';
import { useRoom } from '../../room/useRoom';
import type { LineProps } from '../ChatLine';
import { Bubble } from './Bubble';
import { LineText } from './LineText';

/** Asks long listeners to follow the host. */
export function FollowPrompt({ line: { user } }: LineProps) {
  const { about } = useRoom();
  const follow = useFollowHost();
  // One flag sets the label, the fading and both ways of disabling, so they can't disagree. The
  // row keeps no state of its own about the press.
  const isFollowed = about.usePart(({ followUI }) => followUI);
  return (
    <Bubble style={styles.prompt}>
      <View style={styles.words}>
        <LineText isSpeech sender={user} ink={NIGHT}>
          {Strings.angelRadioView_followMessage}
        </LineText>
      </View>
      <Tappable
        aria-disabled={isFollowed}
        disabled={isFollowed}
        onPress={follow}
        style={[styles.button, isFollowed && styles.done]}
      >
        <Text style={[textStyles.small, styles.label]}>
          {isFollowed ? Strings.profileView_following : Strings.profileView_follow}
        </Text>
      </Tappable>
    </Bubble>
  );
}

/**
 * Passed as ink, it colours the name as well as the words, to stand out on the white bubble.
 */
const NIGHT = 'rgb(47,46,54)';
const { space, radius, touch, solid } = getTheme();
/**
 * The button is as high as the theme's touch size, while the blue pill is drawn by the label
 * inside it and may be lower.
 */
const styles = StyleSheet.create({
  prompt: { flexDirection: 'row', alignItems: 'center', gap: space.s, backgroundColor: 'white' },
  words: { flexShrink: 1 },
  button: { height: touch, justifyContent: 'center' },
  done: { opacity: 0.3 },
  label: {
    overflow: 'hidden',
    paddingHorizontal: space.m,
    paddingVertical: 6,
    borderRadius: radius.round,
    backgroundColor: solid.blue,
    fontWeight: '700',
    color: 'white',
  },
});
