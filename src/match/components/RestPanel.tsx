/*
 * Shows a cat with a speech bubble above the caller's controls and a small hint. The bubble part
 * grows to take the free height, so the controls stay at the bottom.
 */
import type { ReactNode } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Loop } from '@/platform/loop';
import { ImageAssets, type PictureName } from '@/ui/images';
import { textStyles } from '@/ui/textStyles';
import { Ember } from './Ember';

interface RestPanelProps {
  /**
   * A key of ImageAssets, not an image source.
   */
  cat: PictureName;
  /** The cat's words. */
  text: string;
  /**
   * The default steps in for undefined alone, so an empty string shows no hint text. LockedPanel
   * passes its crowd figure here.
   */
  hint?: string;
  children: ReactNode;
}

/** No search can run now: the cat tells why, and the content below when or how it can. */
export const RestPanel = ({
  cat,
  text,
  hint = Strings.matchIntroHint,
  children,
}: RestPanelProps) => (
  <View style={styles.panel}>
    <View style={styles.says}>
      <Ember />
      <View style={styles.bubble}>
        <Text style={[textStyles.body, styles.text]}>{text}</Text>
      </View>
      <View style={styles.tip} />
      <Loop from={{ scaleY: 0.985 }} to={{ scaleY: 1.02 }} ms={2_300} swings>
        <Image source={ImageAssets[cat]} style={styles.cat} />
      </Loop>
    </View>
    <View style={styles.controls}>
      {children}
      <Text style={[textStyles.small, styles.hint]}>{hint}</Text>
    </View>
  </View>
);

const { space, radius } = getTheme();
/**
 * The bubble's tip is a square of 16 turned by 45 degrees in the bubble's colour. The margin of -9
 * puts its centre 1 above the bubble's lower edge, so the upper half disappears into the bubble
 * and a point of about 10 hangs below. Change size and margin together.
 */
const styles = StyleSheet.create({
  panel: {
    flex: 1,
    overflow: 'hidden',
    justifyContent: 'flex-end',
    alignItems: 'center',
    padding: space.l,
  },
  says: { flexGrow: 1, justifyContent: 'center', alignItems: 'center' },
  bubble: {
    maxWidth: 280,
    padding: space.l,
    borderRadius: radius.l,
    backgroundColor: '#FFF4E8',
  },
  text: { textAlign: 'center', color: '#2A1016' },
  tip: {
    width: 16,
    height: 16,
    marginTop: -9,
    marginBottom: space.m,
    borderRadius: 3,
    backgroundColor: '#FFF4E8',
    transform: [{ rotate: '45deg' }],
  },
  cat: { width: 200, height: 160 },
  controls: { alignItems: 'center', gap: space.m, paddingBottom: space.l },
  hint: { textAlign: 'center' },
});
