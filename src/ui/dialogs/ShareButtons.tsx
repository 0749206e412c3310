/*
 * Offers three round buttons that pass on a ShareLink: copying, LINE and the system's other ways.
 * Copying uses the bare `link`, while the other two send the prepared `text`. Each way dismisses
 * the dialog itself, and none waits for its result before doing so.
 */
import type { ReactNode } from 'react';
import { type ColorValue, Image, StyleSheet, Text, View } from 'react-native';
import { copyText } from '@/core/copyText';
import { EventBus } from '@/core/EventBus';
import { sendByLine } from '@/core/otherApps';
import { quietly } from '@/core/quietly';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { shareText } from '@/platform/share';
import { Icon } from '../Icon';
import { ImageAssets } from '../images';
import { Tappable } from '../Tappable';
import { textStyles } from '../textStyles';
import type { ShareLink } from './ShareLink';

/**
 * Merges the event into the bus's own interface, so that `emit` accepts its name. The type
 * `undefined` means that it carries no data.
 */
declare module '@/core/EventBus' {
  interface Events {
    /** The member has shared a live room or the match through LINE, which is rewarded. */
    lineShareLiveLinkReward: undefined;
  }
}

interface ShareButtonsProps {
  share: ShareLink;
  dismiss: () => void;
}

/** The three ways to share a link. */
export function ShareButtons({ share, dismiss }: ShareButtonsProps) {
  function copy() {
    // The copying goes on after `dismiss` has been called. `onCopied` runs only if the copy is
    // reported as done, so it must not rely on the dialog still being there.
    void copyText(share.link).then((isCopied) => isCopied && share.onCopied?.());
    dismiss();
  }

  function sendWithLine() {
    sendByLine(share.text);
    // Only these two origins emit the event. A link from `profileShare`, for example, is sent
    // without it.
    if (share.viewFrom === 'live' || share.viewFrom === 'matchShare')
      EventBus.emit('lineShareLiveLinkReward');
    dismiss();
  }

  function sendOtherwise() {
    // Here the dialog is dismissed before the sharing starts, whereas the LINE button sends first.
    dismiss();
    quietly(() => shareText(share.text));
  }

  return (
    <View style={styles.row}>
      <Way label={Strings.copyLink} color={surface.fill} onPress={copy}>
        <Image source={ImageAssets.icon_share_link} style={styles.picture} />
      </Way>
      <Way label={Strings.shareLINE} color="rgb(0, 194, 0)" onPress={sendWithLine}>
        <Image source={ImageAssets.icon_share_line} style={styles.picture} />
      </Way>
      <Way label={Strings.other} color={surface.fill} onPress={sendOtherwise}>
        <Icon name="icon_more" size={28} />
      </Way>
    </View>
  );
}

interface WayProps {
  label: string;
  /**
   * Fills the circle behind the picture, not the label below it.
   */
  color: ColorValue;
  onPress: () => void;
  children: ReactNode;
}

const Way = ({ label, color, onPress, children }: WayProps) => (
  <Tappable aria-label={label} onPress={onPress} style={styles.way}>
    <View style={[styles.circle, { backgroundColor: color }]}>{children}</View>
    <Text style={[textStyles.caption, styles.label]}>{label}</Text>
  </Tappable>
);

/**
 * The components read these values only when they render, so they can be defined at the end of the
 * module.
 */
const { surface, space, radius } = getTheme();
const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', padding: space.xl, gap: space.l },
  way: { width: 76, alignItems: 'center', gap: space.s },
  circle: {
    width: 56,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
  },
  picture: { width: 28, height: 28 },
  label: { textAlign: 'center' },
});
