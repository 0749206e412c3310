/*
 * Draws the upper part of a dialog from top to bottom: banner, picture, icon, title with subtitle,
 * and the message's icon. Parts without a setting are left out, and the title's box adapts its
 * corners and padding to what is above and beside it. `hasColouredTitle` is shared with the
 * message, so both agree on the spacing.
 */
import { Image, type ImageSourcePropType, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { textStyles } from '../textStyles';
import type { DialogSettings } from './DialogSettings';

interface DialogHeadProps {
  settings: DialogSettings;
  /**
   * Replaces {0} in the subtitle: 'Wait {0} s' with 5 reads 'Wait 5 s'.
   */
  countDown: number;
}

/** A coloured title needs more space below it. */
export const hasColouredTitle = ({ titleBoxStyle }: DialogSettings) =>
  Boolean(titleBoxStyle?.backgroundColor);

/** A dialog's pictures and its title. */
export function DialogHead({ settings, countDown }: DialogHeadProps) {
  const { headerBanner, headerPicture, headerIcon, title, subTitle, messageIcon } = settings;
  // With nothing above it, the title's box touches the card's upper edge and needs the same round
  // corners, or its background would stick out of them.
  const isFirst = !headerBanner && !headerPicture && !headerIcon;
  return (
    <>
      {(headerBanner || headerPicture) && (
        <View style={[styles.top, styles.pictures]}>
          {headerBanner && <Image source={headerBanner} style={styles.banner} />}
          {headerPicture && <Image source={headerPicture} style={styles.picture} />}
        </View>
      )}
      {headerIcon && <CentredIcon source={headerIcon} />}
      {(title || subTitle) && (
        <View
          style={[
            styles.titleBox,
            isFirst && styles.top,
            Boolean(headerIcon) && styles.underIcon,
            hasColouredTitle(settings) && styles.coloured,
            settings.hasCross && styles.besideCross,
            settings.titleBoxStyle,
          ]}
        >
          {title && (
            <Text role="heading" style={[textStyles.title, styles.title, settings.titleStyle]}>
              {title}
            </Text>
          )}
          {subTitle && (
            <Text style={[textStyles.small, styles.subTitle]}>
              {Strings.formatString(subTitle, countDown)}
            </Text>
          )}
        </View>
      )}
      {messageIcon && <CentredIcon source={messageIcon} />}
    </>
  );
}

/**
 * Both icons share this size; `contain` keeps the proportions of pictures that aren't square.
 */
const CentredIcon = ({ source }: { source: ImageSourcePropType }) => (
  <Image source={source} resizeMode="contain" style={styles.icon} />
);

const { radius, space, touch } = getTheme();
/**
 * The order in which the title's box applies these matters, as later ones win: `coloured`
 * overrides the top padding of `underIcon`, `besideCross` widens the sides, and the caller's style
 * comes last. The banner's height follows its width: in a card of 320 it is about 85.
 */
const styles = StyleSheet.create({
  top: { borderTopStartRadius: radius.xl, borderTopEndRadius: radius.xl },
  pictures: { overflow: 'hidden' },
  banner: { width: '100%', aspectRatio: 3.75 },
  picture: { width: '100%', height: 166 },
  icon: { alignSelf: 'center', width: 120, height: 120, marginTop: 20 },
  titleBox: { gap: space.xs, paddingTop: space.xl, paddingHorizontal: space.xl },
  underIcon: { paddingTop: space.m },
  coloured: { paddingBottom: space.l, paddingTop: space.l },
  besideCross: { paddingHorizontal: touch + space.s },
  title: { textAlign: 'center', fontWeight: '800' },
  subTitle: { textAlign: 'center', fontWeight: '700', color: 'white' },
});
