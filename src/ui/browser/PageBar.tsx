/*
 * Draws the bar of a web page: the history's buttons at the start, title and host in the middle,
 * reload and close at the end. It keeps no state, and the callbacks it gets decide what can be
 * pressed. A missing history callback leaves its button in place, dimmed and disabled, while a
 * missing `reload` removes the button altogether.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { words } from '@/platform/words';
import { IconButton } from '../IconButton';
import type { GlyphName } from '../IconSelection';
import { ImageAssets } from '../images';
import { Tappable } from '../Tappable';
import { textStyles } from '../textStyles';

interface PageBarProps {
  /**
   * Kept to one line, so a long title can't make the bar taller. It stands alone when `link` is
   * empty.
   */
  title: string;
  /** The page's address. */
  link: string;
  /** Absent when there is no page in this direction. */
  goBack?: () => void;
  goForward?: () => void;
  reload?: () => void;
  /**
   * Required, unlike the others, so the member can leave whatever state the page is in.
   */
  close: () => void;
}

/** The bar of a web page, with its host and with buttons for the history. */
export const PageBar = ({ title, link, goBack, goForward, reload, close }: PageBarProps) => (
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
      {reload && (
        <Tappable aria-label={Strings.retry} onPress={reload} style={styles.way}>
          <Image source={ImageAssets.icon_reload} style={styles.reload} />
        </Tappable>
      )}
      <Way icon="icon_close" label={Strings.likeTabs_close} onPress={close} />
    </View>
  </View>
);

/** A button of the history, disabled without an action. */
const Way = ({ onPress, ...way }: { icon: GlyphName; label: string; onPress?: () => void }) => (
  <IconButton {...way} disabled={!onPress} onPress={onPress} style={!onPress && styles.off} />
);

const { space, touch, olNight } = getTheme();
/**
 * Both sides are two touch widths wide whichever buttons they hold, so the title stays centred
 * when reload is missing. `minHeight` keeps the bar's height when there is no host to show, and
 * the inset for the status bar comes on top of it.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', backgroundColor: olNight },
  side: { width: 2 * touch, flexDirection: 'row' },
  end: { justifyContent: 'flex-end' },
  place: { flex: 1, minHeight: 52, alignItems: 'center', justifyContent: 'center', gap: space.xs },
  way: { width: touch, height: touch, alignItems: 'center', justifyContent: 'center' },
  off: { opacity: 0.3 },
  reload: { width: 22, height: 22 },
});
