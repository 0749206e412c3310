/*
 * Draws the button that opens locked pictures, with either the membership text or the price in
 * cans beside its title. It holds no state: the caller says when it is busy and what a press does.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { CansLabel } from '@/ui/CansLabel';
import { Spinner } from '@/ui/Spinner';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import type { PictureLock } from '../PictureLock';

interface UnlockPillProps {
  /**
   * Either the word `'membership'` or an object with a price in `cans`. A lock without a key can't
   * be passed, so the caller checks for one first.
   */
  opensWith: NonNullable<PictureLock['key']>;
  /**
   * Puts a spinner in place of the words and blocks further presses. Screen readers still get the
   * full label with the price.
   */
  isBusy: boolean;
  onPress: () => void;
}

/** Unlocks the pictures, and shows the price. */
export const UnlockPill = ({ opensWith, isBusy, onPress }: UnlockPillProps) => (
  <Tappable
    aria-label={`${Strings.olImageViewer_lock} ${
      opensWith === 'membership' ? Strings.profileView_VIPOnly : opensWith.cans
    }`}
    aria-busy={isBusy}
    disabled={isBusy}
    onPress={onPress}
    style={styles.pill}
  >
    {isBusy ? (
      <Spinner />
    ) : (
      <>
        <Text style={textStyles.strong}>{Strings.olImageViewer_lock}</Text>
        <View style={styles.line} />
        {opensWith === 'membership' ? (
          <Text numberOfLines={2} style={[textStyles.small, styles.words]}>
            {Strings.profileView_VIPOnly}
          </Text>
        ) : (
          <CansLabel cans={opensWith.cans} />
        )}
      </>
    )}
  </Tappable>
);

const { space, radius } = getTheme();
/**
 * The fixed width and the minimum height keep the pill from shrinking when the spinner replaces
 * the words.
 */
const styles = StyleSheet.create({
  pill: {
    width: 200,
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.m,
    paddingHorizontal: space.l,
    borderWidth: 1,
    borderColor: 'white',
    borderRadius: radius.xl,
    backgroundColor: 'rgba(10,10,12,0.6)',
  },
  line: { width: 1, height: 20, backgroundColor: 'rgba(255,255,255,0.4)' },
  words: { flexShrink: 1, color: 'white' },
});
