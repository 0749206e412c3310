/*
 * Lays a dialog over the room in the shape of an envelope, with a head picture, an optional seal
 * on it, and a body that holds the title and the caller's content. The back button, a press
 * outside and DialogPlace all lead to the same close function. All sizes derive from one width,
 * worked out once when the module loads.
 */
import type { ReactNode } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { getTheme, ww } from '@/core/Theme';
import { useBackHandler } from '@/core/useBackHandler';
import { ModalView } from '@/platform/focus';
import { AboveKeyboard } from '@/platform/keyboard';
import { Pressable } from '@/platform/pressable';
import { DialogPlace } from '@/ui/dialogs/DialogPlace';
import { ImageAssets } from '@/ui/images';
import { textStyles } from '@/ui/textStyles';

interface EnvelopeCardProps {
  title: string;
  isSad?: boolean;
  /** The content of the seal. */
  seal?: ReactNode;
  close: () => void;
  children: ReactNode;
}

/** A dialog in the shape of a red envelope. */
export function EnvelopeCard({ title, isSad = false, seal, close, children }: EnvelopeCardProps) {
  // Returning true marks the back press as handled, as with React Native's BackHandler, so it
  // doesn't also leave the screen below.
  useBackHandler(() => {
    close();
    return true;
  });
  const head = isSad ? 'img_red_envelope_head_sad_bg' : 'img_red_envelope_head_happy_bg';
  const body = isSad ? 'img_red_envelope_sad_bg' : 'img_red_envelope_happy_bg';
  // The pressable ground comes before the dialog, so it lies beneath it and gets only the presses
  // outside. Screen readers and the tab key skip it.
  return (
    <ModalView aria-label={title} style={styles.layer}>
      <AboveKeyboard>
        <Pressable aria-hidden tabIndex={-1} onPress={close} style={StyleSheet.absoluteFill} />
        <DialogPlace close={close}>
          <View style={styles.head}>
            <Image source={ImageAssets[head]} style={styles.picture} />
            {seal && <View style={styles.seal}>{seal}</View>}
          </View>
          <View style={styles.body}>
            <Image source={ImageAssets[body]} resizeMode="stretch" style={styles.picture} />
            <Text role="heading" style={[textStyles.title, styles.title]}>
              {title}
            </Text>
            {children}
          </View>
        </DialogPlace>
      </AboveKeyboard>
    </ModalView>
  );
}

const { space } = getTheme();
/**
 * A window 414 wide gives 350, and one 360 wide gives the minimum of 312 rather than 296.
 */
const WIDTH = Math.max(312, ww - 64);
const HEAD = WIDTH * 0.4125;
/** The seal's place and size in the head's picture. */
const SEAL = 60 * (WIDTH / 312);
/**
 * The seal's centre sits at 62.4% of the head's height. At width 312 the head is 128.7 high and
 * the seal 60, so its top is at about 50.3.
 */
const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    zIndex: 500,
    elevation: 500,
    backgroundColor: 'rgba(0,0,0,0.6)',
  },
  head: { width: WIDTH, height: HEAD },
  picture: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  seal: {
    position: 'absolute',
    top: HEAD * 0.624 - SEAL / 2,
    alignSelf: 'center',
    width: SEAL,
    height: SEAL,
  },
  // Overlaps the head, since a gap of half a pixel would show the room.
  body: {
    width: WIDTH,
    marginTop: -1,
    minHeight: 260,
    gap: space.m,
    padding: space.xl,
    paddingTop: space.s,
  },
  title: { textAlign: 'center' },
});
