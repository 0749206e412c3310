/*
 * Draws the frame shared by the ways to answer a wink question: a blue head, the question, the
 * input passed as children, and a send button. It keeps no state, so the caller holds the answer
 * and says when it is ready or on its way. Sending and closing both go straight back to the
 * caller's callbacks.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Button } from '@/ui/Button';
import { DIALOG_WIDTH, DialogPlace } from '@/ui/dialogs/DialogPlace';
import { textStyles } from '@/ui/textStyles';

interface AnswerCardProps {
  question: string;
  /**
   * Switches the send button on; the card never looks into its children for an answer.
   */
  isReady: boolean;
  isBusy: boolean;
  send: () => void;
  dismiss: () => void;
  children: ReactNode;
}

/** A question, the ways to answer it, and what sends the answer. */
export const AnswerCard = ({
  question,
  isReady,
  isBusy,
  send,
  dismiss,
  children,
}: AnswerCardProps) => (
  <DialogPlace close={dismiss}>
    <View style={styles.card}>
      <View style={styles.head}>
        <Text role="heading" style={[textStyles.title, styles.title]}>
          {Strings.winkAnswerDialog_title}
        </Text>
        <Text style={[textStyles.small, styles.subtitle]}>{Strings.winkAnswerDialog_subtitle}</Text>
      </View>
      <Text style={[textStyles.strong, styles.question]}>{question}</Text>
      {children}
      <Button
        text={Strings.send}
        disabled={!isReady}
        busy={isBusy}
        onPress={send}
        style={styles.send}
      />
    </View>
  </DialogPlace>
);

/**
 * Read only when the card renders, after the module has run to its end, so these may stand below
 * the component.
 */
const { surface, radius, space, solid } = getTheme();
const styles = StyleSheet.create({
  card: {
    width: DIALOG_WIDTH,
    overflow: 'hidden',
    borderRadius: radius.xl,
    backgroundColor: surface.high,
  },
  head: { gap: space.xs, padding: space.l, backgroundColor: solid.blue },
  title: { textAlign: 'center', fontWeight: '800' },
  subtitle: { textAlign: 'center', color: 'white' },
  question: { padding: space.l, textAlign: 'center' },
  send: { margin: space.l, marginTop: 0 },
});
