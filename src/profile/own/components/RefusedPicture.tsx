/*
 * Shows a strip that drops in to say that a picture was refused, and calls `edit` when pressed.
 */
import { StyleSheet, Text } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Entering } from '@/ui/dialogs/Entrance';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';

/**
 * The distance equals the strip's `minHeight` of 48, so a strip of that height starts just above
 * its place. A longer text makes the strip taller than the distance, so change the two together.
 */
const falling = { animate: { translateY: -48 }, duration: 300 };

/** Leads to the editor. */
export const RefusedPicture = ({ edit }: { edit: () => void }) => (
  <Entering entrance={falling} settles>
    <Tappable onPress={edit} style={styles.strip}>
      <Text style={[textStyles.small, styles.text]}>
        {Strings.starPersonalView_rejectImageHint}
      </Text>
    </Tappable>
  </Entering>
);

const { space } = getTheme();
const styles = StyleSheet.create({
  strip: {
    minHeight: 48,
    justifyContent: 'center',
    paddingHorizontal: space.l,
    paddingVertical: space.xs,
    backgroundColor: 'rgb(196,44,110)',
  },
  text: { color: 'white', fontWeight: '600', textAlign: 'center' },
});
