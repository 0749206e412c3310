/*
 * Two bar buttons that end the picture step, one without a picture and one with it. Neither acts
 * by itself: sendPost comes from the screen, and lock takes the handler away while a registration
 * runs.
 */
import { StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { BarButton, BarText } from '@/ui/navbar/BarButton';

export interface FinishingButtonProps {
  /** The registration is under way. */
  lock?: boolean;
  /**
   * May be absent, in which case a press does nothing.
   */
  sendPost?: () => void;
}

/** Registers without a picture. */
export const AvatarSettingViewSkipButton = ({ lock, sendPost }: FinishingButtonProps) => (
  <BarButton label={Strings.skip} onPress={lock ? undefined : sendPost}>
    <BarText style={styles.text}>{Strings.skip}</BarText>
  </BarButton>
);

/** Registers with the picture, once there is one. */
export const AvatarSettingViewDoneButton = ({
  lock,
  sendPost,
  isDone,
}: FinishingButtonProps & { isDone?: boolean }) => (
  <View style={!isDone && styles.off} aria-disabled={!isDone}>
    <BarButton label={Strings.done} onPress={lock || !isDone ? undefined : sendPost}>
      <BarText style={[styles.text, styles.done]}>{Strings.done}</BarText>
    </BarButton>
  </View>
);

/**
 * off follows isDone alone, so a locked button stops responding without being dimmed.
 */
const styles = StyleSheet.create({
  text: { fontSize: 16, fontWeight: 'bold' },
  done: { color: getTheme().olBlue },
  off: { opacity: 0.6 },
});
