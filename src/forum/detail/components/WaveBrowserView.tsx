/*
 * Lays the page of a live over the screen, under a bar to minimize or close it. It holds no phase
 * of its own: a press is reported and sent to the listening store, and the answer comes back
 * through the parent, which changes `isOpen` or unmounts the view.
 */
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getTheme } from '@/core/Theme';
import { WaveBtn } from '@/core/tracking/ButtonNames';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { useBackHandler } from '@/core/useBackHandler';
import { Strings } from '@/i18n/Strings';
import { Button } from '@/ui/Button';
import { PageFrame } from '@/ui/browser/PageFrame';
import { Entering, rising } from '@/ui/dialogs/Entrance';
import { InputTool } from '@/ui/InputBar';
import { textStyles } from '@/ui/textStyles';
import { type ListeningEvent, tellListening } from '../listening';

interface WaveBrowserViewProps {
  url: string;
  /** When false, the page is hidden and plays on. */
  isOpen: boolean;
}

/** The page of a live. */
export function WaveBrowserView({ url, isOpen }: WaveBrowserViewProps) {
  const { buttonClickEvent } = useScreenTracking('WaveBrowserView', { url });
  const { top } = useSafeAreaInsets();
  // Returns a handler and does nothing yet, so that it fits `onPress` directly. The back handler
  // acts at once and therefore calls the result with a second pair of brackets.
  const press = (button: string, event: ListeningEvent) => () => {
    buttonClickEvent(button);
    tellListening(event);
  };
  // An open page takes the back press and shrinks to the bubble. A minimized one is still mounted,
  // so it has to return false, or back would do nothing on the screen that the member sees.
  useBackHandler(() => {
    if (isOpen) press(WaveBtn.AndroidBack, 'Minimize')();
    return isOpen;
  });
  // Hidden by style and not by returning null, because unmounting the page would end its playing.
  // `away` stands last, so that its `display` wins.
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
      <PageFrame url={url} title={Strings.onLive} />
    </Entering>
  );
}

const { surface, space } = getTheme();
/**
 * The layer fills its parent up to the top edge, which is why the bar adds the safe area's `top`
 * as padding.
 */
const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, backgroundColor: surface.ground },
  away: { display: 'none' },
  bar: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: space.xs },
  title: { flex: 1, textAlign: 'center' },
});
