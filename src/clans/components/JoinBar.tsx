/*
 * Shows either a button that asks for admission or, for a full clan, a text instead. The choice
 * rests on the clan itself and on the ids of the clans that the user has already asked.
 */
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { sameId } from '@/core/sameId';
import { getTheme } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import type { Clan } from '@/models/Clan';
import { Button } from '@/ui/Button';
import { centred, textStyles } from '@/ui/textStyles';
import type { Tell } from '@/ui/useTell';
import { askToJoin } from '../state/askToJoin';
import { isFull } from '../state/clanRules';
import { useClanChange } from '../state/useClanChange';

/** Lets a member without a clan ask to join this one. */
export function JoinBar({ clan, tell }: { clan: Clan; tell: Tell }) {
  const { id } = clan;
  const { bottom } = useSafeAreaInsets();
  // Without a user or a config nobody has been asked, and the list is empty. The default steps in
  // for undefined, not for null.
  const { apply_group_ids: asked = [] } = useUser()?.groupConfig ?? {};
  const { isBusy, run } = useClanChange(tell);
  const hasAsked = asked.some((clanId) => sameId(clanId, id));
  // An earlier request counts before a full clan: whoever has asked sees the disabled button, even
  // if the last place has gone since. A clan without an id disables the button too.
  return (
    <View style={[styles.bar, { paddingBottom: bottom + space.m }]}>
      {isFull(clan) && !hasAsked ? (
        <Text style={[textStyles.small, styles.full]}>{Strings.clanViewHintByPeople}</Text>
      ) : (
        <Button
          text={hasAsked ? Strings.clanViewRequestJoined : Strings.clanViewApplyJoin}
          busy={isBusy}
          disabled={hasAsked || !id}
          onPress={() => id && void run(() => askToJoin(id))}
        />
      )}
    </View>
  );
}

const { space, surface } = getTheme();
const styles = StyleSheet.create({
  bar: { paddingTop: space.m, paddingHorizontal: space.l, backgroundColor: surface.raised },
  full: { paddingVertical: space.m, ...centred },
});
