import { useId } from 'react';
import { StyleSheet } from 'react-native';
import { ModalView } from '../focus';
import { AboveKeyboard } from '../keyboard';
import { Pressable } from '../pressable';
import type { Entry } from './layers';
import { dispatch } from './navigator';
import { RegisteredScreen } from './RegisteredScreen';
import { StackScreen } from './StackView';
import type { LightBoxOptions } from './types';

/** A screen above all others on a dimmed background, and above the keyboard. */
export function LightBox({ entry }: { entry: Entry<LightBoxOptions> }) {
  const { screen, passProps, style, label } = entry.options;
  const close = () => dispatch({ type: 'dismissLightBox', id: entry.id });
  const content = useId();
  return (
    <StackScreen
      id={entry.id}
      presentation="over"
      animated
      covered={false}
      backGesture={false}
      onGone={close}
    >
      <ModalView
        isScreen
        style={[styles.ground, { backgroundColor: style?.backgroundColor ?? 'rgba(0,0,0,0.5)' }]}
        aria-label={label}
        // A dialog without a title is named by its whole text.
        aria-labelledby={label ? undefined : content}
      >
        <AboveKeyboard id={content} style={styles.middle}>
          {/* Hidden from screen readers, which can close it with the back key. */}
          <Pressable
            style={StyleSheet.absoluteFill}
            aria-hidden
            tabIndex={-1}
            onPress={style?.tapBackgroundToDismiss ? close : undefined}
          />
          <RegisteredScreen id={entry.id} name={screen} passProps={passProps} />
        </AboveKeyboard>
      </ModalView>
    </StackScreen>
  );
}

const styles = StyleSheet.create({
  ground: { flex: 1 },
  middle: { alignItems: 'center', justifyContent: 'center' },
});
