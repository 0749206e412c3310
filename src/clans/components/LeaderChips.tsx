/*
 * Draws two chips, each of which pushes a screen: the requests to join, and the managing of
 * members. The first has a dot as long as the shared clan state holds a request. The role isn't
 * checked here, so that choice lies with the component that places the chips.
 */
import { StyleSheet, Text } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { Icon } from '@/ui/Icon';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { useClan } from '../state/ownClan';
import { NewsDot } from './NewsDot';

/** What only the leader looks after: who would like to come, and who is there. */
export function LeaderChips({ navigator }: { navigator: Navigator }) {
  // The length is read without a check, so the state has to hold an array even before a clan is
  // loaded.
  const { applyMembers } = useClan();
  return (
    <>
      <Chip
        text={Strings.clanViewApply}
        hasNews={applyMembers.length > 0}
        onPress={() =>
          navigator.push({
            screen: 'views.ClanApplyMembersView',
            title: Strings.clanViewApplyJoin,
            navigatorStyle: { navBarNoBorder: true },
          })
        }
      />
      <Chip
        text={Strings.clanViewTabMembers}
        onPress={() =>
          navigator.push({
            screen: 'views.ClanMembersView',
            title: Strings.clanViewMembersManage,
            navigatorStyle: { navBarNoBorder: true },
          })
        }
      />
    </>
  );
}

interface ChipProps {
  text: string;
  hasNews?: boolean;
  onPress: () => void;
}

/**
 * The prop is renamed to words because text is the theme's group of colours here. Without that,
 * text.quiet would be looked up on the string.
 */
const Chip = ({ text: words, hasNews, onPress }: ChipProps) => (
  <Tappable onPress={onPress} style={styles.chip}>
    <Text numberOfLines={1} style={[textStyles.small, styles.words]}>
      {words}
    </Text>
    <Icon name="icon_next" size={12} color={text.quiet} />
    {hasNews && <NewsDot />}
  </Tappable>
);

/**
 * Declared below the components that use it, which works because they read it only when drawn,
 * after the module has run.
 */
const { space, surface, radius, text, touch } = getTheme();
const styles = StyleSheet.create({
  chip: {
    flexShrink: 1,
    minHeight: touch,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingHorizontal: space.s,
    borderRadius: radius.round,
    backgroundColor: surface.fill,
  },
  words: { flexShrink: 1, fontWeight: '600', color: text.normal },
});
