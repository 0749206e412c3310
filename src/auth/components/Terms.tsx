import { StyleSheet, Text } from 'react-native';
import { settings } from '@/core/settings';
import { getTheme } from '@/core/Theme';
import type { ScreenTracker } from '@/core/tracking/ScreenTracker';
import type { Navigator } from '@/platform/navigator/types';
import { Pressable } from '@/platform/pressable';
import { centred, textStyles } from '@/ui/textStyles';

interface TermsProps {
  /** A sentence; its middle leads to the terms of service. */
  words: readonly [before: string, link: string, after: string];
  navigator: Navigator;
  tracker: Pick<ScreenTracker, 'trackAction'>;
}

/** The terms that a member accepts by going on. */
export const Terms = ({ words: [before, link, after], navigator, tracker }: TermsProps) => (
  <Pressable
    role="link"
    onPress={() => {
      tracker.trackAction('OpenTerms');
      navigator.push({
        screen: 'views.BrowserView',
        passProps: { url: `${settings.WEBSITE_URL}/terms/terms` },
      });
    }}
    style={styles.terms}
  >
    <Text style={[textStyles.caption, styles.text]}>
      {before} <Text style={styles.link}>{link}</Text>
      {after}
    </Text>
  </Pressable>
);

const { space, text, touch } = getTheme();
const styles = StyleSheet.create({
  // The whole sentence is the link: a few words within it are too small to be hit.
  terms: { minHeight: touch, justifyContent: 'center', paddingHorizontal: space.xl },
  text: centred,
  link: { color: text.normal, textDecorationLine: 'underline' },
});
