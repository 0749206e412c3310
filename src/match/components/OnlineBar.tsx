/*
 * Shows a scrolling row of online members' faces. The intent in the user's config decides what a
 * press does, and it goes along with every tracking event. An arrow to the star tab appears for
 * the profile intent alone.
 */
import { useEffect } from 'react';
import { FlatList, StyleSheet, Text, View } from 'react-native';
import { changeTab } from '@/core/mainScreen/mainTabs';
import { getTheme } from '@/core/Theme';
import { EventTracker } from '@/core/tracking/EventTracker';
import { OnlineBar as OnlineBarEvent } from '@/core/tracking/TrackingEvents';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import { oneStop } from '@/platform/focus';
import type { Navigator } from '@/platform/navigator/types';
import { Avatar } from '@/ui/Avatar';
import { faceOf } from '@/ui/faceOf';
import { IconButton } from '@/ui/IconButton';
import { openProfile } from '@/ui/members/openProfile';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { useOnlineMembers } from '../state/onlineMembers';
import { startWithVoice, usualType } from '../state/start';

/** The members online now. A face leads to a match, or to their profile. */
export function OnlineBar({ navigator }: { navigator: Navigator }) {
  const { rows, status } = useOnlineMembers();
  const intent = useUser()?.onlineBar?.intent;
  const report = (event: string) => EventTracker.trackEvent(event, { intent });
  // Reports on mount and again when the intent changes, not on every render. It stands above the
  // early return because hooks can't be skipped.
  useEffect(() => {
    EventTracker.trackEvent(OnlineBarEvent.Show, { intent });
  }, [intent]);

  // The event is sent after the action. For a match it waits for startWithVoice, and a falsy
  // result ends the press without a report.
  async function press(user: User) {
    // The pressed member plays no part here: any face starts the usual type of search.
    if (intent === 'match') {
      if (!(await startWithVoice(navigator, usualType()))) return;
    } else if (intent === 'profile') {
      // Opened without waiting, so the report below follows at once. An intent other than these
      // two does nothing but report.
      openProfile(user, navigator, { viewFrom: 'star_list' });
    }
    report(OnlineBarEvent.PressAvatar);
  }

  // While loading, the bar stays with its label and no faces, which holds its place in the layout.
  // Once loading is over, an empty list removes it.
  if (status !== 'loading' && rows.length === 0) return null;
  return (
    <View style={styles.bar}>
      <View style={styles.name}>
        <View style={styles.dot} />
        <Text style={textStyles.small}>{Strings.online}</Text>
      </View>
      <FlatList
        {...oneStop}
        horizontal
        data={rows}
        keyExtractor={({ id }) => String(id)}
        windowSize={3}
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.faces}
        renderItem={({ item }) => (
          <Tappable aria-label={item.name} onPress={() => press(item)}>
            <Avatar source={faceOf(item)} size={FACE} />
          </Tappable>
        )}
      />
      {intent === 'profile' && (
        <IconButton
          icon="icon_next"
          label={Strings.online}
          onPress={() => {
            // Switches the tab first and then reports the press.
            changeTab('star');
            report(OnlineBarEvent.PressMore);
          }}
        />
      )}
    </View>
  );
}

/**
 * Must fit the bar's height of 72: faces of 48 leave about 12 above and below. Changing one calls
 * for a look at the other.
 */
const FACE = 48;
const { space, surface, olGreen } = getTheme();
const styles = StyleSheet.create({
  bar: {
    height: 72,
    flexDirection: 'row',
    alignItems: 'center',
    borderTopWidth: 1,
    borderTopColor: surface.line,
  },
  name: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingHorizontal: space.m,
  },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: olGreen },
  faces: { alignItems: 'center', gap: space.s, paddingEnd: space.l },
});
