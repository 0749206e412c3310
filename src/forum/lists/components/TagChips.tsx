/*
 * Shows popular tags as a strip of chips that scrolls sideways, and opens the posts of the one
 * pressed. The rows come from the shared `tags` list, which is loaded elsewhere. Where sensitive
 * content is enabled, a chip made here stands before them. `press` goes by the chip's category: a
 * guide page, an age check first, or the posts directly.
 */
import { ScrollView, StyleSheet, Text } from 'react-native';
import { contentProtection } from '@/core/contentProtection';
import { isNSFWContentEnable } from '@/core/session/languages';
import { settings } from '@/core/settings';
import { getTheme } from '@/core/Theme';
import { SensitiveContentBtn } from '@/core/tracking/ButtonNames';
import { Strings } from '@/i18n/Strings';
import { oneStop } from '@/platform/focus';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { confirmAge } from '../../state/confirmAge';
import { openTag } from '../../state/openTag';
import { tags } from '../state/beside';
import { useForumPage } from '../state/ForumPage';

/**
 * A chip without `category` is a plain hashtag: it gets a `#` before its text and reports its own
 * click event.
 */
interface Chip {
  text: string;
  category?: string;
  /** Replaces the text on the chip. */
  label?: string;
}

/** The most popular tags; each leads to its posts. */
export function TagChips() {
  const { navigator, buttonClickEvent } = useForumPage();
  const { rows } = tags.use();
  const isProtected = contentProtection.use();

  const openList = ({ text, category }: Chip) => openTag(navigator, text, category);

  // A tag from the service with the category 'sex' takes the same way through `confirmAge` as the
  // chip made here. Other categories open at once, without a click event.
  function press(chip: Chip) {
    if (chip.category === 'sensitiveContentGuiding') {
      buttonClickEvent(SensitiveContentBtn.ClickSensitiveContentGuiding);
      navigator.push({
        screen: 'views.BrowserView',
        title: Strings.forumList_sensitiveContentGuiding,
        passProps: { url: `${settings.EVENT_PAGE_DOMAIN}/Web/tutorial/sensitive_content/` },
      });
    } else if (chip.category === 'sex') {
      buttonClickEvent(SensitiveContentBtn.ClickSensitiveContentFromHashTagBar);
      void confirmAge(navigator, () => openList(chip));
    } else {
      if (!chip.category) buttonClickEvent(`ForumListViewViewHashtag#${chip.text}`);
      openList(chip);
    }
  }

  // Content protection changes where this chip leads, not whether it is there: to a guide on the
  // web instead of the posts.
  const sensitive: Chip = isProtected
    ? {
        text: Strings.sex_title,
        category: 'sensitiveContentGuiding',
        label: Strings.sex_sensitive_title,
      }
    : { text: Strings.sex_title, category: 'sex', label: `😈${Strings.sex_title}` };
  const chips: Chip[] = [...(isNSFWContentEnable() ? [sensitive] : []), ...rows];
  // Without this, an empty strip would still take up its margins.
  if (chips.length === 0) return null;
  return (
    <ScrollView
      {...oneStop}
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.row}
    >
      {chips.map((chip) => {
        // A label of its own wins; otherwise the text 'cats' gives '#cats' without a category and
        // 'cats' with one. The label is also the React key.
        const { text, category, label = category ? text : `#${text}` } = chip;
        return (
          <Tappable key={label} role="link" onPress={() => press(chip)} style={styles.chip}>
            <Text
              style={[
                textStyles.small,
                styles.text,
                chip === sensitive && styles.violet,
                chip !== sensitive && category === 'sex' && styles.red,
              ]}
            >
              {label}
            </Text>
          </Tappable>
        );
      })}
    </ScrollView>
  );
}

const { space, radius, touch, linkBlue } = getTheme();
/**
 * Spread into the violet and the red style. Both come after `styles.text` in the chip's style
 * list, so the white here wins over the link blue.
 */
const pill = {
  overflow: 'hidden',
  paddingHorizontal: space.m,
  paddingVertical: 6,
  borderRadius: radius.l,
  color: 'white',
} as const;
const styles = StyleSheet.create({
  strip: { flexGrow: 0, marginVertical: space.xs },
  row: { gap: space.xs, paddingHorizontal: space.s },
  chip: { height: touch, minWidth: touch, justifyContent: 'center', paddingHorizontal: space.s },
  text: { color: linkBlue },
  violet: { ...pill, backgroundColor: '#3E207A' },
  red: { ...pill, backgroundColor: 'rgb(196, 44, 110)' },
});
