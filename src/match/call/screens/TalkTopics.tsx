/*
 * Lets the member pick a category and then page through its topics, all in one sheet. The state
 * `category` decides which of the two pages is drawn, and `turns` which topics of the category
 * appear. The topics of all categories come in a single reply, so changing the category only
 * filters what is already there.
 */
import { useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { ApiClient } from '@/api/ApiClient';
import { getTheme } from '@/core/Theme';
import { MatchBtn } from '@/core/tracking/ButtonNames';
import { useReply } from '@/core/useReply';
import { Strings } from '@/i18n/Strings';
import type { ScreenProps } from '@/platform/navigator/types';
import { Button } from '@/ui/Button';
import { Icon } from '@/ui/Icon';
import { ImageAssets } from '@/ui/images';
import { Loaded } from '@/ui/Loaded';
import { Sheet } from '@/ui/panel/Sheet';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { type CategoryName, categories, topicsOnPage } from '../components/topics';

/**
 * The order of the keys in `categories` is the order in the grid. `Object.keys` is typed as plain
 * strings, hence the cast.
 */
const names = Object.keys(categories) as CategoryName[];

/** Topics for two strangers. */
export default function TalkTopics({
  navigator,
  buttonClickEvent,
}: ScreenProps<'views.TalkTopics'>) {
  // Asked for at the top of the component, since hooks have to run before the early return below.
  // The request can thus already be under way while the member still looks at the grid.
  const reply = useReply(() => ApiClient.sharedInstance().getMatchTopics());
  // `undefined` stands for the grid, and the back row returns there by setting it again.
  const [category, setCategory] = useState<CategoryName>();
  const [turns, setTurns] = useState(0);
  const close = () => navigator.dismissLightBox();

  // The count of turns belongs to one category, so it goes back to 0 here. Otherwise a member who
  // had turned twice would begin the next category at its third page.
  function choose(name: CategoryName) {
    buttonClickEvent(MatchBtn.SelectTopic + name);
    setTurns(0);
    setCategory(name);
  }
  if (!category)
    return (
      <Sheet title={Strings.partyView_topicTitle} close={close}>
        <View style={styles.grid}>
          {names.map((name) => (
            <Tappable key={name} onPress={() => choose(name)} style={styles.category}>
              <Image source={ImageAssets[categories[name].picture]} style={styles.picture} />
              <Text style={textStyles.small}>{categories[name].label}</Text>
            </Tappable>
          ))}
        </View>
      </Sheet>
    );
  return (
    <Sheet title={categories[category].emoji + categories[category].label} close={close}>
      <Tappable onPress={() => setCategory(undefined)} style={styles.back}>
        <Icon name="icon_back" size={18} />
        <Text style={textStyles.small}>{Strings.partyView_topicTitle}</Text>
      </Tappable>
      <Loaded reply={reply}>
        {(all) => {
          // A category that the reply doesn't contain gives an empty list: no topics, and no
          // button to change them.
          const topics = all.find((one) => one.category === category)?.topics ?? [];
          return (
            <>
              {topicsOnPage(topics, turns).map(({ tag, title }) => (
                <View key={title} style={styles.topic}>
                  {tag && <Text style={[textStyles.caption, styles.tag]}>{tag}</Text>}
                  <Text style={[textStyles.body, styles.question]}>{title}</Text>
                </View>
              ))}
              {topics.length > 0 && (
                <Button
                  tone="quiet"
                  text={Strings.partyView_topicChange}
                  onPress={() => {
                    buttonClickEvent(MatchBtn.ShiftTopic + category);
                    // The count only rises, and `topicsOnPage` has to turn it into a page, also
                    // past the end of the list.
                    setTurns(turns + 1);
                  }}
                />
              )}
            </>
          );
        }}
      </Loaded>
    </Sheet>
  );
}

const { space, radius, surface, touch } = getTheme();
/**
 * Three categories fit in a row, as 3 × 33.3% is 99.9%, and the fourth wraps. Rounding the width
 * up to 34% would leave two in a row.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: space.l },
  category: { width: '33.3%', alignItems: 'center', gap: space.xs },
  picture: { width: 64, height: 64, borderRadius: 32 },
  back: { minHeight: touch, flexDirection: 'row', alignItems: 'center', gap: space.xs },
  topic: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingHorizontal: space.l,
    paddingVertical: space.s,
    borderRadius: radius.l,
    // Darker than the sheet, since it can't be pressed.
    backgroundColor: surface.raised,
  },
  tag: {
    overflow: 'hidden',
    paddingHorizontal: space.s,
    paddingVertical: 2,
    borderRadius: radius.s,
    backgroundColor: surface.ground,
  },
  question: { flex: 1 },
});
