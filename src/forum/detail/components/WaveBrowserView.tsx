import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getTheme } from '@/core/Theme';
import { WaveBtn } from '@/core/tracking/ButtonNames';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { useBackHandler } from '@/core/useBackHandler';
import { Strings } from '@/i18n/Strings';
import { WebPage } from '@/platform/webPage';
import { Button } from '@/ui/Button';
import { Entering, rising } from '@/ui/dialogs/Entrance';
import { InputTool } from '@/ui/InputBar';
import { PendingPart } from '@/ui/PendingPart';
import { textStyles } from '@/ui/textStyles';
import { type ListeningEvent, tellListening } from '../listening';

interface WaveBrowserViewProps {
  url: string;
  /** Otherwise it is out of sight and plays on. */
  isOpen: boolean;
}

/** The page of a live. */
export function WaveBrowserView({ url, isOpen }: WaveBrowserViewProps) {
  const { buttonClickEvent } = useScreenTracking('WaveBrowserView', { url });
  const [isLoaded, setLoaded] = useState(false);
  const { top } = useSafeAreaInsets();
  const press = (button: string, event: ListeningEvent) => () => {
    buttonClickEvent(button);
    tellListening(event);
  };
  useBackHandler(() => {
    if (isOpen) press(WaveBtn.AndroidBack, 'Minimize')();
    return isOpen;
  });
  return (
    <Entering entrance={rising} settles style={[styles.layer, !isOpen && styles.away]}>
      <View style={[styles.bar, { paddingTop: top }]}>
        <InputTool
          icon="icon_down"
          label={Strings.waitingView_navbarMinimize}
          onPress={press(WaveBtn.Minimize, 'Minimize')}
        />
        <Text numberOfLines={1} style={[textStyles.title, styles.title]}>
          {Strings.onLive}
        </Text>
        <Button
          tone="plain"
          text={Strings.leaveMatchLine}
          onPress={press(WaveBtn.Close, 'Close')}
        />
      </View>
      <View style={styles.page}>
        <WebPage
          url={url}
          title={Strings.onLive}
          onLoaded={() => setLoaded(true)}
          onOtherLink={() => {}}
          style={[styles.page, !isLoaded && styles.unseen]}
        />
        {!isLoaded && (
          <View style={styles.waiting}>
            <PendingPart />
          </View>
        )}
      </View>
    </Entering>
  );
}

const { surface, space } = getTheme();
const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, backgroundColor: surface.ground },
  away: { display: 'none' },
  bar: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: space.xs },
  title: { flex: 1, textAlign: 'center' },
  page: { flex: 1 },
  unseen: { opacity: 0 },
  waiting: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});
