/*
 * Fetches the member's badge for daily streams and shows it in a group, with a link to the rules
 * below. The reply goes two ways: to the view, and to the session through
 * `updateContinueStreamBadge`.
 */
import { StyleSheet, Text, View } from 'react-native';
import { ApiClient } from '@/api/ApiClient';
import { isKOLanguage, isZHLanguage } from '@/core/session/languages';
import { updateContinueStreamBadge } from '@/core/session/member';
import { settings } from '@/core/settings';
import { getTheme } from '@/core/Theme';
import { useReply } from '@/core/useReply';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { Group } from '@/ui/Group';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { ContinueStreamMissionView } from './ContinueStreamMissionView';

async function fetchBadge() {
  const { continuous_stream_badge_info: badge } =
    await ApiClient.sharedInstance().fetchContinueStreamBadge();
  // A reply without a badge leaves the session as it is, and the view then falls back to its empty
  // badge.
  if (badge) updateContinueStreamBadge(badge);
  return badge;
}

const rulesPage = () => {
  // Chinese has no ending, Korean has '_kr', and all other languages share the English page. The
  // ending occurs twice in the path, as in /live_nov24_kr/live_nov24_kr_p1.html.
  const ending = isZHLanguage() ? '' : isKOLanguage() ? '_kr' : '_en';
  return `${settings.EVENT_PAGE_DOMAIN}/live_nov24${ending}/live_nov24${ending}_p1.html`;
};

/** The reward for daily streams. */
export function StreamBadge({ navigator }: { navigator: Navigator }) {
  const { value } = useReply(fetchBadge);
  // The address is built at the press, so it follows the language of that moment.
  const openRules = () =>
    navigator.push({ screen: 'views.BrowserView', passProps: { url: rulesPage() } });
  return (
    <View>
      <Group
        title={Strings.startStreamingSettingView_streamingBadge}
        hint={Strings.startStreamingSettingView_streamingBadgeHint}
      >
        <ContinueStreamMissionView data={value} />
      </Group>
      <Tappable role="link" onPress={openRules} style={styles.more}>
        <Text style={[textStyles.caption, styles.link]}>
          {Strings.startStreamingSettingView_streamingBadgeDetail}
        </Text>
      </Tappable>
    </View>
  );
}

const { space, touch, linkBlue } = getTheme();
const styles = StyleSheet.create({
  more: {
    minHeight: touch,
    alignSelf: 'flex-start',
    justifyContent: 'center',
    paddingHorizontal: space.l,
  },
  link: { color: linkBlue, textDecorationLine: 'underline' },
});
