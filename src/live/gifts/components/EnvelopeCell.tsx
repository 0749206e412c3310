/*
 * Draws the picture and two captions of the red envelope and hands a press to its parent. It keeps
 * no state. Picture size, gap and top padding equal those of a gift's cell, so both line up when
 * they share a row.
 */
import { Image, StyleSheet, Text } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { ImageAssets } from '@/ui/images';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';

/** Opens the red envelope, from among the gifts. */
export const EnvelopeCell = ({ onPress }: { onPress: () => void }) => (
  <Tappable onPress={onPress} style={styles.cell}>
    <Image source={ImageAssets.icon_red_envelope} style={styles.picture} />
    <Text numberOfLines={1} style={[textStyles.caption, styles.name]}>
      {Strings.angelRadioView_sendRedEnvelope}
    </Text>
    <Text numberOfLines={1} style={textStyles.caption}>
      {Strings.angelRadioView_redEnvelopeCustomize}
    </Text>
  </Tappable>
);

/**
 * Read once while the module loads. The component above can use the styles because it runs only
 * later.
 */
const { space, text } = getTheme();
const styles = StyleSheet.create({
  cell: { alignItems: 'center', gap: 2, paddingTop: space.l },
  picture: { width: 52, height: 52 },
  name: { marginTop: 2, color: text.normal },
});
