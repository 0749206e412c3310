/*
 * Draws a card with a header, a text field and either one wide button or a row of buttons. One
 * state object keeps what the field shows, the text the actions receive and whether the member has
 * typed. Typing replaces all three, and the return key can restore the default. A button passes
 * the text on through `press`, which closes the dialog with `useAnswer` unless the action asks to
 * keep it open.
 */
import { useEffect, useRef, useState } from 'react';
import { Keyboard, StyleSheet, Text, type TextInput, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { isIOS } from '@/platform/os';
import { TextField } from '../TextField';
import { textStyles } from '../textStyles';
import { okAction } from './DialogAction';
import { ActionButton, ActionRow } from './DialogButtons';
import { DIALOG_WIDTH, DialogPlace } from './DialogPlace';
import type { TextAction, TextDialogSettings } from './TextDialogBuilder';
import { useAnswer } from './useAnswer';

interface TextDialogProps extends TextDialogSettings {
  dismiss: () => void;
}

/** A text field with buttons. Other screens can contain it, too. */
export default function OLTextDialog({
  header,
  headerColor,
  headerStyle,
  subtitle,
  description,
  descriptionStyle,
  descriptionBoxStyle,
  defaultValue = '',
  tailValue = '',
  multiline = true,
  inputStyle,
  inputProps,
  actions = [okAction()],
  singleAction,
  keyboardFocus,
  closeButton,
  onClose,
  dismiss,
}: TextDialogProps) {
  // The state after a reset. `isTyped` is false even when there is a default text, so a single
  // button stays disabled until the member types.
  const untouched = { shown: defaultValue, text: defaultValue, isTyped: false };
  // The tail is shown but not part of the text: with "Rain" and "?", the field shows "Rain?" and
  // an action gets "Rain". From the first edit on, the text is whatever the field contains, so
  // "Rain?!" is passed on with both marks.
  const [field, setField] = useState({ ...untouched, shown: defaultValue + tailValue });
  const answer = useAnswer(dismiss);
  const input = useRef<TextInput>(null);
  // Elsewhere `keyboardFocus` has no effect in this component.
  const focusesItself = isIOS && keyboardFocus;
  useEffect(() => {
    if (focusesItself) input.current?.focus();
  }, [focusesItself]);

  function press(action: TextAction) {
    const react = () => action.onPress?.(field.text, defaultValue);
    // Without dismissal the action runs directly, so it can be pressed again with a changed text.
    // Otherwise it goes to `answer`, together with the closing.
    if (action.disableDismiss) react();
    else answer(react);
  }
  function pressReturn() {
    // In a multiline field, which is the default, the return key neither hides the keyboard nor
    // restores anything.
    if (multiline) return;
    Keyboard.dismiss();
    // Brings back the default without the tail. A text that is not empty stays as typed, and
    // spaces count as text.
    if (field.text === '') setField(untouched);
  }

  // Without `closeButton`, DialogPlace gets no `close`, and `onClose` is not called from here. In
  // the field, `inputProps` are spread before `value`, `onChangeText` and `onSubmitEditing`, so
  // they can change the return key type or the length but cannot take over the state.
  return (
    <DialogPlace close={closeButton ? () => answer(onClose) : undefined}>
      <View style={styles.card}>
        <View
          style={[
            styles.header,
            headerColor !== undefined && styles.coloured,
            { backgroundColor: headerColor },
          ]}
        >
          <Text role="heading" style={[textStyles.title, styles.title, headerStyle]}>
            {header}
          </Text>
          {subtitle && (
            <Text
              style={[textStyles.small, styles.centred, headerColor !== undefined && styles.bright]}
            >
              {subtitle}
            </Text>
          )}
        </View>
        {Boolean(description) && (
          <View style={[styles.description, descriptionBoxStyle]}>
            <Text style={[textStyles.body, styles.centred, descriptionStyle]}>{description}</Text>
          </View>
        )}
        <View style={styles.input}>
          <TextField
            ref={input}
            label={header ?? description ?? ''}
            labelHidden
            multiline={multiline}
            returnKeyType="done"
            {...inputProps}
            value={field.shown}
            onChangeText={(text) => {
              setField({ shown: text, text, isTyped: text !== '' });
              // The caller's own handler is replaced by this one and has to be called here, or it
              // would not hear of changes.
              inputProps?.onChangeText?.(text);
            }}
            onSubmitEditing={pressReturn}
            style={inputStyle}
          />
        </View>
        {singleAction ? (
          <View style={styles.single}>
            <ActionButton
              action={singleAction}
              tone="primary"
              disabled={!field.isTyped}
              onPress={() => press(singleAction)}
            />
          </View>
        ) : (
          <ActionRow
            actions={actions}
            isDisabled={({ cantNull }) => Boolean(cantNull) && field.text === ''}
            onPress={press}
          />
        )}
      </View>
    </DialogPlace>
  );
}

const { surface, radius, space } = getTheme();
const styles = StyleSheet.create({
  card: {
    width: DIALOG_WIDTH,
    paddingBottom: space.l,
    overflow: 'hidden',
    borderRadius: radius.xl,
    backgroundColor: surface.high,
  },
  header: {
    paddingTop: space.xl,
    paddingHorizontal: space.xl,
    gap: space.xs,
  },
  coloured: { paddingVertical: space.l },
  title: { textAlign: 'center', fontWeight: '800' },
  centred: { textAlign: 'center' },
  bright: { color: 'white' },
  description: { paddingTop: space.s, paddingHorizontal: space.xl },
  input: { padding: space.l },
  single: { flexDirection: 'row', paddingHorizontal: space.l },
});
