/*
 * Lets the member choose a category and then opens a prepared mail. The category in state links
 * the two steps: choose sets it from a sheet, and write turns it into a mail link through
 * feedbackMail. Without a category, write asks for one and opens nothing.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';
import { settings } from '@/core/settings';
import { getTheme } from '@/core/Theme';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { useScreenView } from '@/core/tracking/useScreenView';
import { Strings } from '@/i18n/Strings';
import { openUrl } from '@/platform/links';
import type { ScreenProps } from '@/platform/navigator/types';
import { Button } from '@/ui/Button';
import { ActionSheet } from '@/ui/dialogs/ActionSheet';
import { Alerts } from '@/ui/dialogs/Alerts';
import { Group } from '@/ui/Group';
import { Icon } from '@/ui/Icon';
import { ListRow } from '@/ui/ListRow';
import { SceneContainer } from '@/ui/SceneContainer';
import { textStyles } from '@/ui/textStyles';
import { categories, type FeedbackCategory, feedbackMail, nameOf } from '../state/feedbackMail';

/** Starts a mail to support in the member's own mail app. */
export default function FeedbackView({ navigator }: ScreenProps<'views.FeedbackView'>) {
  useScreenTracking('FeedbackView');
  useScreenView('FeedbackView');
  useEffect(() => navigator.setTitle(Strings.feedback), [navigator]);
  // Undefined until the row is first pressed; the row then shows a prompt in place of a name.
  const [category, setCategory] = useState<FeedbackCategory>();

  // A first press selects a category before the sheet opens, so closing the sheet without an
  // answer still leaves one that write accepts.
  function choose() {
    // The most frequent category.
    setCategory(category ?? 'Account');
    // The items keep the order of categories, so the sheet's index fits both lists. An index
    // outside the list keeps the present choice. That choice is read from the latest state,
    // because the category seen by this function may still be undefined.
    ActionSheet.show(
      { title: Strings.feedbackCategory, items: categories.map(nameOf) },
      (index) => setCategory((chosen) => categories[index] ?? chosen),
      navigator,
    );
  }
  // A failure to open the link is handled here, so the member can still write to the address by
  // other means.
  function write() {
    if (!category) return Alerts.alert(Strings.feedbackAlert, undefined, Strings.ok);
    // Without a mail app the address is shown.
    openUrl(feedbackMail(category)).catch(() =>
      Alerts.alert(Strings.somethingWrong, settings.SUPPORT_EMAIL, Strings.ok),
    );
  }
  return (
    <SceneContainer>
      <ScrollView contentContainerStyle={styles.page}>
        <Group>
          <ListRow
            title={category ? nameOf(category) : Strings.feedbackSelect}
            trailing={<Icon name="icon_down" size={18} color={text.quiet} />}
            onPress={choose}
          />
        </Group>
        <Text style={textStyles.body}>{Strings.feedbackTitle}</Text>
        <Button text={Strings.feedbackStart} onPress={write} />
      </ScrollView>
    </SceneContainer>
  );
}

const { space, text } = getTheme();
const styles = StyleSheet.create({ page: { gap: space.xl, padding: space.l } });
