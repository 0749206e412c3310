/*
 * Draws one match of a list as a row, along with the two small parts that callers may put at its
 * end: a short text or a round button. The partner's side and the end of the row are separate, so
 * a button there has its own press and its own busy state.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { getDayStamp } from '@/core/time/dates';
import { anonymous } from '@/core/wording';
import type { Mate } from '@/models/Mate';
import { Pressable } from '@/platform/pressable';
import { Avatar } from '@/ui/Avatar';
import { AgeChip } from '@/ui/Chip';
import { faceOf } from '@/ui/faceOf';
import { Icon } from '@/ui/Icon';
import type { GlyphName } from '@/ui/IconSelection';
import { Spinner } from '@/ui/Spinner';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';

/**
 * Masking the name blurs the picture as well unless isVeiled says otherwise. Passing isVeiled
 * alone blurs the picture and leaves the name readable.
 */
interface MateRowProps {
  mate: Mate;
  /** Replaces the name's letters. */
  isMasked?: boolean;
  /** Blurs the picture. */
  isVeiled?: boolean;
  /** The outcome of the match, or its buttons. */
  children: ReactNode;
  /**
   * Belongs to picture and texts, not to the children. Without it that part of the row can't be
   * pressed, while buttons at the end still can.
   */
  onPress?: () => void;
}

/** One match, with partner and time. */
export function MateRow({
  mate,
  isMasked = false,
  isVeiled = isMasked,
  children,
  onPress,
}: MateRowProps) {
  const { other, createdAt } = mate;
  // A match without a partner draws nothing, so a list may pass its matches on unfiltered. A match
  // without a time keeps its row and loses only the second line.
  if (!other) return null;
  return (
    <View style={styles.row}>
      <Pressable role="button" disabled={!onPress} onPress={onPress} style={styles.person}>
        <Avatar source={faceOf(other)} size={PICTURE} blur={isVeiled ? BLUR : undefined} />
        <View style={styles.texts}>
          <View style={styles.line}>
            <Text numberOfLines={1} style={[textStyles.strong, styles.name]}>
              {isMasked ? anonymous('*', other.name) : other.name}
            </Text>
            <AgeChip user={other} />
          </View>
          {createdAt && <Text style={textStyles.small}>{getDayStamp(createdAt)}</Text>}
        </View>
      </Pressable>
      {children}
    </View>
  );
}

/**
 * A short outcome in place of a button. Its width is limited so that a long text wraps and leaves
 * room for the name.
 */
export const MateNews = ({ text }: { text: string }) => (
  <Text style={[textStyles.small, styles.news]}>{text}</Text>
);

interface MateActionProps {
  icon: GlyphName;
  label: string;
  /** The request is on its way. */
  busy?: boolean;
  isQuiet?: boolean;
  onPress: () => void;
}

/**
 * While busy, the spinner takes the icon's place and presses are ignored, which keeps a second
 * request from starting. The label is the button's only name for screen readers, as it shows no
 * text.
 */
export const MateAction = ({ icon, label, busy, isQuiet, onPress }: MateActionProps) => (
  <Tappable
    aria-label={label}
    aria-busy={busy}
    disabled={busy}
    onPress={onPress}
    style={[styles.action, isQuiet && styles.quiet]}
  >
    {busy ? <Spinner size={18} /> : <Icon name={icon} size={22} />}
  </Tappable>
);

const { space, surface, touch } = getTheme();
const PICTURE = 56;
/** Hides who it is, but keeps the colours. */
const BLUR = 6;
/**
 * The name may shrink and the age chip keeps its size, so a long name is cut before the age is.
 * The button's radius equals its side, which is more than the half needed for a circle.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.s, paddingEnd: space.l },
  person: {
    flex: 1,
    minHeight: 80,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingStart: space.l,
  },
  texts: { flex: 1, gap: 2 },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  name: { flexShrink: 1 },
  news: { maxWidth: 120, textAlign: 'right' },
  action: {
    width: touch,
    height: touch,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: touch,
    backgroundColor: getTheme().heart,
  },
  quiet: { backgroundColor: surface.fill },
});
