/*
 * Draws the top bar of a gallery page: back and forward on the left, title and link in the middle,
 * close on the right. It keeps no history itself; the owner passes a handler for each direction
 * that is possible, and a missing one turns its button off. An empty link leaves the title alone.
 */
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { words } from '@/platform/words';
import { Icon } from '@/ui/Icon';
import type { GlyphName } from '@/ui/IconSelection';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';

interface GalleryBarProps {
  title: string;
  /** Where the page stands. */
  link: string;
  /** Nothing while there is no page before or after this one. */
  goBack?: () => void;
  goForward?: () => void;
  close: () => void;
}

/** Leads through the pages of the gallery, and says whose page it is. */
export const GalleryBar = ({ title, link, goBack, goForward, close }: GalleryBarProps) => (
  <View style={[styles.bar, { paddingTop: useSafeAreaInsets().top }]}>
    <View style={styles.side}>
      <Way icon="icon_back" label={words.back} onPress={goBack} />
      <Way icon="icon_next" label={Strings.OLStartAngelDialog_nextStep} onPress={goForward} />
    </View>
    <View style={styles.place}>
      <Text role="heading" numberOfLines={1} style={textStyles.title}>
        {title}
      </Text>
      {link !== '' && (
        <Text numberOfLines={1} style={textStyles.caption}>
          {link}
        </Text>
      )}
    </View>
    <View style={[styles.side, styles.end]}>
      <Way icon="icon_close" label={Strings.likeTabs_close} onPress={close} />
    </View>
  </View>
);

interface WayProps {
  icon: GlyphName;
  label: string;
  onPress?: () => void;
}

/**
 * Without a handler the button is dimmed and disabled but keeps its place, so the others do not
 * shift as the reader moves through the pages.
 */
const Way = ({ icon, label, onPress }: WayProps) => (
  <Tappable
    aria-label={label}
    disabled={!onPress}
    onPress={onPress}
    style={[styles.way, !onPress && styles.off]}
  >
    <Icon name={icon} />
  </Tappable>
);

const { space, touch, olNight } = getTheme();
/**
 * Both sides are two buttons wide, although the right one holds only one. The equal widths keep
 * the title in the middle of the bar.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', backgroundColor: olNight },
  side: { width: 2 * touch, flexDirection: 'row' },
  end: { justifyContent: 'flex-end' },
  place: { flex: 1, minHeight: 52, alignItems: 'center', justifyContent: 'center', gap: space.xs },
  way: { width: touch, height: touch, alignItems: 'center', justifyContent: 'center' },
  off: { opacity: 0.3 },
});
