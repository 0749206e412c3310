/*
 * Draws the navigator's layers and sends what the user or the system does back to it. The root
 * subscribes to the layers and stays empty until the first stack exists; then every stack becomes
 * a native screen with an inner stack for its entries. Back presses and system dismissals don't
 * change anything here: they go to the navigator, and the new layers come down with the next
 * render. Only the height that a notice needs is kept as local state.
 */
import { useEffect, useState, useSyncExternalStore } from 'react';
import { StatusBar } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { onBackKey } from '../backKey';
import { tellLaunched } from '../launch/window';
import { LightBox } from './LightBox';
import { type Entry, type Stack, shownNotices, visibleEntry } from './layers';
import { screensStand } from './lightBoxGone';
import { MovingDown } from './MovingDown';
import { NoticeBar } from './NoticeBar';
import { dispatch, getLayers, pressBack, watchLayers } from './navigator';
import { Overlay } from './Overlay';
import { PageDirection } from './PageDirection';
import { Room } from './Room';
import { ScreenFrame } from './ScreenFrame';
import { StackScreen, StackView } from './StackView';

/** The screen below remains visible. */
const isTransparent = (entry?: Entry) =>
  entry?.options.navigatorStyle?.modalPresentationStyle === 'overCurrentContext';

/**
 * The lowest stack is the app's own, so it is no modal. The others are judged by their first entry
 * alone: a screen pushed later onto a modal doesn't change how that modal is presented.
 */
function presentationOf({ entries }: Stack, depth: number) {
  if (depth === 0) return 'push';
  return isTransparent(entries[0]) ? 'over' : 'modal';
}

/**
 * Gives a boolean, not the layers: the root then renders again only when this answer changes, not
 * at every push.
 */
const hasBegun = () => getLayers().stacks.length > 0;

/** The app's window. By the time of the first screen the direction is known. */
export function NavigatorRoot() {
  const isShown = useSyncExternalStore(watchLayers, hasBegun);
  useEffect(tellLaunched, []);
  return (
    <SafeAreaProvider>
      {isShown && (
        <PageDirection>
          <OpenLayers />
        </PageDirection>
      )}
    </SafeAreaProvider>
  );
}

/** Draws all open layers: the app's stack, the modals, the lightbox and the notices. */
function OpenLayers() {
  const layers = useSyncExternalStore(watchLayers, getLayers);
  useEffect(() => {
    const subscription = onBackKey(pressBack);
    return () => subscription.remove();
  }, []);
  // The height reported by a notice that makes room, or 0. It moves the screens but not the
  // notices, which lie outside MovingDown.
  const [room, setRoom] = useState(0);
  const visible = visibleEntry(layers);
  const animated = (entry: Entry | undefined) => entry?.options.animated ?? true;
  // A lightbox doesn't count here, since visibleEntry looks at the stacks only.
  const statusBarText = visible?.options.navigatorStyle?.statusBarTextColorScheme ?? 'light';

  // With Main in stack 1 and a modal Chat in stack 2, stack 1 is covered and blocked. If Chat is
  // transparent, stack 1 is blocked but not covered, so it remains in sight. The first entry of a
  // stack has no animation of its own, because it arrives together with its stack.
  return (
    <>
      <StatusBar barStyle={`${statusBarText}-content`} />
      <Room>
        <MovingDown by={room}>
          <StackView onSettled={screensStand}>
            {layers.stacks.map((stack, depth) => (
              <StackScreen
                key={stack.id}
                id={stack.id}
                presentation={presentationOf(stack, depth)}
                animated={depth > 0 && animated(stack.entries[0])}
                covered={depth < layers.stacks.length - 1 && !isTransparent(visible)}
                blocked={Boolean(layers.lightBox) || depth < layers.stacks.length - 1}
                backGesture={false}
                onGone={() => dispatch({ type: 'gone', id: stack.id })}
              >
                <StackView>
                  {stack.entries.map((entry, index) => (
                    <StackScreen
                      key={entry.id}
                      id={entry.id}
                      presentation="push"
                      animated={index > 0 && animated(entry)}
                      covered={index < stack.entries.length - 1}
                      backGesture={
                        !entry.options.navigatorStyle?.disabledBackGesture &&
                        !entry.options.overrideBackPress
                      }
                      onGone={() => dispatch({ type: 'gone', id: entry.id })}
                    >
                      <ScreenFrame entry={entry} stack={stack} />
                    </StackScreen>
                  ))}
                </StackView>
              </StackScreen>
            ))}
            {layers.lightBox && <LightBox key={layers.lightBox.id} entry={layers.lightBox} />}
          </StackView>
        </MovingDown>
        <Overlay>
          {shownNotices(layers).map((notice) => (
            <NoticeBar key={notice.id} entry={notice} onRoom={setRoom} />
          ))}
        </Overlay>
      </Room>
    </>
  );
}
