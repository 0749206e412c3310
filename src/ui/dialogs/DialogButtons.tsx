/*
 * Draws the buttons at the foot of a dialog and passes presses on to the open dialog.
 * `DialogButtons` picks the kind from the settings, `ActionRow` lays out several actions side by
 * side, and `ActionButton` turns one action into a button. Custom content gets the whole `dialog`
 * object, so it can answer the dialog itself.
 */
import { StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Button, type ButtonTone } from '../Button';
import type { DialogAction } from './DialogAction';
import type { DialogSettings } from './DialogSettings';
import type { useOpenDialog } from './useOpenDialog';

interface DialogButtonsProps {
  settings: DialogSettings;
  dialog: ReturnType<typeof useOpenDialog>;
}

/** A single wide button, custom content, or a row of buttons. */
export function DialogButtons({ settings, dialog }: DialogButtonsProps) {
  const { singleAction, singleCustomButton, customButton, noButton } = settings;
  // `singleCustomButton` isn't part of the test, so it appears above the row instead of replacing
  // it. `noButton` hides just the row: a single action is still drawn.
  const hasRow = !singleAction && !customButton && !noButton;
  return (
    <>
      {singleAction && (
        <View style={styles.row}>
          <ActionButton
            action={singleAction}
            tone="primary"
            onPress={() => dialog.pressSingle(singleAction)}
          />
        </View>
      )}
      {singleCustomButton?.(dialog)}
      {customButton?.(dialog)}
      {hasRow && <ActionRow actions={dialog.actions} onPress={dialog.press} />}
    </>
  );
}

/** The parts of an action that a button shows. */
type Look = Pick<DialogAction, 'text' | 'cta' | 'tone' | 'style'>;

/**
 * Generic, so that `onPress` and `isDisabled` get the caller's own type of action back, though the
 * row reads only its look.
 */
interface ActionRowProps<A extends Look> {
  actions: readonly A[];
  isDisabled?: (action: A) => boolean;
  onPress: (action: A) => void;
}

/** The last button is the main one. */
export const ActionRow = <A extends Look>({ actions, isDisabled, onPress }: ActionRowProps<A>) => (
  <View style={styles.row}>
    {actions.map((action, place) => (
      <ActionButton
        // biome-ignore lint/suspicious/noArrayIndexKey: a dialog's buttons keep their places
        key={place}
        action={action}
        tone={place === actions.length - 1 ? 'primary' : 'quiet'}
        disabled={isDisabled?.(action)}
        onPress={() => onPress(action)}
      />
    ))}
  </View>
);

interface ActionButtonProps {
  action: Look;
  /**
   * A fallback, used if the action has neither a tone nor a text colour. Of two actions, the first
   * gets 'quiet' and the second 'primary'.
   */
  tone: ButtonTone;
  disabled?: boolean;
  onPress: () => void;
}

export function ActionButton({ action, tone, disabled, onPress }: ActionButtonProps) {
  // Splits the style: the background goes to the button, all else to its text. With a red
  // background and white colour, the box turns red, the words white, and the tone quiet unless the
  // action sets one.
  const { backgroundColor, ...words } = action.style ?? {};
  return (
    <Button
      text={action.text || action.cta || ''}
      // Coloured text needs a quiet button.
      tone={action.tone ?? (words.color ? 'quiet' : tone)}
      disabled={disabled}
      onPress={onPress}
      style={{ ...styles.button, ...(backgroundColor && { backgroundColor }) }}
      textStyle={words}
    />
  );
}

const { space } = getTheme();
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space.s, paddingHorizontal: space.l },
  button: { flex: 1, paddingHorizontal: space.s },
});
