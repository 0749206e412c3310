/*
 * Shows two candidates side by side, each with a picture and a number field, and hands both counts
 * to the caller. The form keeps the typed text in its own state and also passes each change on, so
 * the caller can follow the input before it is submitted. Voting submits and then closes;
 * cancelling only closes.
 */
import { useState } from 'react';
import { Image, ScrollView, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Button } from '../../Button';
import { TextField } from '../../TextField';
import { textStyles } from '../../textStyles';
import { Words } from './Content';

interface Side {
  /**
   * Shown above the picture and also used as the hidden label of the field, where a missing title
   * becomes an empty string.
   */
  title?: string;
  image_url?: string;
}

/** The typed text, or 0. */
type Count = string | number;

export interface VoteFormProps {
  vote: { desc?: string; left_button?: Side; right_button?: Side };
  options: {
    /** The member's votes. */
    tickets?: number;
    /** The last vote failed. */
    errorHint?: boolean;
    /**
     * Hears each change on the left side, as text. The right side has its own listener below.
     */
    leftTextInput?: (count: string) => void;
    rightTextInput?: (count: string) => void;
    /**
     * Gets the left count first, then the right one, and `tickets` exactly as it came in the
     * options.
     */
    submit?: (first: Count, second: Count, tickets?: number) => void;
  };
  close: () => void;
}

/** Votes for two candidates. */
export function VoteForm({ vote, options, close }: VoteFormProps) {
  // Starts as the number 0 and holds text after the first change: typing 12 stores "12", not 12.
  const [first, setFirst] = useState<Count>(0);
  const [second, setSecond] = useState<Count>(0);
  // Called as a plain function, not rendered as a component. A component defined in here would be
  // a new type on each render, and its field would be mounted again and lose the focus while
  // typing.
  const field = (
    side: Side = {},
    store: (count: string) => void,
    tell?: (count: string) => void,
  ) => (
    <View style={styles.side}>
      <Text style={[textStyles.caption, styles.chip]}>{side.title}</Text>
      <Image source={{ uri: side.image_url }} style={styles.picture} />
      <TextField
        label={side.title ?? ''}
        labelHidden
        placeholder={Strings.votes}
        keyboardType="number-pad"
        onChangeText={(count) => {
          // The form's own state is updated whether or not the caller listens.
          store(count);
          tell?.(count);
        }}
        style={styles.input}
      />
    </View>
  );

  return (
    // A press beside the fields closes the keyboard.
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.form}>
      {options.errorHint && <Words style={styles.error}>{Strings.votesNotCounted}</Words>}
      <Words>{vote.desc}</Words>
      <View style={styles.sides}>
        {field(vote.left_button, setFirst, options.leftTextInput)}
        {field(vote.right_button, setSecond, options.rightTextInput)}
      </View>
      <Button
        text={Strings.vote}
        onPress={() => {
          // Runs before closing and isn't awaited, so the form closes without waiting for a
          // result. A failed vote is shown through `errorHint` when the form is opened again.
          options.submit?.(first, second, options.tickets);
          close();
        }}
      />
      <Button tone="plain" text={Strings.cancel} onPress={() => close()} />
    </ScrollView>
  );
}

const { space, radius, text } = getTheme();
const styles = StyleSheet.create({
  form: { gap: space.m, padding: space.l, paddingBottom: 0 },
  error: { color: text.danger },
  sides: { flexDirection: 'row' },
  side: { flex: 1, alignItems: 'center', gap: space.s },
  chip: {
    overflow: 'hidden',
    paddingVertical: space.xs,
    paddingHorizontal: space.s,
    borderRadius: radius.s,
    backgroundColor: 'rgba(0, 0, 0, 0.7)',
    color: 'white',
  },
  picture: { width: 64, height: 64, borderRadius: radius.m },
  input: { width: 120, textAlign: 'center' },
});
