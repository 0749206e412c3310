import { StyleSheet, Text } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import { textStyles } from '@/ui/textStyles';
import { PartnerPanel } from '../PartnerPanel';

interface AboutMeProps {
  user: User;
  isOpen: boolean;
  close: () => void;
  /** One report is enough, and there is something to report only during the call. */
  report?: () => void;
}

/** What the other member tells of themselves. */
export const AboutMe = ({ user, ...panel }: AboutMeProps) => (
  <PartnerPanel {...panel} title={Strings.aboutMe} isAboutPartner>
    <Text style={[textStyles.body, styles.content]}>
      {(user.interests ?? []).map(({ title }) => title).join(', ')}
    </Text>
  </PartnerPanel>
);

const { space } = getTheme();
const styles = StyleSheet.create({
  content: { paddingHorizontal: space.l, paddingBottom: space.l },
});
