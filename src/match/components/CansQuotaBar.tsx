import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { Icon } from '@/ui/Icon';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { UNLIMITED } from '../state/useTickets';

/** The cans left for today's matches, where they cost any. */
export function CansQuotaBar({ navigator }: { navigator: Navigator }) {
  const { enableDailyLimit, membership, coin = 0 } = useUser() ?? {};
  if (!enableDailyLimit) return null;
  const isPremium = Boolean(membership?.is_premium);
  return (
    <View style={styles.bar}>
      <Text style={textStyles.small}>{Strings.overviewCans}</Text>
      <Text style={textStyles.title}>{isPremium ? UNLIMITED : coin}</Text>
      <Tappable
        aria-label={Strings.buyCans}
        disabled={isPremium}
        onPress={async () => (await catalog()).dailyLimitUpgrade(navigator)}
        style={[styles.add, isPremium && styles.off]}
      >
        <View style={styles.disc}>
          <Icon name="icon_add" size={16} />
        </View>
      </Tappable>
    </View>
  );
}

const { space, radius, surface, touch, olBlue } = getTheme();
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingStart: space.l,
    borderRadius: radius.round,
    backgroundColor: surface.high,
  },
  add: { width: touch, height: touch, alignItems: 'center', justifyContent: 'center' },
  off: { opacity: 0.4 },
  disc: { padding: 5, borderRadius: radius.round, backgroundColor: olBlue },
});
