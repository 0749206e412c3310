/*
 * Draws a card with a switch that makes the viewer callable, worded differently for hosts and
 * other members. The state comes from usePublicSwitch and a change goes out through switchPublic,
 * so the card keeps no copy of its own. A host whose switch is on sees HostTerms in place of the
 * description.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getAngelCategory, getCategoryText } from '@/core/config/categories';
import { getTheme } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { perMinute } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import { CansLabel } from '@/ui/CansLabel';
import { Chip } from '@/ui/Chip';
import { Spinner } from '@/ui/Spinner';
import { Switch } from '@/ui/Switch';
import { textStyles } from '@/ui/textStyles';
import { switchPublic, usePublicSwitch } from '../state/goPublic';
import { useListed } from './Listed';

/** Lists the member, who can be called then. */
export function PublicSwitch() {
  const me = useUser();
  const { navigator } = useListed();
  // While isBusy is set, a spinner shows and the switch is disabled, so a second change can't be
  // started before the first one ends.
  const { isOn, isBusy } = usePublicSwitch();
  // Serves as the heading and as the switch's label, so both say the same.
  const title = me?.isAngel ? Strings.starlistView_enableAngelCall : Strings.starCreateTitle;
  const text = me?.isAngel ? Strings.starlistView_angelCreateDesc : Strings.starCreateDesc;
  return (
    <View style={styles.card}>
      <View style={styles.texts}>
        <View style={styles.line}>
          <Text style={textStyles.strong}>{title}</Text>
          {isBusy && <Spinner size={16} />}
        </View>
        {me?.isAngel && isOn ? <HostTerms me={me} /> : <Text style={textStyles.small}>{text}</Text>}
      </View>
      <Switch
        label={title}
        value={isOn}
        disabled={isBusy}
        onValueChange={(value) => void switchPublic(value, navigator)}
      />
    </View>
  );
}

/** The host's subject and price. */
function HostTerms({ me }: { me: User }) {
  // A category that is not in the configuration finds nothing, which leaves out the chip but keeps
  // the price.
  const subject = getAngelCategory().find(({ category }) => category === me.angelCategory);
  // The subject's own text stands in when getCategoryText returns null or undefined.
  const name = subject && (getCategoryText(subject) ?? subject.text);
  return (
    <View style={styles.line}>
      {name && <Chip text={name} />}
      <CansLabel cans={perMinute(me.angelPricePerMin ?? 0)} size={14} />
    </View>
  );
}

/**
 * Must stand before the styles, which read these values as soon as the module loads.
 */
const { space, radius, surface } = getTheme();
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    marginHorizontal: space.l,
    marginBottom: space.m,
    padding: space.l,
    borderRadius: radius.l,
    backgroundColor: surface.raised,
  },
  texts: { flex: 1, alignItems: 'flex-start', gap: 2 },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.s },
});
