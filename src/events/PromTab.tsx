/*
 * Draws the prom tab in one of two states, chosen by the member's promEnroll. Before joining, it
 * shows the page for newcomers above a join button; afterwards, the page for the enrolled above
 * the compensation banner and a line of text. Nothing is kept locally except whether a join is
 * running, so the tab changes over when the user it reads from useUser does.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getAttachedUserInfoUrl } from '@/core/eventPages';
import { getTheme } from '@/core/Theme';
import { useOneAtATime } from '@/core/useOneAtATime';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { Button } from '@/ui/Button';
import { Alerts } from '@/ui/dialogs/Alerts';
import { textStyles } from '@/ui/textStyles';
import { CompensationBanner } from './components/CompensationBanner';
import { SeasonPage } from './components/SeasonPage';
import { joinProm } from './state/joinProm';

/** The prom: members who join with the code of their school are matched with somebody. */
export default function PromTab({ navigator }: { navigator: Navigator }) {
  // A missing user leaves promEnroll undefined, which counts as not enrolled, and leaves both
  // addresses undefined, so SeasonPage shows its empty state above the join button.
  const { promEnroll, promWebPages } = useUser() ?? {};
  const { before_enroll_page, enrolled_page } = promWebPages ?? {};
  // The two addresses differ between the states, and SeasonPage keys its frame by URL, so
  // enrolling replaces the frame instead of steering the old one.
  const page = promEnroll ? enrolled_page : before_enroll_page;
  const { isBusy, once } = useOneAtATime();
  return (
    <SeasonPage
      title={Strings.tabProm}
      url={page && getAttachedUserInfoUrl(page)}
      navigator={navigator}
    >
      <View style={styles.foot}>
        {promEnroll ? (
          <>
            <CompensationBanner navigator={navigator} />
            <Text style={[textStyles.small, styles.joined]}>{Strings.promView_enrolled}</Text>
          </>
        ) : (
          <Button
            text={Strings.promView_join}
            busy={isBusy}
            onPress={() => void once(() => joinProm(navigator)).catch(Alerts.failure)}
          />
        )}
      </View>
    </SeasonPage>
  );
}

const { space } = getTheme();
const styles = StyleSheet.create({
  foot: { gap: space.s, paddingHorizontal: space.l, paddingVertical: space.m },
  joined: { paddingVertical: space.s, textAlign: 'center' },
});
