/*
 * Shows the school in a row whose trailing part depends on two things: how far the proof has come,
 * and whether the school can still be chosen. The school state comes in as a prop, while the
 * verified flag is read from the current user.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import { Icon } from '@/ui/Icon';
import { ListRow } from '@/ui/ListRow';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import type { useSchool } from '../state/useSchool';

/** The member's school, and whether it is verified. */
export function SchoolRow({ school }: { school: ReturnType<typeof useSchool> }) {
  const isProved = useUser()?.isSchoolAccount;
  const { name, isSent, choose, verify } = school;
  // Once proof is sent, neither the tick nor the link shows until the user counts as verified.
  const offersProof = !isProved && !isSent;
  // When choose is set, the whole row is pressable, so "verify" is plain text and the press goes
  // to choose. Without choose the row does nothing, and the link becomes a button of its own that
  // calls verify.
  return (
    <ListRow
      title={Strings.userInfo_school}
      value={name}
      onPress={choose}
      trailing={
        <>
          {isProved && (
            <View style={styles.disc}>
              <Icon name="icon_checkbox" size={20} color={olGreen} />
            </View>
          )}
          {offersProof && !choose && (
            <Tappable onPress={verify} style={styles.touch}>
              <Text style={[textStyles.strong, styles.link]}>{Strings.verify}</Text>
            </Tappable>
          )}
          {offersProof && choose && (
            <Text style={[textStyles.strong, styles.link]}>{Strings.verify}</Text>
          )}
          {choose && <Icon name="icon_next" size={18} color={text.quiet} />}
        </>
      }
    />
  );
}

const { olBlue, olGreen, radius, text, touch } = getTheme();
/**
 * The white disc lies behind the green icon, so its cut-out parts show white instead of the row's
 * colour.
 */
const styles = StyleSheet.create({
  disc: { borderRadius: radius.round, backgroundColor: 'white' },
  link: { fontWeight: 'bold', color: olBlue },
  touch: { minWidth: touch, height: touch, alignItems: 'center', justifyContent: 'center' },
});
