import { Pressable, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import { Loop } from '@/platform/loop';
import { seasonalBadge } from '@/ui/badges/seasonalBadge';
import { VipLevelBadge } from '@/ui/badges/VipLevelBadge';
import { AgeChip, Chip } from '@/ui/Chip';
import { textStyles } from '@/ui/textStyles';
import { Portrait } from '../stage/components/Portrait';
import { useSpeakers } from '../stage/components/useSpeakers';

const BLUE = '#4E8FE0';
const ROSE = '#E0588F';
/** The light in which a member is seen. */
export const colourOf = (user?: User): string => (user?.gender ? BLUE : ROSE);

interface CallerProps {
  user: User;
  size: number;
  /** It rings, and waves go out from the picture. */
  isRinging: boolean;
  isPro: boolean;
  /** Opens what the member tells of themselves. */
  onPress: () => void;
}

/** The other member: who they are is seen at the first glance. */
export function Caller({ user, size, isRinging, isPro, onPress }: CallerProps) {
  const { isTheirs } = useSpeakers();
  const colour = colourOf(user);
  return (
    <Pressable role="button" aria-label={Strings.aboutMe} onPress={onPress} style={styles.caller}>
      <View>
        {isRinging &&
          [0, 0.33, 0.66].map((phase) => (
            <Loop
              key={phase}
              from={{ scale: 1, opacity: 0.4 }}
              to={{ scale: 1.7, opacity: 0 }}
              ms={2_400}
              phase={phase}
              style={[styles.wave, { backgroundColor: colour }]}
            />
          ))}
        <Portrait
          source={user.getAvatarSource()}
          badge={seasonalBadge(user)}
          size={size}
          colour={colour}
          isSpeaking={isTheirs}
        />
      </View>
      <Text numberOfLines={1} role="heading" style={[textStyles.display, styles.name]}>
        {user.name}
      </Text>
      <View style={styles.chips}>
        {user.age !== undefined && <AgeChip user={user} />}
        <Chip text={user.distanceDisplay() || '--'} />
        {isPro && !user.hideBadge && <VipLevelBadge vipBadgeLevel={user.vipBadgeLevel} />}
      </View>
    </Pressable>
  );
}

const { space, radius } = getTheme();
const styles = StyleSheet.create({
  caller: { alignItems: 'center', gap: space.s, paddingHorizontal: space.xl },
  wave: { ...StyleSheet.absoluteFill, borderRadius: radius.round },
  name: { marginTop: space.l, textAlign: 'center' },
  chips: { flexDirection: 'row', alignItems: 'center', gap: 6 },
});
