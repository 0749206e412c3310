/*
 * Draws the search field with its glyph, a clear button and a cancel button. It keeps no text
 * itself: typing and clearing both go through `onChange`, and the owner gives the new `value`
 * back.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Icon } from '@/ui/Icon';
import { IconButton } from '@/ui/IconButton';
import CancelButton from '@/ui/navbar/CancelButton';
import { TextField } from '@/ui/TextField';

interface SearchBarProps {
  /**
   * Serves as both the hidden label for screen readers and the visible placeholder.
   */
  label: string;
  value: string;
  onChange: (text: string) => void;
  onSubmit: () => void;
  close: () => void;
}

/** The field that stands in place of the screen's bar. */
export function SearchBar({ label, value, onChange, onSubmit, close }: SearchBarProps) {
  // The bar takes the place of the navigator's own, so it has to keep clear of the status bar or
  // notch itself.
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.bar, { marginTop: top }]}>
      <View style={styles.place}>
        <TextField
          label={label}
          labelHidden
          placeholder={label}
          value={value}
          onChangeText={onChange}
          onSubmitEditing={onSubmit}
          autoFocus
          autoCorrect={false}
          autoCapitalize="none"
          returnKeyType="search"
          style={styles.field}
        />
        <Icon name="icon_search" size={18} color={text.quiet} style={styles.glyph} />
        {value !== '' && (
          <IconButton
            icon="icon_close"
            size={16}
            color={text.normal}
            label={Strings.clearField}
            onPress={() => onChange('')}
            style={styles.clear}
          />
        )}
      </View>
      <CancelButton cancel={close} />
    </View>
  );
}

const { space, text, radius, touch } = getTheme();
/**
 * The glyph and the clear button float over the field, whose paddings keep the text from running
 * beneath them. The glyph lets touches through, so a tap on it still reaches the field. Whoever
 * changes the size or place of either has to adapt the padding on that side.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingStart: space.l,
    paddingEnd: space.s,
    paddingVertical: space.s,
  },
  place: { flex: 1 },
  field: { paddingStart: 40, paddingEnd: touch, borderRadius: radius.round },
  glyph: { position: 'absolute', start: space.m, top: 15, pointerEvents: 'none' },
  clear: { position: 'absolute', end: 2, top: 2 },
});
