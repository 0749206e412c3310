/*
 * Shows one page at a time in the partner panel: the partner's interests, the grid of categories,
 * or the topics of one category. The parent owns the page and is asked to change it through show;
 * without a page the panel is closed. Local state only remembers the last page and how often the
 * topics were changed.
 */
import { useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { PartnerPanel } from '@/call/PartnerPanel';
import { getTheme } from '@/core/Theme';
import { MatchBtn } from '@/core/tracking/ButtonNames';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import { Button } from '@/ui/Button';
import { ImageAssets } from '@/ui/images';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { aboutMe } from './aboutMe';
import { type CategoryName, categories, topicsOnPage, useTopics } from './topics';

/** What the panel at the foot of the call shows. */
export type PanelPage = 'aboutMe' | 'topics' | CategoryName;

interface TalkPanelProps {
  page?: PanelPage;
  /**
   * Called without a page it closes the panel.
   */
  show: (page?: PanelPage) => void;
  partner: User;
  /** Once a partner is reported, that is enough. */
  complain?: () => void;
  buttonClickEvent: (name: string) => void;
}

/**
 * Keeps the order of declaration, so the grid, with a third of the width for each, reads news,
 * travel, movie, then food, sport, fun.
 */
const names = Object.keys(categories) as CategoryName[];

/** Who the partner is, and what the two could talk about. */
export function TalkPanel({ page, show, partner, complain, buttonClickEvent }: TalkPanelProps) {
  const topicsOf = useTopics();
  // Grows without limit; topicsOnPage wraps it round.
  const [turns, setTurns] = useState(0);
  // The page stays readable on its way down.
  const [last, setLast] = useState<PanelPage>('aboutMe');
  // Setting state during render needs this comparison, which ends it after one more pass. After
  // closing food, page is undefined but shown is still food.
  if (page && page !== last) setLast(page);
  const shown = page ?? last;
  // Narrows the type of shown as well, which lets it index categories or titles without a cast.
  const isCategory = shown !== 'aboutMe' && shown !== 'topics';
  const close = () => show();

  function choose(category: CategoryName) {
    // The key itself ends the event name, so renaming a category also changes what is tracked.
    buttonClickEvent(MatchBtn.SelectTopic + category);
    // Each category begins at its first topics, however far the previous one was turned.
    setTurns(0);
    show(category);
  }
  const titles = { aboutMe: Strings.aboutMe, topics: Strings.partyView_topicTitle };

  function report() {
    close();
    complain?.();
  }
  return (
    <PartnerPanel
      isOpen={page !== undefined}
      title={isCategory ? categories[shown].emoji + categories[shown].label : titles[shown]}
      close={close}
      back={
        isCategory
          ? { label: Strings.partyView_topicTitle, onPress: () => show('topics') }
          : undefined
      }
      isAboutPartner={page === 'aboutMe'}
      report={complain && report}
    >
      {shown === 'aboutMe' && (
        <Text style={[textStyles.body, styles.content]}>{aboutMe(partner)}</Text>
      )}
      {shown === 'topics' && (
        <View style={styles.grid}>
          {names.map((name) => (
            <Tappable key={name} onPress={() => choose(name)} style={styles.category}>
              <Image source={ImageAssets[categories[name].picture]} style={styles.picture} />
              <Text style={textStyles.small}>{categories[name].label}</Text>
            </Tappable>
          ))}
        </View>
      )}
      {isCategory && (
        <View style={styles.content}>
          {topicsOnPage(topicsOf(shown), turns).map(({ tag, title }) => (
            <View key={title} style={styles.topic}>
              {tag && <Text style={[textStyles.caption, styles.tag]}>{tag}</Text>}
              <Text style={[textStyles.body, styles.question]}>{title}</Text>
            </View>
          ))}
          <Button
            tone="quiet"
            text={Strings.partyView_topicChange}
            onPress={() => {
              buttonClickEvent(MatchBtn.ShiftTopic + shown);
              setTurns(turns + 1);
            }}
          />
        </View>
      )}
    </PartnerPanel>
  );
}

const { space, radius, surface } = getTheme();
const styles = StyleSheet.create({
  content: { gap: space.m, paddingHorizontal: space.l, paddingBottom: space.l },
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: space.l, paddingBottom: space.l },
  category: { width: '33.3%', alignItems: 'center', gap: space.xs },
  picture: { width: 64, height: 64, borderRadius: 32 },
  topic: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  tag: {
    overflow: 'hidden',
    paddingHorizontal: space.s,
    paddingVertical: 2,
    borderRadius: radius.s,
    backgroundColor: surface.ground,
  },
  question: { flex: 1 },
});
