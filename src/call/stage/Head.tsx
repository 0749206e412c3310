/*
 * Lays out the name and chips as one centred card, which is itself a button when `more.isAnywhere`
 * is set. Otherwise `more` adds an info button in the corner, and without `more` nothing opens.
 * Notices hang below the header without adding to its height.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Pressable } from '@/platform/pressable';
import { IconButton } from '@/ui/IconButton';
import { textStyles } from '@/ui/textStyles';

interface HeadProps {
  /**
   * Undefined leaves out the heading; an empty string would still render one.
   */
  name?: string;
  /** Short facts below the name. */
  chips: ReactNode;
  /** Opens the partner's description, by a button of its own or by a press anywhere. */
  more?: { open: () => void; isAnywhere?: boolean };
  /** Notices over the stage's edge. */
  children?: ReactNode;
}

/** The partner's name. */
export function Head({ name, chips, more, children }: HeadProps) {
  const card = (
    <>
      {name !== undefined && (
        <Text numberOfLines={2} role="heading" style={[textStyles.display, styles.text]}>
          {name}
        </Text>
      )}
      <View style={styles.chips}>{chips}</View>
    </>
  );
  return (
    <View style={styles.header}>
      {more?.isAnywhere ? (
        <Pressable role="button" onPress={more.open} style={styles.card}>
          {card}
        </Pressable>
      ) : (
        <View style={styles.card}>{card}</View>
      )}
      {more && !more.isAnywhere && (
        <IconButton
          icon="icon_info"
          label={Strings.aboutMe}
          onPress={more.open}
          style={styles.info}
        />
      )}
      <View style={styles.notices}>{children}</View>
    </View>
  );
}

const { space, touch } = getTheme();
/**
 * The header's `zIndex` lifts the notices over the stage, which comes later in the page and would
 * cover them. With `pointerEvents` off, presses pass through them to the faces. The card's equal
 * side paddings keep the name centred beside the info button, which takes no room in the layout.
 */
const styles = StyleSheet.create({
  header: { zIndex: 1, paddingHorizontal: space.l, alignItems: 'center' },
  card: { alignSelf: 'stretch', alignItems: 'center', gap: space.s, paddingHorizontal: touch },
  text: { textAlign: 'center' },
  chips: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 6 },
  // The stage below doesn't move.
  notices: {
    position: 'absolute',
    top: '100%',
    alignItems: 'center',
    gap: space.xs,
    marginTop: space.m,
    pointerEvents: 'none',
  },
  info: { position: 'absolute', top: 0, end: space.m },
});
