/*
 * Draws a single permission slide: a swinging picture, its texts and a button at the bottom. The
 * useSlides hook decides which slide is current and what a press does, and the table here supplies
 * the matching content. With isFromLogin the view brings its own scene and top inset; otherwise it
 * draws on the host's ground. While a question is running, an overlay is laid over the slide.
 */
import { Fragment } from 'react';
import { Image, type ImageSourcePropType, ScrollView, StyleSheet, Text } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getTheme, hh } from '@/core/Theme';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { Strings } from '@/i18n/Strings';
import { Loop } from '@/platform/loop';
import type { Navigator } from '@/platform/navigator/types';
import { NextPart } from '@/platform/readFrom/NextPart';
import { BottomButton } from '@/ui/BottomButton';
import { Entering, rising } from '@/ui/dialogs/Entrance';
import type { GlyphName } from '@/ui/IconSelection';
import { ImageAssets } from '@/ui/images';
import { LateOverlay } from '@/ui/LateOverlay';
import { centred, textStyles } from '@/ui/textStyles';
import { DuskScene } from '../components/DuskScene';
import { type SlideId, type SlidesProps, useSlides } from './state/useSlides';

/**
 * The button takes its sign from icon or from image; both are handed on, and each slide in the
 * table fills one of them.
 */
interface Slide {
  picture: ImageSourcePropType;
  title: string;
  description: string;
  /** A quieter line below. */
  promise?: string;
  button: string;
  icon?: GlyphName;
  image?: ImageSourcePropType;
}

/**
 * Being a Record over SlideId, the table fails to compile when a slide is added to the order
 * without its content.
 */
const slides: Record<SlideId, Slide> = {
  permission_notification: {
    picture: ImageAssets.permissionNotification,
    title: Strings.permission_notification_title,
    description: Strings.permission_notification_desc,
    button: Strings.permission_notification_btn,
    icon: 'icon_notification',
  },
  permission_microphone: {
    picture: ImageAssets.permissionMicrophone,
    title: Strings.permission_mic_title,
    description: Strings.permission_mic_desc,
    button: Strings.permission_mic_btn,
    icon: 'icon_mic',
  },
  permission_location: {
    picture: ImageAssets.permissionLocation,
    title: Strings.permission_location_title,
    description: Strings.permission_location_desc,
    button: Strings.permission_location_btn,
    image: ImageAssets.icon_location,
  },
  permission_att: {
    picture: ImageAssets.permissionATT,
    title: Strings.permission_att_title,
    description: Strings.permission_att_desc1,
    promise: Strings.permission_att_desc4 + Strings.permission_att_desc2,
    button: Strings.permission_att_btn,
    image: ImageAssets.icon_location,
  },
};

/** Asks for the permissions one by one, each with its reason. The newcomers' steps show it on their own ground. */
export default function PermissionView(props: SlidesProps & { navigator: Navigator }) {
  useScreenTracking('PermissionView');
  const { slide, isAsking, press } = useSlides(props);
  const insets = useSafeAreaInsets();
  const { picture, title, description, promise, button, icon, image } = slides[slide];
  // False on the other slides, which a style array ignores. It stands last in the arrays so that
  // its textAlign wins over the centred one.
  const isLeading = slide === 'permission_att' && styles.leading;
  // Fragment adds no view of its own, so the slide becomes a direct part of the host's layout.
  const Ground = props.isFromLogin ? DuskScene : Fragment;
  // The slide's id is the key of both the entrance and the button. A new slide therefore mounts
  // them afresh, and the entrance plays again instead of the texts changing in place.
  return (
    <Ground>
      <ScrollView
        contentContainerStyle={[
          styles.page,
          props.isFromLogin && { paddingTop: insets.top + space.xxl },
        ]}
      >
        <Entering key={slide} entrance={rising} settles style={styles.slide}>
          <Loop from={{ translateY: -4 }} to={{ translateY: 4 }} ms={2400} swings>
            <Image source={picture} style={styles.picture} />
          </Loop>
          <NextPart style={styles.texts}>
            <Text role="heading" style={[textStyles.large, styles.text, isLeading]}>
              {title}
            </Text>
            <Text style={[textStyles.body, styles.text, isLeading]}>{description}</Text>
            {promise && <Text style={[textStyles.small, styles.text, isLeading]}>{promise}</Text>}
          </NextPart>
        </Entering>
      </ScrollView>
      <BottomButton key={slide} text={button} icon={icon} image={image} action={press} />
      {isAsking && <LateOverlay />}
    </Ground>
  );
}

const { space } = getTheme();
/** Leaves room for the longest words and the button on a low screen. */
const PICTURE = Math.max(120, Math.min(240, hh - 412));
/**
 * The picture is a square whose side follows the screen's height: an hh of 800 gives 388, capped
 * at 240; 600 gives 188; 500 gives 88, raised to 120.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, justifyContent: 'center', padding: space.xl },
  slide: { alignItems: 'center', gap: space.xxl },
  picture: { width: PICTURE, height: PICTURE },
  texts: { alignSelf: 'stretch', gap: space.m },
  text: centred,
  leading: { textAlign: 'auto' },
});
