/*
 * Lists a member's badges, supporters, knight and clan as rows that lead to their own screens. The
 * badges and supporters come from useHonours, while the knight and clan are part of the member's
 * record. A row shows either small pictures or a text that says there are none, except that the
 * knight and clan rows show a name beside the picture. The supporters' setter travels with the
 * pushed screen, so a list changed there also changes the row here.
 */
import { Image, StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { ModelMapper } from '@/models/ModelMapper';
import { User } from '@/models/User';
import { ClanLevelBadgeImage } from '@/ui/badges/ClanLevelBadgeImage';
import { faceOf } from '@/ui/faceOf';
import { Group } from '@/ui/Group';
import { ImageAssets } from '@/ui/images';
import { useShown } from '../state/ShownProfile';
import { useHonours } from '../state/useHonours';
import { HonourFace, HonourRow } from './HonourRow';

/**
 * The most badges drawn in the row. The title still gives the full count: with 12 badges it says
 * 12 and 5 are drawn.
 */
const BADGES = 5;
/**
 * The most supporters' faces drawn; the pushed screen receives the whole list.
 */
const SUPPORTERS = 3;

/** The member's badges, supporters and clan. */
export function Honours() {
  const { member, navigator } = useShown();
  // Both can be undefined before they arrive. The default makes supporters an empty list, so its
  // length and slice work from the first render; badges stays undefined because the first row
  // needs to tell "not there yet" from "none".
  const { badges, supporters = [], setSupporters } = useHonours(member);
  const { currentKnight, group: clan } = member;
  // The record may be empty.
  const knight = currentKnight?.id ? ModelMapper(currentKnight, User) : undefined;
  // Serves as the row's title and as the title of the pushed screen. It counts 0 until the badges
  // arrive.
  const badgeWall = Strings.formatString(Strings.honorBadgeWall, badges?.count ?? 0);
  // Pictures and detail exclude each other in the first two rows: a count above 0 removes the
  // text, and a count of 0 gives an empty list to slice. Badges are keyed by place, and places
  // after the first get the overlap. A badge without an image falls back to the default icon. The
  // clan row is left out entirely for a member without a clan.
  return (
    <View style={styles.rows}>
      <Group>
        <HonourRow
          icon="icon_badge"
          title={badgeWall}
          detail={badges?.count ? undefined : Strings.noHonorBadge}
          // The badge wall does not load by itself: it needs the badges.
          onPress={
            badges &&
            (() =>
              navigator.push({
                screen: 'views.UserBadgeListView',
                title: badgeWall,
                navigatorStyle: { navBarHidden: true },
                passProps: { list: badges },
              }))
          }
        >
          {(badges?.count ? (badges.badges_info ?? []) : [])
            .slice(0, BADGES)
            .map(({ image }, place) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: badges may be alike
              <View key={place} style={[styles.badge, place > 0 && styles.next]}>
                <Image
                  source={image ? { uri: image } : ImageAssets.icon_default_badge}
                  resizeMode="contain"
                  style={styles.picture}
                />
              </View>
            ))}
        </HonourRow>
        <HonourRow
          icon="icon_graphic_crown"
          title={Strings.knightRankListView_leaderboard}
          detail={supporters.length > 0 ? undefined : Strings.noOneOnBoard}
          onPress={() =>
            navigator.push({
              screen: 'views.KnightRankListView',
              title: Strings.knightRankListView_leaderboardtitle,
              passProps: {
                user: member,
                knightRank: supporters,
                updateKnightRankList: setSupporters,
              },
            })
          }
        >
          {supporters.slice(0, SUPPORTERS).map((one) => (
            <HonourFace
              key={one.id}
              source={faceOf({ ...one, profilePicture: one.profile_picture })}
            />
          ))}
        </HonourRow>
        <HonourRow
          icon="icon_graphic_knight"
          title={Strings.guardian_knight}
          detail={knight?.name ?? Strings.no_guardian_knight}
          onPress={() =>
            navigator.push({
              screen: 'views.GuardianKnightUserListView',
              passProps: { user: member },
            })
          }
        >
          {knight && <HonourFace source={faceOf(knight)} />}
        </HonourRow>
        {clan && (
          <HonourRow
            icon="icon_home"
            title={Strings.discoverViewClanTitle}
            detail={clan.name}
            onPress={() =>
              navigator.push({ screen: 'views.ClanDetailView', passProps: { clanId: clan.id } })
            }
          >
            <ClanLevelBadgeImage
              clanBadgeLevel={clan.level_skin_info?.level}
              clanBadgeColor={clan.level_skin_info?.style}
            />
            <HonourFace source={faceOf({ profilePicture: clan.group_picture })} />
          </HonourRow>
        )}
      </Group>
    </View>
  );
}

const { space, surface, radius } = getTheme();
/**
 * With 26 for the picture and 2 of padding around it, a badge is 30 wide before the overlap is
 * taken off.
 */
const styles = StyleSheet.create({
  rows: { marginHorizontal: space.l },
  badge: { padding: 2, borderRadius: radius.round, backgroundColor: surface.raised },
  // The badges overlap, which leaves room for the text.
  next: { marginStart: -space.m },
  picture: { width: 26, height: 26 },
});
