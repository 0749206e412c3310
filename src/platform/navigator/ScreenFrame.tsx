/*
 * Lays out one entry of a stack. An ordinary bar stands before the content and takes height from
 * it; a transparent one is drawn after the content and lies over it, so the screen reaches up to
 * the top edge.
 */
import { StyleSheet, View } from 'react-native';
import type { Entry, Stack } from './layers';
import { NavBar } from './NavBar';
import { RegisteredScreen } from './RegisteredScreen';

/** A screen under its navigation bar. */
export function ScreenFrame({ entry, stack }: { entry: Entry; stack: Stack }) {
  const { screen, passProps, navigatorStyle = {} } = entry.options;
  const over = navigatorStyle.navBarTransparent;
  // In a stack with entries 1 and 2 only 2 can go back; the first screen of a modal can't, either.
  const bar = !navigatorStyle.navBarHidden && (
    <NavBar entry={entry} canGoBack={stack.entries[0]?.id !== entry.id} />
  );
  return (
    <View style={[styles.screen, { backgroundColor: navigatorStyle.screenBackgroundColor }]}>
      {!over && bar}
      <View style={styles.content}>
        <RegisteredScreen
          id={entry.id}
          name={screen}
          stack={stack.id}
          passProps={passProps}
          hasBar={!navigatorStyle.navBarHidden}
        />
      </View>
      {over && <View style={styles.over}>{bar}</View>}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { flex: 1 },
  over: { position: 'absolute', top: 0, start: 0, end: 0, pointerEvents: 'box-none' },
});
