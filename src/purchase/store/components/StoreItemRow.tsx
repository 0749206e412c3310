/*
 * Draws one row of the store as a card: picture, title, text and a button. The featured row gets a
 * coloured border and a gradient button, the others a quiet one. The row keeps no state and
 * reports presses through `onPress` and `more`.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Button } from '@/ui/Button';
import { ImageAssets } from '@/ui/images';
import { LinearGradientButton } from '@/ui/LinearGradientButton';
import { textStyles } from '@/ui/textStyles';
import type { StoreRow } from '../state/storeRows';

interface StoreItemRowProps {
  row: StoreRow;
  isFeatured: boolean;
  onPress: () => void;
  /** Opens the other lengths. */
  more?: () => void;
}

export function StoreItemRow({ row, isFeatured, onPress, more }: StoreItemRowProps) {
  const { icon, title, text, button, isHeld = false } = row;
  // A plan the member already holds offers no other lengths, even if the caller passes `more`.
  const hasMore = more && !isHeld;
  // Built once and placed in one of two spots: beside the title, or below the text when there is a
  // second button under it. The featured button does not look at `isHeld`, so the caller decides
  // that a held row is not featured.
  const press = isFeatured ? (
    <LinearGradientButton text={button} action={onPress} />
  ) : (
    <Button
      tone="quiet"
      text={isHeld ? Strings.purchased : button}
      disabled={isHeld}
      onPress={onPress}
    />
  );
  return (
    <View style={[styles.card, isFeatured && styles.featured]}>
      <View style={styles.line}>
        <View style={styles.icon}>
          <Image source={ImageAssets[icon]} resizeMode="center" style={styles.picture} />
        </View>
        <Text style={[textStyles.strong, styles.title]}>{title}</Text>
        {!hasMore && press}
      </View>
      {text && <Text style={textStyles.small}>{text}</Text>}
      {hasMore && (
        <View>
          {press}
          <Button
            tone="plain"
            text={Strings.moreOptions}
            onPress={more}
            style={styles.rest}
            textStyle={styles.more}
          />
        </View>
      )}
    </View>
  );
}

const ICON = 48;
const { surface, text, type, space, radius, button } = getTheme();
/**
 * The border is there in each card and only changes its colour, so a featured row keeps the same
 * size as the others.
 */
const styles = StyleSheet.create({
  card: {
    gap: space.m,
    padding: space.l,
    borderRadius: radius.l,
    borderWidth: 1,
    borderColor: 'transparent',
    backgroundColor: surface.raised,
  },
  featured: { borderColor: button.onward.ground[0] },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  // Its height already keeps the distance to the edge.
  rest: { marginBottom: -space.m },
  icon: { borderRadius: radius.round, backgroundColor: surface.fill },
  picture: { width: ICON, height: ICON },
  title: { flex: 1 },
  more: { fontSize: type.small, lineHeight: 20, color: text.quiet },
});
