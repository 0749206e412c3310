/*
 * Shows either the chosen picture with a remove mark or a tile for adding one, with a button to go
 * on. The address alone decides which: the step keeps no state, so the caller must update the
 * address after adding or removing.
 */
import { Image, ScrollView, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { BottomButton } from '@/ui/BottomButton';
import { ReviewNotice } from '@/ui/ReviewNotice';
import { textStyles } from '@/ui/textStyles';
import { AddTile } from './AddTile';
import { RemoveMark } from './RemoveMark';

interface UploadPictureStepProps {
  /** The picture's address. */
  address?: string;
  /** No intro is needed after this. */
  isLast: boolean;
  onAddPicture: () => void;
  onRemovePicture: () => void;
  /**
   * The button is dim without an address, and its text says "done" or "next" depending on whether
   * an intro step follows.
   */
  onPictureDone: () => void;
}

/** Asks for a picture. */
export const UploadPictureStep = ({
  address,
  isLast,
  onAddPicture,
  onRemovePicture,
  onPictureDone,
}: UploadPictureStepProps) => (
  <>
    <ScrollView contentContainerStyle={styles.page}>
      <Text style={[textStyles.body, styles.centred]}>{Strings.uploadAvatarView_desc}</Text>
      <View style={styles.picture}>
        {address ? (
          <>
            <Image source={{ uri: address }} style={styles.tile} />
            <RemoveMark onPress={onRemovePicture} />
          </>
        ) : (
          <AddTile onPress={onAddPicture} style={styles.tile} />
        )}
      </View>
      <Text style={textStyles.small}>{Strings.uploadAvatarView_hint}</Text>
      <ReviewNotice />
    </ScrollView>
    <BottomButton
      text={isLast ? Strings.uploadAvatarView_done : Strings.uploadAvatarView_next}
      action={onPictureDone}
      isDim={!address}
    />
  </>
);

/**
 * Shared by the empty tile and the picture, so nothing below them jumps when one replaces the
 * other.
 */
const SIDE = 103;
const { surface, space, radius } = getTheme();
/**
 * The padding around the picture makes room for the remove mark, which is placed against this box
 * and so overlaps the picture's corner. The tile style also replaces the add tile's own radius.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, alignItems: 'center', gap: space.l, padding: space.l },
  centred: { textAlign: 'center' },
  picture: { padding: space.l },
  tile: { width: SIDE, height: SIDE, borderRadius: radius.l, backgroundColor: surface.fill },
});
