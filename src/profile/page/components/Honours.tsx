import { type ReactNode, useEffect, useState } from 'react';
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { ApiClient } from '@/api/ApiClient';
import { quietly } from '@/core/quietly';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { ModelMapper } from '@/models/ModelMapper';
import { User } from '@/models/User';
import { Avatar } from '@/ui/Avatar';
import { ClanLevelBadgeImage } from '@/ui/badges/ClanLevelBadgeImage';
import { faceOf } from '@/ui/faceOf';
import { Icon } from '@/ui/Icon';
import { ImageAssets, type PictureName } from '@/ui/images';
import { ListRow } from '@/ui/ListRow';
import { useShown } from './ShownProfile';

const client = () => ApiClient.sharedInstance();
type Badges = Awaited<ReturnType<ReturnType<typeof client>['fetchHonorBadges']>>;
type Supporters = Awaited<ReturnType<ReturnType<typeof client>['fetchDonatorsRanking']>>['users'];

/** What comes beside the profile. Without it the rows say that there is nothing yet. */
function useHonours({ id }: User) {
  const [badges, setBadges] = useState<Badges>();
  const [supporters, setSupporters] = useState<Supporters>();
  useEffect(() => {
    if (id === undefined) return;
    quietly(async () => setBadges(await client().fetchHonorBadges({ user_id: id })));
    quietly(async () => setSupporters((await client().fetchDonatorsRanking(id)).users));
  }, [id]);
  return { badges, supporters, setSupporters };
}

const BADGES = 5;
const SUPPORTERS = 3;

/** What the member has won, who stands by them, and where they belong. */
export function Honours() {
  const { member, navigator } = useShown();
  const { badges, supporters = [], setSupporters } = useHonours(member);
  const { currentKnight, group: clan } = member;
  // Without one the record is empty.
  const knight = currentKnight?.id ? ModelMapper(currentKnight, User) : undefined;
  const badgeWall = Strings.formatString(Strings.honorBadgeWall, badges?.count ?? 0);
  return (
    <View style={styles.rows}>
      <Honour
        icon="icon_badge"
        title={badgeWall}
        detail={badges?.count ? undefined : Strings.noHonorBadge}
        onPress={() =>
          navigator.push({
            screen: 'views.UserBadgeListView',
            title: badgeWall,
            navigatorStyle: { navBarHidden: true },
            passProps: { list: badges },
          })
        }
      >
        {(badges?.count ? (badges.badges_info ?? []) : [])
          .slice(0, BADGES)
          .map(({ image }, place) => (
            <Image
              // biome-ignore lint/suspicious/noArrayIndexKey: badges may be alike
              key={place}
              source={image ? { uri: image } : ImageAssets.icon_default_badge}
              resizeMode="contain"
              style={styles.badge}
            />
          ))}
      </Honour>
      <Honour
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
          <Face key={one.id} source={faceOf({ ...one, profilePicture: one.profile_picture })} />
        ))}
      </Honour>
      <Honour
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
        {knight && <Face source={faceOf(knight)} />}
      </Honour>
      {clan && (
        <Honour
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
          <Face source={faceOf({ profilePicture: clan.group_picture })} />
        </Honour>
      )}
    </View>
  );
}

interface HonourProps {
  icon: PictureName;
  title: string;
  detail?: string;
  onPress: () => void;
  /** Pictures of it. */
  children?: ReactNode;
}

const Honour = ({ icon, children, ...row }: HonourProps) => (
  <ListRow
    {...row}
    leading={<Image source={ImageAssets[icon]} style={styles.sign} />}
    trailing={
      <View style={styles.pictures}>
        {children}
        <Icon name="icon_next" size={18} color={text.quiet} />
      </View>
    }
  />
);

const Face = ({ source }: { source: ImageSourcePropType }) => <Avatar size={28} source={source} />;

const { space, radius, surface, text } = getTheme();
const styles = StyleSheet.create({
  rows: {
    marginHorizontal: space.l,
    paddingVertical: space.xs,
    borderRadius: radius.l,
    backgroundColor: surface.raised,
  },
  sign: { width: 24, height: 24 },
  pictures: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  badge: { width: 28, height: 28 },
});
