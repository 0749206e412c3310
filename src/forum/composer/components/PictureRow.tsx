import { Image, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Icon } from '@/ui/Icon';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import type { DraftPicture } from '../state/usePicture';

/** The picture of the post, and the place for another one. */
export const PictureRow = ({ picture }: { picture: DraftPicture }) => (
  <>
    {(picture.address || picture.canAdd) && (
      <View style={styles.row}>
        {picture.address && (
          <View>
            <Image
              source={{ uri: picture.address }}
              alt={Strings.picture}
              style={[styles.tile, styles.picture]}
            />
            <Tappable
              aria-label={Strings.removeProfilePicture}
              onPress={picture.remove}
              style={styles.remove}
            >
              <View style={styles.badge}>
                <Icon name="icon_close" size={16} />
              </View>
            </Tappable>
          </View>
        )}
        {picture.canAdd && (
          <Tappable
            aria-label={Strings.imagePicker_optionsTitle}
            onPress={picture.add}
            style={[styles.tile, styles.add]}
          >
            <Icon name="icon_image" size={28} color={text.quiet} />
          </Tappable>
        )}
      </View>
    )}
    {picture.isSensitive && (
      <View style={styles.notice}>
        <Icon name="icon_report" size={20} />
        <Text style={[textStyles.small, styles.words]}>{Strings.forumCreate_sexyPictureHint}</Text>
      </View>
    )}
  </>
);

const TILE = 104;
const { surface, space, radius, touch, text } = getTheme();
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space.m },
  tile: { width: TILE, height: TILE, borderRadius: radius.l },
  picture: { backgroundColor: surface.high },
  add: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderStyle: 'dashed',
    borderColor: text.faint,
    backgroundColor: surface.fill,
  },
  remove: {
    position: 'absolute',
    top: 0,
    end: 0,
    width: touch,
    height: touch,
    alignItems: 'center',
    justifyContent: 'center',
  },
  badge: {
    width: 26,
    height: 26,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: 'rgba(10,10,12,0.72)',
  },
  notice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    padding: space.m,
    borderRadius: radius.m,
    backgroundColor: surface.high,
  },
  words: { flex: 1, color: text.normal },
});
