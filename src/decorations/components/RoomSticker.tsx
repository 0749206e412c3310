/*
 * Centres one line of words over the sticker's picture, or says that there is no decoration when
 * no url is given.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { decorationPicture } from '@/ui/images';
import { textStyles } from '@/ui/textStyles';

/** A sticker with the host's words, larger than in the room. */
export const RoomSticker = ({ url, words }: { url?: string; words: string }) =>
  url ? (
    <View style={styles.sticker}>
      <Image source={decorationPicture(url)} aria-hidden style={styles.picture} />
      <Text
        numberOfLines={1}
        adjustsFontSizeToFit
        style={[textStyles.strong, styles.words, !words && styles.missing]}
      >
        {words || Strings.liveStickerSettingView_typingHere}
      </Text>
    </View>
  ) : (
    <Text style={textStyles.body}>{Strings.userDecorate_noDecoration}</Text>
  );

/**
 * The picture is absolute, so it takes no room and the words are centred over it. They keep
 * space.xl free at both sides of the 204, and longer ones are made smaller to fit.
 */
const styles = StyleSheet.create({
  sticker: { width: 204, height: 84, alignItems: 'center', justifyContent: 'center' },
  picture: { position: 'absolute', width: '100%', height: '100%' },
  words: { maxWidth: 204 - 2 * getTheme().space.xl, textAlign: 'center' },
  missing: { opacity: 0.6 },
});
