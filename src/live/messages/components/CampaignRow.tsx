/*
 * Shows a white bubble with a picture and a fixed promotion text, which opens the campaign's page
 * in the browser view. The line supplies both addresses: the picture's decides whether there is a
 * row, the page's whether it can be pressed.
 */
import { Image, StyleSheet, Text } from 'react-native';
import { isEventPage } from '@/core/eventPages';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { useRoom } from '../../room/useRoom';
import type { LineProps } from '../ChatLine';
import { Bubble } from './Bubble';

/** Asks for support in a competition, and opens its page. */
export function CampaignRow({ line }: LineProps) {
  const { navigator } = useRoom();
  const { float_url, campaign_url, show_event_schedule: showEventSchedule } = line;
  // The field may be missing, and isEventPage and the browser view both get this same string, so
  // the address that was checked is the one opened.
  const url = String(campaign_url ?? '');
  // Without a picture there is no row. The return has to stay below useRoom, since hooks must run
  // on every drawing.
  if (!float_url) return null;
  const open = () =>
    navigator.push({ screen: 'views.BrowserView', passProps: { url, showEventSchedule } });
  return (
    <Bubble style={styles.row}>
      <Tappable disabled={!isEventPage(url)} onPress={open} style={styles.button}>
        <Image aria-hidden source={{ uri: String(float_url) }} style={styles.picture} />
        <Text style={[textStyles.small, styles.text]}>
          {Strings.radioCampaign_campaignPromotionText}
        </Text>
      </Tappable>
    </Bubble>
  );
}

const { space, olNight } = getTheme();
const styles = StyleSheet.create({
  row: { backgroundColor: 'white' },
  button: { flexDirection: 'row', alignItems: 'center', gap: space.s, paddingVertical: space.xs },
  picture: { width: 48, height: 48 },
  text: { flexShrink: 1, color: olNight },
});
