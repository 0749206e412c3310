/*
 * Shows a notice about a call, a message, a like or something general, and records in `session`
 * whether one is on the screen. The type of the notice selects its colour, the form of the name,
 * the text and whether the device vibrates. Two effects last as long as the notice: one counts it,
 * the other rings for a call, and each undoes its work on cleanup. The count belongs to the
 * module, because notices that overlap share it.
 */
import { useEffect } from 'react';
import { Image, StyleSheet, Text, Vibration, View } from 'react-native';
import { session } from '@/core/session/state';
import { getTheme } from '@/core/Theme';
import { anonymous } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import type { ScreenProps } from '@/platform/navigator/types';
import { isIOS } from '@/platform/os';
import { Pressable } from '@/platform/pressable';
import { NotiType } from '../dialogs/NotiType';
import { faceOf } from '../faceOf';
import { Icon } from '../Icon';
import { Tappable } from '../Tappable';
import { textStyles } from '../textStyles';
import { NoticeStrip } from './NoticeStrip';

/**
 * The other types find nothing here, and `NoticeStrip` then uses its default colour.
 */
const colors: { readonly [type: number]: string } = {
  [NotiType.Error]: 'rgb(215, 30, 34)',
  [NotiType.RealTimeLike]: getTheme().solid.violet,
};

/** In milliseconds, on Android after a pause. */
const ring = isIOS ? [1500] : [500, 1500];

/** The next notice may open before the last one closes. */
let shown = 0;
/**
 * Each `1` needs exactly one `-1`, or the flag sticks. Two notices that overlap count 1, 2, 1, 0,
 * and the flag turns false only at the 0.
 */
function count(change: 1 | -1) {
  shown += change;
  session.notificationDidMount = shown > 0;
}

/** The senders of waves are visible only with the membership. */
const hidesLikes = () =>
  !session.user?.membership?.is_star_premium && Boolean(session.user?.enableStarRecordBlur);

/** The notice at the upper edge; see `OLNotificationBuilder`. */
export default function OLNotification({
  type,
  message,
  user,
  isLocked,
  isVideo,
  press,
  accept,
}: ScreenProps<'views.OLNotification'>) {
  const isCall = type === NotiType.Call;
  const isLike = type === NotiType.RealTimeLike;

  // The empty list makes this run once for each mount and not when props change, which keeps
  // additions and removals equal.
  useEffect(() => {
    count(1);
    return () => count(-1);
  }, []);

  // `true` repeats the pattern without end, so only the cleanup stops it: when the notice goes, or
  // when its type is no longer a call.
  useEffect(() => {
    if (!isCall) return;
    Vibration.vibrate(ring, true);
    return () => Vibration.cancel();
  }, [isCall]);

  // A call shows the longer form, such as `Mina, 27, ♀`, the others the bare name. Without a user
  // both are undefined.
  const name = isCall ? user?.display2() : user?.name;
  // A locked `Mina` becomes `****`. A like keeps its name even when locked, and its picture is
  // blurred by `hidesLikes()` instead of by the lock.
  const shownName = isLocked && !isLike ? anonymous('*', name) : name;
  const wish = isVideo ? Strings.videoWithYou : Strings.chatWithYou;
  // A call ignores `message` and says whether chat or video is wanted.
  const text = isCall ? wish : message;
  // The words get `shownName`, because `name` would tell a screen reader what the lock hides. The
  // button to accept stands beside the pressable content, not inside it, so that it has a touch
  // area of its own.
  return (
    <NoticeStrip color={colors[type]} words={[shownName, text]}>
      <Pressable role="button" onPress={press} style={styles.content}>
        {user && (
          <Image
            source={faceOf(user, 'stranger')}
            blurRadius={(isLike ? hidesLikes() : isLocked) ? 5 : 0}
            style={styles.face}
          />
        )}
        <View style={styles.texts}>
          {user && (
            <Text numberOfLines={1} style={textStyles.strong}>
              {shownName}
            </Text>
          )}
          <Text
            numberOfLines={user ? 2 : undefined}
            style={[user ? textStyles.small : textStyles.strong, styles.text]}
          >
            {text}
          </Text>
        </View>
      </Pressable>
      {/* On Android a missed call can only be opened, with a press anywhere. */}
      {accept && (isCall || isIOS) && (
        <Tappable
          aria-label={isVideo ? Strings.callingview_videoCall : Strings.voiceCall}
          onPress={accept}
          style={styles.accept}
        >
          <Icon name={isVideo ? 'icon_video' : 'icon_call'} size={22} color={surface.ground} />
        </Tappable>
      )}
    </NoticeStrip>
  );
}

const { space, radius, olGreen, surface } = getTheme();
/**
 * `text` comes last in the list where it is used, so its white wins over a colour from the shared
 * text style.
 */
const styles = StyleSheet.create({
  content: {
    flex: 1,
    minHeight: 68,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingVertical: space.m,
  },
  face: { width: 44, height: 44, borderRadius: radius.round },
  texts: { flex: 1 },
  text: { color: 'white' },
  accept: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: olGreen,
  },
});
