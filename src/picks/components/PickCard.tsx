/*
 * Draws one member as a face card with name and age, and opens them on a tap. Whether the face is
 * blurred and whether there is a heart to like them is asked of the visit state at each render, so
 * the same card serves both the picks and the likers.
 */
import { StyleSheet, Text } from 'react-native';
import { getTheme } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { toWhom } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { FaceCard } from '@/ui/FaceCard';
import { faceOf } from '@/ui/faceOf';
import { IconButton } from '@/ui/IconButton';
import { textStyles } from '@/ui/textStyles';
import { like } from '../state/like';
import { isVeiled, openPick, variant } from '../state/visit';

const BLUR = 10;

interface PickCardProps {
  member: User;
  navigator: Navigator;
}

/** Somebody whom the member may like. */
export function PickCard({ member, navigator }: PickCardProps) {
  useUser();
  // Age has no default: a missing or zero age leaves the name alone, where 30 would give "name,
  // 30".
  const { id = '', name = '', age } = member;
  return (
    <FaceCard
      source={faceOf(member, 'profile', 'card')}
      ratio={RATIO}
      blur={isVeiled() ? BLUR : undefined}
      onPress={() => openPick(member, navigator)}
      action={
        variant() === 'full' && (
          <IconButton
            icon="icon_heart"
            label={toWhom(Strings.like, name)}
            onPress={() => void like(id)}
            style={styles.heart}
          />
        )
      }
    >
      <Text numberOfLines={1} style={textStyles.strong}>
        {age ? `${name}, ${age}` : name}
      </Text>
    </FaceCard>
  );
}

/**
 * PickGrid also uses this for its skeletons and its row height, so all of them change together.
 */
export const RATIO = 1.2;
const { radius, solid } = getTheme();
const styles = StyleSheet.create({
  heart: { width: 48, height: 48, borderRadius: radius.round, backgroundColor: solid.red },
});
