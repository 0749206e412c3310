/*
 * Draws a list of consents, each with a checkbox and a sentence that may contain a link to a
 * policy page. The ticks are held by the caller: a press computes new ticks with pressTick and
 * hands them to setTicks, and the next render shows them. Items and ticks are matched by position
 * alone.
 */
import { StyleSheet, Text, View } from 'react-native';
import { settings } from '@/core/settings';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { Icon } from '@/ui/Icon';
import { Toggle } from '@/ui/Toggle';
import { textStyles } from '@/ui/textStyles';
import { type PolicyTicks, pressTick } from '../state/policyTicks';

interface PolicyItem {
  /** Stands for all the others. */
  isAllAgree?: boolean;
  /** A sentence; its middle leads to the page. */
  content: readonly [before: string, link?: string, after?: string];
  /**
   * File name of the linked page, needed wherever the content has a link: "terms" leads to
   * /Web/terms/ko/terms.html on the event page domain.
   */
  page?: string;
}

/**
 * The order is part of the data: the item at index 2 shows ticks[2] and passes 2 to pressTick, so
 * reordering or inserting items changes what each tick means. The joined sentence serves as the
 * key and must differ between items.
 */
const items: readonly PolicyItem[] = [
  { isAllAgree: true, content: [Strings.signinView_krPolicySignUpAllAgreePolicy] },
  {
    content: [
      Strings.signinView_krPolicySignUpOrlem,
      Strings.signinView_krPolicySignUpAgreeTerms,
      Strings.signinView_krPolicySignUpAgreeTerms1,
    ],
    page: 'terms',
  },
  {
    content: [Strings.signinView_krPolicySignUpOrlem, Strings.signinView_krPolicySignUpAgreePolicy],
    page: 'privacy_registration',
  },
  { content: [Strings.signinView_krPolicySignUpAnnouncement] },
  { content: [Strings.signinView_krPolicySignUpOver18] },
];

interface KoreaPolicyChecklistProps {
  navigator: Navigator;
  ticks: PolicyTicks;
  setTicks: (ticks: PolicyTicks) => void;
}

/** The consents that Korean law requires. */
export const KoreaPolicyChecklist = ({ navigator, ticks, setTicks }: KoreaPolicyChecklistProps) => (
  <View>
    {items.map(({ isAllAgree, content, page }, place) => {
      // Missing parts are undefined and render nothing, so an item with a single part is plain
      // text without a link.
      const [before, link, after] = content;
      // Shared by the box and the sentence, which makes the whole row a target. The link inside
      // has its own onPress, which takes the touch, so opening a page does not change the tick.
      const press = () => setTicks(pressTick(ticks, place));
      return (
        <View key={content.join('')} style={[styles.item, isAllAgree && styles.allAgree]}>
          <Toggle
            role="checkbox"
            label={content.join('')}
            checked={Boolean(ticks[place])}
            onPress={press}
            style={styles.box}
          >
            <Icon name="icon_checkbox" color={ticks[place] ? olBlue : text.faint} />
          </Toggle>
          <Text onPress={press} style={[textStyles.small, styles.content]}>
            {before}
            {link && (
              <Text
                role="link"
                style={styles.link}
                onPress={() =>
                  navigator.push({
                    screen: 'views.BrowserView',
                    passProps: {
                      url: `${settings.EVENT_PAGE_DOMAIN}/Web/terms/ko/${page}.html`,
                    },
                  })
                }
              >
                {link}
              </Text>
            )}
            {after}
          </Text>
        </View>
      );
    })}
  </View>
);

const { olBlue, space, surface, text, touch } = getTheme();
const styles = StyleSheet.create({
  item: { flexDirection: 'row', alignItems: 'center', minHeight: touch },
  allAgree: { borderBottomWidth: 1, borderBottomColor: surface.line },
  box: { width: touch, height: touch, alignItems: 'center', justifyContent: 'center' },
  content: { flex: 1, paddingVertical: space.s, color: text.normal },
  link: { color: text.strong, textDecorationLine: 'underline' },
});
