/*
 * Shows the knight held in `info`, or a default face and text when there is none, and opens the
 * knight's profile on a press. The end time is parsed into milliseconds and handed to `Term`,
 * which counts the seconds down and reports the end to the parent through `onTermEnd`. Whatever
 * the parent passes as children stands below the countdown.
 */
import { type ReactNode, useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { getFormattedTimePeriodText } from '@/core/time/periodTexts';
import { serviceNow } from '@/core/time/serviceClock';
import { useSecondsLeft } from '@/core/useSecondsLeft';
import { Strings } from '@/i18n/Strings';
import type { KnightInfo } from '@/models/KnightInfo';
import type { Navigator } from '@/platform/navigator/types';
import { Avatar } from '@/ui/Avatar';
import { faceOf } from '@/ui/faceOf';
import { ImageAssets } from '@/ui/images';
import { openProfile } from '@/ui/members/openProfile';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';

interface KnightUserInfoProps {
  info: KnightInfo;
  navigator: Navigator;
  onTermEnd: () => void;
  children?: ReactNode;
}

/** The streamer's knight, with the time left. */
export function KnightUserInfo({ info, navigator, onTermEnd, children }: KnightUserInfoProps) {
  const { currentKnight: knight, expiredAt } = info;
  // Text that can't be parsed gives NaN, and `NaN > 0` is false, so no countdown is drawn then.
  const until = Date.parse(expiredAt ?? '');
  return (
    <View style={styles.knight}>
      <Tappable
        aria-label={knight?.name ?? Strings.no_guardian_knight}
        disabled={!knight}
        onPress={() => knight && openProfile(knight, navigator, { viewFrom: 'live' })}
        style={styles.face}
      >
        <Avatar source={knight ? faceOf(knight) : ImageAssets.img_avatar_default} size={FACE} />
        <Image aria-hidden source={ImageAssets.img_profile_frame_knight} style={styles.frame} />
      </Tappable>
      <Text numberOfLines={1} style={textStyles.large}>
        {knight?.name ?? Strings.no_guardian_knight}
      </Text>
      {until > 0 && <Term key={until} until={until} onEnd={onTermEnd} />}
      {children}
    </View>
  );
}

/**
 * The parent uses `until` as the key, so another end time mounts a new countdown and `runs` is
 * decided afresh. State keeps that first answer: compared again on a later render, it would turn
 * false just when the term ends, and `onEnd` would not run.
 */
function Term({ until, onEnd }: { until: number; onEnd: () => void }) {
  // Only a term that ends while it is shown runs `onEnd`.
  const [runs] = useState(until > serviceNow());
  const seconds = useSecondsLeft(until, () => runs && onEnd());
  if (seconds === 0) return null;
  return (
    <Text style={[textStyles.caption, styles.term]}>
      {getFormattedTimePeriodText(Strings.guardian_knight_countdown, seconds * 1000)}
    </Text>
  );
}

const { space, surface, radius, text } = getTheme();
const FACE = 88;
/**
 * Wider than the face, which is centred in it: (136 - 88) / 2 = 24 stand out on each side. The
 * pressable area has this size too.
 */
const FRAME = 136;
const styles = StyleSheet.create({
  knight: { alignItems: 'center', gap: space.s },
  face: { width: FRAME, height: FRAME, alignItems: 'center', justifyContent: 'center' },
  frame: { position: 'absolute', width: FRAME, height: FRAME },
  term: {
    overflow: 'hidden',
    paddingHorizontal: space.m,
    paddingVertical: space.xs,
    borderRadius: radius.round,
    backgroundColor: surface.fill,
    color: text.normal,
    fontVariant: ['tabular-nums'],
  },
});
