/*
 * Draws one page of the pager in a paywall's header: a round picture with an optional badge, a
 * title and an optional description. Sizes are chosen at each render from the language and the
 * screen, while the texts, pictures and most colours come from the page's data. The page is
 * exactly as wide as the window, which the pager relies on to turn a scroll offset into a page
 * number.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { getTheme, isIphoneX, isSmallScreen, ww } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { IntroPage } from '@/models/user/purchaseFields';
import { Icon } from '@/ui/Icon';
import { isGlyph } from '@/ui/IconSelection';
import { pictureNamed } from '@/ui/images';
import { textStyles } from '@/ui/textStyles';

/** Japanese texts are longer, and set smaller. */
function measures() {
  const isSmall = isSmallScreen();
  // Outside Japanese one flag decides all three sizes: a small screen gives 80, 40 and 18, a
  // larger one 100, 60 and 22.
  if (Strings.getLanguage() !== 'ja')
    return { circle: isSmall ? 80 : 100, icon: isSmall ? 40 : 60, title: isSmall ? 18 : 22 };
  // Here the title doesn't follow isSmall as the circle and icon do, but isIphoneX, so a large
  // screen that isn't one gets a circle of 90 with a title of 16.
  return { circle: isSmall ? 70 : 90, icon: isSmall ? 30 : 50, title: isIphoneX() ? 22 : 16 };
}

/** One benefit of a product. */
export function IntroPageView({ page }: { page: IntroPage }) {
  const { circle, icon, title } = measures();
  // An image takes precedence over a glyph. If there is no image and icon_font isn't a known
  // glyph, the circle stays empty.
  const { icon_image, icon_font, border_color, subIcon } = page;
  // Shared by the circle and the box around it, so that the badge, placed at the box's lower end
  // corner, sits on the circle's edge.
  const round = { width: circle, height: circle };
  // The title's size also sets the rest of the text: 22 gives a line height of 26 and a
  // description in body style, while 18 gives 22 and the small style.
  return (
    <View style={styles.page}>
      <View style={round}>
        <View
          style={[
            styles.circle,
            round,
            { backgroundColor: page.background_color || 'white' },
            Boolean(border_color) && { borderWidth: 1, borderColor: border_color },
          ]}
        >
          {icon_image ? (
            <Image source={{ uri: icon_image }} style={{ width: icon, height: icon }} />
          ) : (
            isGlyph(icon_font) && (
              <Icon name={icon_font} size={icon} color={page.icon_color || surface.ground} />
            )
          )}
        </View>
        {subIcon && (
          <View style={[styles.badge, { backgroundColor: subIcon.backgroundColor }]}>
            {subIcon.text && <Text style={styles.badgeText}>{subIcon.text}</Text>}
            {subIcon.icon && <Image source={pictureNamed(subIcon.icon)} style={styles.badgeIcon} />}
          </View>
        )}
      </View>
      <Text
        style={[
          textStyles.large,
          styles.text,
          { marginTop: space.xs, fontSize: title, lineHeight: title + 4 },
        ]}
      >
        {page.title}
      </Text>
      {page.desc && (
        <Text style={[title < 22 ? textStyles.small : textStyles.body, styles.text]}>
          {page.desc}
        </Text>
      )}
    </View>
  );
}

/**
 * Declared below the component that uses it, which works because the component reads these values
 * when it renders, after the module has loaded.
 */
const { radius, space, surface } = getTheme();
/**
 * Worked out once at load, unlike the sizes in measures().
 */
const BADGE = isSmallScreen() ? 30 : 32;
const styles = StyleSheet.create({
  page: {
    flexGrow: 1,
    width: ww,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: space.xl,
    // Room for the dots.
    paddingBottom: 18,
  },
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    boxShadow: '0 4px 16px rgba(0,0,0,0.3)',
  },
  badge: {
    position: 'absolute',
    end: 0,
    bottom: 0,
    width: BADGE,
    height: BADGE,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
  },
  badgeText: { fontSize: 12, fontWeight: '700', color: 'white' },
  badgeIcon: { width: 17, height: 17 },
  text: { color: 'white', textAlign: 'center' },
});
