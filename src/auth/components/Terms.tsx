import { StyleSheet, Text } from 'react-native';
import { settings } from '@/core/settings';
import { getTheme } from '@/core/Theme';
import type { ScreenTracker } from '@/core/tracking/ScreenTracker';
import type { Navigator } from '@/platform/navigator/types';
import { textStyles } from '@/ui/textStyles';

interface TermsProps {
  /** A sentence; its middle leads to the terms of service. */
  words: readonly [before: string, link: string, after: string];
  navigator: Navigator;
  tracker: Pick<ScreenTracker, 'trackAction'>;
}

/** What a member agrees to by going on. */
export const Terms = ({ words: [before, link, after], navigator, tracker }: TermsProps) => (
  <Text style={[textStyles.caption, styles.terms]}>
    {before}{' '}
    <Text
      role="link"
      style={styles.link}
      onPress={() => {
        tracker.trackAction('OpenTerms');
        navigator.push({
          screen: 'views.BrowserView',
          passProps: { url: `${settings.WEBSITE_URL}/terms/terms` },
        });
      }}
    >
      {link}
    </Text>
    {after}
  </Text>
);

const { space, text } = getTheme();
const styles = StyleSheet.create({
  terms: { paddingHorizontal: space.xl, paddingVertical: space.s, textAlign: 'center' },
  link: { color: text.normal, textDecorationLine: 'underline' },
});
