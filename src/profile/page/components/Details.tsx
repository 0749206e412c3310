/*
 * Lines up short facts about the shown member as chips, badges and tags that wrap onto further
 * rows. Each is drawn only if the record has something for it, so most conditions sit directly in
 * the markup. The viewer matters in two ways: for the chip about a free call, and for the goal and
 * voice chips, which can be pressed by viewers who have not chosen their own.
 */
import { Image, StyleSheet, View } from 'react-native';
import { VoiceTypeTags } from '@/auth/onboarding/VoiceTypeTags';
import { WantTargetLabel } from '@/auth/onboarding/WantTargetLabel';
import { entryOf } from '@/core/entryOf';
import { getTheme } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import { ClanBadgeImage } from '@/ui/badges/ClanBadgeImage';
import { GLevelBadge } from '@/ui/badges/GLevelBadge';
import { VipLevelBadge } from '@/ui/badges/VipLevelBadge';
import { Chip } from '@/ui/Chip';
import { ImageAssets } from '@/ui/images';
import { Tappable } from '@/ui/Tappable';
import { useShown } from '../state/ShownProfile';
import { categoryText } from '../state/words';
import { CampaignTags, FINGER } from './CampaignTags';

/**
 * Colours for the free-call and often-answers chips. Goal and voice chips take theirs from their
 * tables instead.
 */
const PINK = 'rgb(196,44,110)';
const GREEN = '#10883C';

/** Short facts about the member. */
export function Details() {
  const { member, navigator } = useShown();
  const viewer = useUser();
  const { group, schoolInfo, isSchoolAccount, targetLabel, voiceType } = member;
  // A member without a clan, or a clan without a badge, ends up undefined here, and the badge is
  // left out.
  const badge = group?.skin_info?.group_badge;
  // Only the first school is shown. For a school account a check mark follows the name, as in
  // 'Name ✓'.
  const school = schoolInfo?.[0]?.school_name;
  const category = categoryText(member);
  // The label is looked up in a table and may have no entry. The chip also needs an icon, since
  // its text starts with it.
  const goal = entryOf<{ icon: string; text: string; backgroundColor?: string }>(
    WantTargetLabel,
    targetLabel,
  );
  const voice = entryOf(VoiceTypeTags, voiceType);

  /** Members who have not chosen one can do it here. */
  const choose =
    (screen: 'views.WantTargetView' | 'views.VoiceTypeSelectorView', title: string) => () =>
      navigator.push({ screen, title, navigatorStyle: { navBarHidden: false } });
  // The choose property depends on the viewer's labels, not on the member's: a viewer who already
  // has a goal sees that chip without an action. While the viewer is unknown, the action is
  // offered.
  return (
    <View style={styles.chips}>
      {viewer?.shouldShowFreeAngel(member.isFree, member) && (
        <Chip text={Strings.preimumChatCell_free} colour={PINK} />
      )}
      {category && <Chip text={category} />}
      {member.isFriendly && <Chip text={Strings.starlistView_oftenAnswer} colour={GREEN} />}
      {goal?.icon && (
        <Choice
          text={`${goal.icon} ${goal.text}`}
          colour={goal.backgroundColor}
          choose={
            viewer?.targetLabel
              ? undefined
              : choose('views.WantTargetView', Strings.wantTargetFindMatchType)
          }
        />
      )}
      {voice && (
        <Choice
          text={voice.text}
          colour={voice.backgroundColor}
          choose={
            viewer?.voiceType
              ? undefined
              : choose('views.VoiceTypeSelectorView', Strings.voiceType_page_title)
          }
        />
      )}
      {school && <Chip text={isSchoolAccount ? `${school} ✓` : school} />}
      <GLevelBadge size="middle" gLevel={member.gLevel} />
      {!member.hideBadge && <VipLevelBadge size="middle" vipBadgeLevel={member.vipBadgeLevel} />}
      {member.isLifetimePremiumAurix && (
        <Image source={ImageAssets.badge_infinite} style={styles.mark} />
      )}
      {badge && (
        <Tappable
          aria-label={group?.name}
          style={styles.reach}
          onPress={() =>
            navigator.push({ screen: 'views.ClanDetailView', passProps: { clanId: group?.id } })
          }
        >
          <ClanBadgeImage text={badge.text} url={badge.url} />
        </Tappable>
      )}
      <CampaignTags />
    </View>
  );
}

/**
 * Without choose the chip is plain and cannot be pressed.
 */
interface ChoiceProps {
  text: string;
  colour?: string;
  choose?: () => void;
}

/**
 * Wraps the chip in a touch area only when there is an action, so a chip without one is not
 * announced as something to press.
 */
const Choice = ({ text, colour, choose }: ChoiceProps) => {
  const chip = <Chip text={text} colour={colour} />;
  if (!choose) return chip;
  return (
    <Tappable aria-label={text} onPress={choose} style={styles.reach}>
      {chip}
    </Tappable>
  );
};

/**
 * The styles are created once, when the module loads. reach borrows FINGER from the campaign tags,
 * whose negative margins cancel its padding of 12, so the larger touch area does not make the row
 * taller.
 */
const { space } = getTheme();
const styles = StyleSheet.create({
  chips: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: space.s,
    paddingHorizontal: space.l,
  },
  mark: { width: 20, height: 20 },
  reach: FINGER,
});
