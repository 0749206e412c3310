/*
 * Lays the permission pages side by side in a row wider than the screen and slides that row to the
 * current page. The usePager hook holds the page number and the answers, and its press asks the
 * current page's question. When the page number changes, an effect moves the row, the dots follow,
 * and the other pages are disabled and hidden from screen readers. The heading above the row stays
 * in place throughout.
 */
import { useEffect, useRef } from 'react';
import { Animated, Easing, Image, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getTheme, ww } from '@/core/Theme';
import { useScreenView } from '@/core/tracking/useScreenView';
import { Strings } from '@/i18n/Strings';
import { isRightToLeft } from '@/platform/lang';
import type { ScreenProps } from '@/platform/navigator/types';
import { isIOS } from '@/platform/os';
import { NextPart } from '@/platform/readFrom/NextPart';
import type { GlyphName } from '@/ui/IconSelection';
import { ImageAssets } from '@/ui/images';
import { LateOverlay } from '@/ui/LateOverlay';
import { LinearGradientButton } from '@/ui/LinearGradientButton';
import { textStyles } from '@/ui/textStyles';
import { DuskScene } from '../../components/DuskScene';
import { type PageId, pages, usePager } from '../state/usePager';

interface Page {
  button: string;
  description: string;
  icon?: GlyphName;
}

/**
 * On iOS the button says just "continue" whatever the permission; elsewhere it shows the wording
 * passed in.
 */
const onPhone = (android: string) => (isIOS ? Strings.continue : android);

const texts: Record<PageId, Page> = {
  mic: {
    button: onPhone(Strings.permissionMic),
    description: Strings.permissionMicDesc,
    icon: 'icon_mic',
  },
  notification: {
    button: onPhone(Strings.permissionNotification),
    description: Strings.permissionNotificationDesc,
    icon: 'icon_notification',
  },
  location: {
    button: onPhone(Strings.permissionLocation),
    description: Strings.permissionLocationDesc,
    icon: 'icon_locate',
  },
  done: { button: Strings.permissionInfoDone, description: Strings.permissionInfoDoneDesc },
};

const SLIDE_MS = 300;

/** Asks for the permissions page by page, for members outside the stepwise way of signing up. */
export default function AuthLocalView({ navigator }: ScreenProps<'views.AuthLocalView'>) {
  useScreenView('AuthLocalView');
  const { page, status, isAsking, press } = usePager(navigator);
  const { top, bottom } = useSafeAreaInsets();
  // Kept in a ref so that the same animated value lives through all renders and the row moves on
  // from where it stands.
  const offset = useRef(new Animated.Value(0)).current;
  // The row moves by whole screen widths, towards the left, or towards the right where the
  // language runs that way. With ww at 390, page 2 gives -780, or 780 from right to left. The
  // cleanup stops a slide still under way before the next one starts.
  useEffect(() => {
    const slide = Animated.timing(offset, {
      toValue: page * ww * (isRightToLeft() ? 1 : -1),
      duration: SLIDE_MS,
      easing: Easing.elastic(0.8),
      useNativeDriver: true,
    });
    slide.start();
    return () => slide.stop();
  }, [offset, page]);

  return (
    <DuskScene>
      <View style={[styles.head, { paddingTop: top }]}>
        <Image source={ImageAssets.img_cat_protection} style={styles.picture} />
        <Text role="heading" style={[textStyles.large, styles.text]}>
          {Strings.permission}
        </Text>
        <Text style={[textStyles.body, styles.text]}>{Strings.permissionDesc}</Text>
        <Text style={[textStyles.small, styles.text]}>{Strings.permissionDesc1}</Text>
      </View>
      <Animated.View style={[styles.pages, { transform: [{ translateX: offset }] }]}>
        {pages.map((id, place) => {
          const { button, description, icon } = texts[id];
          // Only a granted permission, 1, turns the icon into a check. A refused or unread answer
          // keeps the page's own icon, and the last page has none.
          const answer = status[id];
          // The first page is reached by way of the words above it.
          const Part = place > 0 && place === page ? NextPart : View;
          // All pages stay mounted, so those out of view must be disabled and hidden here. As Part
          // changes between View and NextPart, React mounts a page's content anew when it becomes
          // current or stops being so, except on the first page.
          return (
            <Part key={id} aria-hidden={place !== page} style={styles.page}>
              <LinearGradientButton
                text={button}
                icon={answer === 1 ? 'icon_check' : icon}
                disabled={place !== page}
                action={press}
              />
              <Text style={[textStyles.body, styles.text]}>{description}</Text>
            </Part>
          );
        })}
      </Animated.View>
      <View aria-hidden style={[styles.dots, { marginBottom: bottom + space.xxl }]}>
        {pages.map((id, place) => (
          <View key={id} style={[styles.dot, place !== page && styles.other]} />
        ))}
      </View>
      {isAsking && <LateOverlay />}
    </DuskScene>
  );
}

const { space, radius } = getTheme();
/**
 * The row must be as wide as all pages together for the offsets to fit: four pages at a ww of 390
 * make 1560, and each page takes one ww.
 */
const styles = StyleSheet.create({
  head: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
    padding: space.xl,
  },
  picture: { width: 120, height: 120, marginBottom: space.m },
  text: { textAlign: 'center' },
  pages: { flex: 1, flexDirection: 'row', width: ww * pages.length },
  page: { width: ww, gap: space.l, padding: space.xl, justifyContent: 'center' },
  dots: { flexDirection: 'row', justifyContent: 'center', gap: space.s },
  dot: { width: 8, height: 8, borderRadius: radius.round, backgroundColor: 'white' },
  other: { opacity: 0.3 },
});
