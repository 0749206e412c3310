import type { ReactNode } from 'react';
import { StyleSheet, Text } from 'react-native';
import { getTheme, hh, isIphoneX } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Icon } from '@/ui/Icon';
import { BottomPanel } from '@/ui/panel/BottomPanel';
import { PanelStatus } from '@/ui/panel/PanelStatus';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';

interface PartnerPanelProps {
  isOpen: boolean;
  title: string;
  close: () => void;
  /** Leads back to an earlier page, where there is one; otherwise the button in the corner closes the panel. */
  back?: { label: string; onPress: () => void };
  /** This page is about the partner, who can be reported here. */
  isAboutPartner: boolean;
  /** One report is enough: without this the button rests. */
  report?: () => void;
  children: ReactNode;
}

const HEIGHT = isIphoneX() ? 332 : 300;

/** The panel at the foot of a call, with more about the partner. */
export const PartnerPanel = ({
  isOpen,
  title,
  close,
  back,
  isAboutPartner,
  report,
  children,
}: PartnerPanelProps) => (
  <>
    <BottomPanel
      snapTo={isOpen ? PanelStatus.Show : PanelStatus.Dismiss}
      maxBottomHeight={hh - HEIGHT}
      bottomHeight={hh}
      pointerEvents={isOpen ? 'auto' : 'box-none'}
      closeButton={{ onPress: close }}
      onSnap={(index) => index === PanelStatus.Dismiss && close()}
      showPanelHint={false}
      title={title}
      customHeader={
        <Tappable
          aria-label={back?.label ?? Strings.likeTabs_close}
          onPress={back?.onPress ?? close}
          style={styles.corner}
        >
          <Icon name={back ? 'icon_back' : 'icon_close'} />
        </Tappable>
      }
    >
      {children}
    </BottomPanel>
    {isOpen && isAboutPartner && (
      <Tappable
        disabled={!report}
        aria-disabled={!report}
        onPress={report}
        style={[styles.report, !report && styles.resting]}
      >
        <Icon name="icon_report" size={18} color={text.danger} />
        <Text style={[textStyles.small, styles.reportText]}>{Strings.reportRoom}</Text>
      </Tappable>
    )}
  </>
);

const { space, surface, touch, text } = getTheme();
const styles = StyleSheet.create({
  corner: {
    position: 'absolute',
    end: space.s,
    width: touch,
    height: touch,
    alignItems: 'center',
    justifyContent: 'center',
  },
  report: {
    position: 'absolute',
    bottom: 0,
    start: 0,
    end: 0,
    zIndex: 1001,
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
    backgroundColor: surface.raised,
  },
  reportText: { color: text.danger },
  resting: { opacity: 0.4 },
});
