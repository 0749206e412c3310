/*
 * Shows one pressable line with the campaign's button text, and leads either out through openUrl
 * or to the browser screen inside the app. The campaign comes from the shared session, while the
 * open tab and the state of the search come from hooks, and any one of these can hide the bar.
 */
import { StyleSheet, Text } from 'react-native';
import { navigatorSetting } from '@/core/navigation';
import { quietly } from '@/core/quietly';
import { session } from '@/core/session/state';
import { getTheme } from '@/core/Theme';
import { useUserChanged } from '@/core/useUserChanged';
import { openUrl } from '@/platform/links';
import type { Navigator } from '@/platform/navigator/types';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { useSelectedTab } from '../mainTabs';
import { useMatchLine } from '../matchLine';

/** The service's offer under the match tab, for members who are not waiting for a partner there. */
export function CampaignBar({ navigator }: { navigator: Navigator }) {
  // Its result is not used: session.user below is a plain read, which by itself draws nothing
  // anew.
  useUserChanged();
  const isOnMatchTab = useSelectedTab() === 'match';
  const { waitingBubbleVisible: isSeeking } = useMatchLine();
  const { campaigns, isAngel } = session.user ?? {};
  // Stays below all hooks, so that each draw calls them in the same order. Without a member
  // campaigns is undefined, and nothing is shown.
  if (!campaigns?.enabled || isAngel || !isOnMatchTab || isSeeking) return null;

  const { button, link: url = '', title, open_browser } = campaigns;
  const open = () =>
    open_browser
      ? quietly(() => openUrl(url))
      : navigator.push(
          navigatorSetting({ screen: 'views.BrowserView', title, passProps: { url } }),
        );
  return (
    <Tappable onPress={open} style={styles.bar}>
      <Text numberOfLines={1} style={textStyles.strong}>
        {button?.text}
      </Text>
    </Tappable>
  );
}

const { olBlue, space, touch } = getTheme();
const styles = StyleSheet.create({
  bar: {
    minHeight: touch,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: space.l,
    backgroundColor: olBlue,
  },
});
