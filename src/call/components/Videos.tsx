/*
 * Stacks the call's videos with their covers, a gradient and the watermark in one layer that fills
 * its parent. Which covers show follows from the flags in `cameras`.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import { VideoView } from '@/platform/calling';
import { StatusText } from '@/platform/spoken';
import { textStyles } from '@/ui/textStyles';
import type { Cameras } from '../state/useCameras';
import { Watermark } from './Watermark';

/**
 * The uid that stands for the member's own video.
 */
const SELF = 0;

/** Both videos: one fills the screen, the other is in the corner. */
export const Videos = ({ cameras }: { cameras: Cameras }) => {
  // May be missing, in which case the watermark has no text.
  const me = useUser();
  const { otherId, isOtherOff, isOtherLarge, isMineOn } = cameras;
  // Without the other's id there is no video to ask for, so nothing is drawn, not even the
  // member's own.
  if (!otherId) return null;
  // Later children lie on top of earlier ones. The black cover must therefore follow the other's
  // video to hide it, and the watermark comes last so that neither the videos nor the gradient
  // cover it.
  return (
    <View style={styles.screen}>
      <VideoView uid={otherId} style={StyleSheet.absoluteFill} />
      {isOtherOff && (
        <View style={styles.cover}>
          <StatusText style={textStyles.body}>{Strings.callingView_remoteDisableCamera}</StatusText>
        </View>
      )}
      <VideoView uid={SELF} style={isOtherLarge ? styles.corner : StyleSheet.absoluteFill} />
      {!isMineOn && <View style={[styles.corner, styles.off]} />}
      <LinearGradient colors={['rgba(0,0,0,0)', 'rgba(0,0,0,0.7)']} style={styles.foot} />
      <Watermark text={String(me?.id ?? '')} />
    </View>
  );
};

const { radius, space } = getTheme();
/**
 * The whole layer lets touches through, so it can't swallow a press.
 */
const styles = StyleSheet.create({
  screen: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'black',
  },
  corner: {
    position: 'absolute',
    top: 48,
    end: space.l,
    width: 80,
    height: 112,
    overflow: 'hidden',
    borderRadius: radius.m,
    boxShadow: '0 4px 16px rgba(0,0,0,0.5)',
  },
  off: { backgroundColor: 'black' },
  // Darkens the video below the controls.
  foot: { position: 'absolute', bottom: 0, start: 0, end: 0, height: '45%' },
});
