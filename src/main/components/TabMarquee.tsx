/*
 * Chooses at most one line for the open tab. The service's global message comes first, then the
 * post on air, and last the fixed title from the megaphone's settings. Each line carries its own
 * press: an action of the service, the post itself, or the list of all posts.
 */
import {
  getGlobalMarqueeAction,
  getGlobalMarqueeText,
  shouldShowGlobalMarquee,
} from '@/core/config/marquees';
import { changeTab, useSelectedTab } from '@/core/mainScreen/mainTabs';
import { mainTracker } from '@/core/mainScreen/mainTracker';
import { getTheme } from '@/core/Theme';
import { ForumBroadcastBtn } from '@/core/tracking/ButtonNames';
import { useUser } from '@/core/useUser';
import { renewMegaphone, usePostOnAir } from '@/forum/megaphone';
import { within } from '@/i18n/direction';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { offerCansReward } from '@/purchase/offerCansReward';
import { Marquee } from '@/ui/marquee/Marquee';

/**
 * An action such as tab_star opens the tab star, and reward opens the offer. Anything else, or no
 * action at all, does nothing.
 */
function followAction(action = '', navigator: Navigator) {
  if (action === 'reward') void offerCansReward('Marquee', navigator);
  else if (action.includes('tab')) changeTab(action.replace('tab_', ''));
}

/** One line above the tab bar: a message of the service, or a post that a member sends to all. */
export function TabMarquee({ navigator }: { navigator: Navigator }) {
  const { premiumChatConfig, megaphoneConfig } = useUser() ?? {};
  const tab = useSelectedTab();
  const post = usePostOnAir();

  // Outside these two tabs, or when there is no text, the megaphone below gets its turn instead.
  const isGlobal = premiumChatConfig?.enabled && ['match', 'message'].includes(tab);
  const text = getGlobalMarqueeText();
  if (isGlobal && shouldShowGlobalMarquee() && text)
    return (
      <Marquee
        text={text}
        colour={solid.red}
        onPress={() => followAction(getGlobalMarqueeAction(), navigator)}
      />
    );
  // From here on every line belongs to the megaphone, so a tab that its settings don't list stays
  // without one.
  if (!megaphoneConfig?.enable || !megaphoneConfig.tabs?.includes(tab)) return null;
  const label = Strings.mainView_forumBroadcastViewTitle;
  // Shared by the fixed title and by the speaker button beside a post. renewMegaphone is handed
  // over uncalled, for the opened screen to use.
  function openAll() {
    mainTracker.buttonOnClick(ForumBroadcastBtn.ClickForumBroadcastOnAir);
    navigator.push({
      screen: 'views.ForumBroadcastView',
      title: label,
      passProps: { loadForumBroadcastOnAir: renewMegaphone },
    });
  }
  // With neither a post nor a title there is nothing to say, and the line takes no room.
  if (!post) {
    const { title } = megaphoneConfig;
    return title ? <Marquee text={title} colour={solid.blue} onPress={openAll} /> : null;
  }
  const { id, title = '', user } = post;
  function open() {
    mainTracker.buttonOnClick(ForumBroadcastBtn.ClickForumBroadcastOnAirPostText);
    navigator.push({
      screen: 'views.ForumDetailView',
      title: Strings.forumDetailView_feed,
      passProps: { id },
    });
  }
  return (
    <Marquee
      text={`${within(title, user?.name ?? '')}: ${title}`}
      colour={solid.blue}
      onPress={open}
      speaker={{ label, onPress: openAll }}
    />
  );
}

const { solid } = getTheme();
