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

/** A screen drawn over everything on a dimmed ground, and above the keyboard. */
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
        // A dialog without a title is known by all that it says.
        aria-labelledby={label ? undefined : content}
      >
        <AboveKeyboard id={content} style={styles.middle}>
          {/* The ground is no button of its own to a screen reader: the back press closes as well. */}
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
