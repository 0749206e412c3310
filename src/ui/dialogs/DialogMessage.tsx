/*
 * Picks one body for a dialog, in a fixed order: custom layout, share buttons, then the match hint
 * or the message. A plain text gets its own scroll area, while a list of nodes is laid out in
 * wrapping rows.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { getTheme, hh } from '@/core/Theme';
import { textStyles } from '../textStyles';
import { hasColouredTitle } from './DialogHead';
import type { DialogSettings, OpenDialog } from './DialogSettings';
import { ShareButtons } from './ShareButtons';
import { useMatchHint } from './useMatchHint';

interface DialogMessageProps {
  settings: DialogSettings;
  dialog: OpenDialog;
  dismiss: () => void;
}

/** The body of a dialog: custom content, buttons to share a link, or a text. */
export function DialogMessage({ settings, dialog, dismiss }: DialogMessageProps) {
  const { messageLayout, share, isMatchHint, title } = settings;
  // Called before the early returns, since React needs the same hooks in the same order at each
  // render.
  const matchHint = useMatchHint(isMatchHint);
  if (messageLayout) return messageLayout(dialog);
  if (share) return <ShareButtons share={share} dismiss={dismiss} />;

  // Below a plain title the text stays close. Without a title, or under a coloured one, it gets
  // the larger space.
  const isApart = !title || hasColouredTitle(settings);
  const message = isMatchHint ? matchHint : settings.message;
  // Covers undefined, an empty text and an empty list. The spacer keeps the buttons away from what
  // is above them.
  if (!message?.length) return <View style={styles.nothing} />;
  if (typeof message !== 'string') return <View style={styles.pieces}>{message}</View>;
  return (
    <ScrollView
      // The dialog itself may scroll, too.
      nestedScrollEnabled
      style={styles.scroll}
      contentContainerStyle={[styles.box, isApart && styles.apart]}
    >
      <Text style={[textStyles.body, styles.text, settings.messageStyle]}>{message}</Text>
    </ScrollView>
  );
}

const { space } = getTheme();
/**
 * `flexGrow: 0` keeps a short text from stretching the scroll area. With `hh` at 800, a long one
 * scrolls beyond 440.
 */
const styles = StyleSheet.create({
  nothing: { height: space.xl },
  pieces: { flexDirection: 'row', flexWrap: 'wrap', padding: space.l },
  // Long texts scroll, so that the buttons stay visible.
  scroll: { flexGrow: 0, maxHeight: hh * 0.55 },
  box: { paddingTop: space.s, paddingBottom: space.xl, paddingHorizontal: space.xl },
  apart: { paddingTop: space.xl },
  text: { textAlign: 'center' },
});
