import { StyleSheet, Text } from 'react-native';
import { getTheme, hh, isIphoneX } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import { Icon } from '@/ui/Icon';
import { BottomPanel } from '@/ui/panel/BottomPanel';
import { PanelStatus } from '@/ui/panel/PanelStatus';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';

interface AboutMeProps {
  user: User;
  isOpen: boolean;
  close: () => void;
  /** One report is enough, and there is something to report only during the call. */
  report?: () => void;
}

const HEIGHT = isIphoneX() ? 332 : 300;

/** What the other member tells of themselves. */
export const AboutMe = ({ user, isOpen, close, report }: AboutMeProps) => (
  <>
    <BottomPanel
      snapTo={isOpen ? PanelStatus.Show : PanelStatus.Dismiss}
      maxBottomHeight={hh - HEIGHT}
      bottomHeight={hh}
      pointerEvents={isOpen ? 'auto' : 'box-none'}
      closeButton={{ onPress: close }}
      onSnap={(index) => index === PanelStatus.Dismiss && close()}
      showPanelHint={false}
      title={Strings.aboutMe}
      customHeader={
        <Tappable aria-label={Strings.likeTabs_close} onPress={close} style={styles.close}>
          <Icon name="icon_close" />
        </Tappable>
      }
    >
      <Text style={[textStyles.body, styles.content]}>
        {(user.interests ?? []).map(({ title }) => title).join(', ')}
      </Text>
    </BottomPanel>
    {isOpen && (
      <Tappable
        disabled={!report}
        aria-disabled={!report}
        onPress={report}
        style={[styles.report, !report && styles.resting]}
      >
        <Icon name="icon_report" size={18} color={getTheme().text.danger} />
        <Text style={[textStyles.small, styles.reportText]}>{Strings.reportRoom}</Text>
      </Tappable>
    )}
  </>
);

const { space, touch, text } = getTheme();
const styles = StyleSheet.create({
  close: {
    position: 'absolute',
    end: space.s,
    width: touch,
    height: touch,
    alignItems: 'center',
    justifyContent: 'center',
  },
  content: { paddingHorizontal: space.l, paddingBottom: space.l },
  report: {
    position: 'absolute',
    zIndex: 1001,
    bottom: space.l,
    start: 0,
    end: 0,
    minHeight: touch,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
  },
  reportText: { color: text.danger },
  resting: { opacity: 0.4 },
});
