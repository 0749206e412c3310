/*
 * Shows a small bubble while the room is pairing the host at random, or a failure text afterwards.
 * Both flags come from the room's pairing state, and with neither set nothing is drawn.
 */
import { StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { StatusText } from '@/platform/spoken';
import { textStyles } from '@/ui/textStyles';
import { useRoom } from '../room/useRoom';

/** The state of the host's search for an opponent. */
export default function PairingHint() {
  // The search wins over the hint: if both flags are true, the text is the pairing one, not the
  // failure.
  const { onPKRandomMatch, isShowHint } = useRoom().pk.pairing.use();
  if (!onPKRandomMatch && !isShowHint) return null;
  return (
    <View style={styles.hint}>
      <StatusText style={[textStyles.small, styles.text]}>
        {onPKRandomMatch ? Strings.angelRadioView_pkPairing : Strings.angelRadioView_pkPairFail}
      </StatusText>
    </View>
  );
}

const { space, radius, olNight } = getTheme();
const styles = StyleSheet.create({
  hint: {
    alignSelf: 'flex-end',
    marginEnd: space.m,
    marginVertical: space.xs,
    paddingHorizontal: space.m,
    paddingVertical: space.s,
    borderRadius: radius.m,
    backgroundColor: 'white',
  },
  text: { color: olNight },
});
