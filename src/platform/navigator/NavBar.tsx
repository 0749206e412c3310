/*
 * Draws a navigation bar from the options of one entry: two sides around a middle that takes the
 * remaining width. Presses leave through the navigator, either as a step back or as an event sent
 * to the entry. Custom views and button components are drawn as registered screens under the
 * entry's own id.
 */
import { type ColorValue, Image, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Pressable } from '../pressable';
import { BackArrow } from './BackArrow';
import type { Entry } from './layers';
import { emit, pressBack } from './navigator';
import { RegisteredScreen } from './RegisteredScreen';
import type { NavigatorButton } from './types';

/**
 * Also the least width of both sides, so that the title stays centred while neither side needs
 * more.
 */
export const BAR_HEIGHT = 48;

/** The bar above a screen: back arrow or other buttons at the start, the title, and more buttons at the end. */
export function NavBar({ entry, canGoBack }: { entry: Entry; canGoBack: boolean }) {
  const { title, navigatorStyle = {}, navigatorButtons = {}, backButtonHidden } = entry.options;
  // The bar reaches to the top edge of the window, and this padding keeps its content below the
  // status bar.
  const insets = useSafeAreaInsets();
  const color = navigatorStyle.navBarButtonColor ?? 'white';
  // A given `leftButtons` replaces the back arrow, even when it is empty. An empty list thus hides
  // the arrow and also narrows the side from 48 to 12, while undefined leaves the arrow to
  // `canGoBack` and `backButtonHidden`.
  const { leftButtons, rightButtons } = navigatorButtons;
  const custom = navigatorStyle.navBarCustomView;
  // A transparent bar gets neither background nor border, whatever the other style options say.
  return (
    <View
      style={[
        styles.bar,
        { paddingTop: insets.top },
        !navigatorStyle.navBarTransparent && {
          backgroundColor: navigatorStyle.navBarBackgroundColor,
          borderBottomWidth: navigatorStyle.navBarNoBorder ? 0 : StyleSheet.hairlineWidth,
        },
      ]}
    >
      <View style={[styles.side, leftButtons?.length === 0 && styles.margin]}>
        {leftButtons
          ? leftButtons.map((button) => (
              <BarButton key={button.id} entry={entry.id} button={button} color={color} />
            ))
          : canGoBack && !backButtonHidden && <BackArrow color={color} onPress={pressBack} />}
      </View>
      <View style={styles.middle}>
        {custom ? (
          <RegisteredScreen
            id={entry.id}
            name={custom}
            passProps={navigatorStyle.navBarCustomViewInitialProps}
            isOptional
          />
        ) : (
          title && (
            <Text
              role="heading"
              numberOfLines={2}
              style={[styles.title, { color: navigatorStyle.navBarTextColor ?? 'white' }]}
            >
              {title}
            </Text>
          )
        )}
      </View>
      <View style={[styles.side, styles.end]}>
        {rightButtons?.map((button) => (
          <BarButton key={button.id} entry={entry.id} button={button} color={color} />
        ))}
      </View>
    </View>
  );
}

interface BarButtonProps {
  /**
   * The id of the entry, which receives the press event.
   */
  entry: number;
  button: NavigatorButton;
  color: ColorValue;
}

function BarButton({ entry, button, color }: BarButtonProps) {
  // A component takes over the whole button: its title, icon, colour and disabled state are not
  // used here, and no press event is sent for it.
  if (button.component)
    return (
      <RegisteredScreen
        id={entry}
        name={button.component}
        passProps={button.passProps}
        isOptional
      />
    );
  // The button's own colour wins over the one for the whole bar, and tints icon and text alike.
  const tint = button.buttonColor ?? color;
  // Screen readers get the label, then the title, then the id, so a button with only an icon still
  // has a name. The id also tells the entry which button was pressed.
  return (
    <Pressable
      role="button"
      aria-label={button.label ?? button.title ?? button.id}
      disabled={button.disabled}
      onPress={() => emit(entry, { type: 'buttonPress', id: button.id })}
      style={({ pressed }) => [styles.button, (pressed || button.disabled) && styles.faded]}
    >
      {button.icon ? (
        <Image source={button.icon} style={[styles.icon, { tintColor: tint }]} />
      ) : (
        <Text style={[styles.buttonText, { color: tint }]}>{button.title}</Text>
      )}
    </Pressable>
  );
}

/**
 * Two title lines of 24 fill exactly the 48 of the bar, so a long title doesn't make it higher.
 * `margin` changes only the width of a side; its least height stays.
 */
const styles = StyleSheet.create({
  bar: {
    // The glow of a screen lies behind the text.
    zIndex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    borderBottomColor: 'rgba(255,255,255,0.12)',
  },
  side: { minWidth: BAR_HEIGHT, minHeight: BAR_HEIGHT, flexDirection: 'row', alignItems: 'center' },
  /** Without a button the title has more room. */
  margin: { minWidth: 12 },
  end: { justifyContent: 'flex-end' },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  title: { fontSize: 18, lineHeight: 24, fontWeight: '700', textAlign: 'center' },
  button: {
    minWidth: BAR_HEIGHT,
    height: BAR_HEIGHT,
    paddingHorizontal: 12,
    alignItems: 'center',
    justifyContent: 'center',
  },
  buttonText: { fontSize: 16, fontWeight: '600' },
  icon: { width: 24, height: 24 },
  faded: { opacity: 0.4 },
});
