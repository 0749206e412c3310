/*
 * Shows the given text in a sheet, above a button that reports the member. Without `report` the
 * button stays visible, but faded and disabled.
 */
import { StyleSheet, Text } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { ScreenProps } from '@/platform/navigator/types';
import { Icon } from '@/ui/Icon';
import { Sheet } from '@/ui/panel/Sheet';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';

/** The other member's description, with a button to report them. */
export default function AboutPartner({
  text,
  report,
  navigator,
}: ScreenProps<'views.AboutPartner'>) {
  // Serves both the sheet's own closing and the report button.
  const close = () => navigator.dismissLightBox();
  return (
    <Sheet title={Strings.aboutMe} close={close}>
      <Text style={textStyles.body}>{text}</Text>
      <Tappable
        disabled={!report}
        aria-disabled={!report}
        onPress={() => {
          // Closes first, so that the dismissal can't fall on anything that `report` opens.
          close();
          // The type still allows undefined here, although the button is disabled without a
          // handler.
          report?.();
        }}
        style={[styles.report, !report && styles.resting]}
      >
        <Icon name="icon_report" size={18} color={danger} />
        <Text style={[textStyles.small, styles.danger]}>{Strings.reportRoom}</Text>
      </Tappable>
    </Sheet>
  );
}

const { space, touch } = getTheme();
/**
 * Shared by the icon and the label, to keep them in one colour.
 */
const { danger } = getTheme().text;
const styles = StyleSheet.create({
  report: {
    minHeight: touch,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
  },
  danger: { color: danger },
  resting: { opacity: 0.4 },
});
