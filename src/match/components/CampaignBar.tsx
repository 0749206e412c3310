import { StyleSheet, Text } from 'react-native';
import { quietly } from '@/core/quietly';
import { getTheme } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { openUrl } from '@/platform/links';
import type { Navigator } from '@/platform/navigator/types';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';

/** The service's offer at the foot of the match tab. */
export function CampaignBar({ navigator }: { navigator: Navigator }) {
  const { campaigns, isAngel } = useUser() ?? {};
  if (!campaigns?.enabled || isAngel) return null;

  const { button, link: url = '', title, open_browser } = campaigns;
  const open = () =>
    open_browser
      ? quietly(() => openUrl(url))
      : navigator.push({ screen: 'views.BrowserView', title, passProps: { url } });
  return (
    <Tappable onPress={open} style={styles.bar}>
      <Text numberOfLines={1} style={textStyles.strong}>
        {button?.text}
      </Text>
    </Tappable>
  );
}

const { solid, space, touch } = getTheme();
const styles = StyleSheet.create({
  bar: {
    minHeight: touch,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: space.l,
    backgroundColor: solid.blue,
  },
});
