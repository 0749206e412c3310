import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import { Icon } from '@/ui/Icon';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import type { useSchool } from '../state/useSchool';
import { ValueRow } from './ValueRow';

/** The member's school, and whether they have proved that they belong to it. */
export function SchoolRow({ school }: { school: ReturnType<typeof useSchool> }) {
  const isProved = useUser()?.isSchoolAccount;
  const { name, isSent, choose, verify } = school;
  return (
    <ValueRow title={Strings.userInfo_school} value={name} onPress={choose}>
      {isProved && (
        <View style={styles.disc}>
          <Icon name="icon_checkbox" size={20} color={olGreen} />
        </View>
      )}
      {!isProved &&
        !isSent &&
        (choose ? (
          <Text style={[textStyles.strong, styles.link]}>{Strings.verify}</Text>
        ) : (
          <Tappable onPress={verify} style={styles.touch}>
            <Text style={[textStyles.strong, styles.link]}>{Strings.verify}</Text>
          </Tappable>
        ))}
    </ValueRow>
  );
}

const { olBlue, olGreen, radius, touch } = getTheme();
const styles = StyleSheet.create({
  disc: { borderRadius: radius.round, backgroundColor: 'white' },
  link: { fontWeight: 'bold', color: olBlue },
  touch: { minWidth: touch, height: touch, alignItems: 'center', justifyContent: 'center' },
});
