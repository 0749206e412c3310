/*
 * Lays out the clan's home tab as cards: name and picture, activity, treasury with the donation
 * button, and description. `LoadedClan` hands the clan to the function inside it, and the cards
 * take their data from there. The treasury's amount is the exception, as it comes from `useClan`.
 * `navigator` and `tell` are passed down to the cards that open dialogs or report an outcome.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { figureText } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import { ClanLevelBadgeImage } from '@/ui/badges/ClanLevelBadgeImage';
import { Card } from '@/ui/Card';
import { ImageAssets } from '@/ui/images';
import { textStyles } from '@/ui/textStyles';
import { isPresident } from '../state/clanRules';
import { useClan } from '../state/ownClan';
import { ClanActivityCard } from './ClanActivityCard';
import { ClanDescription } from './ClanDescription';
import { ClanDonateButton } from './ClanDonateButton';
import { ClanFace } from './ClanFace';
import { LoadedClan } from './LoadedClan';
import type { ClanTabProps } from './OwnClan';

/** The clan's name, activity and treasury. */
export function ClanHomeTab({ navigator, tell }: ClanTabProps) {
  // Called for the render and not for its result: `isPresident()` below decides whether a pending
  // picture is shown, and it is read anew only when this tab renders.
  useUser();
  const { coin } = useClan();
  return (
    <LoadedClan>
      {(clan) => (
        <>
          <Card style={styles.row}>
            <View style={[styles.colour, { backgroundColor: clan.levelSkinInfo?.style }]} />
            <ClanFace clan={clan} size={80} isLeader={isPresident()} />
            <View style={styles.texts}>
              <View style={styles.name}>
                <Text role="heading" numberOfLines={2} style={[textStyles.large, styles.words]}>
                  {clan.name}
                </Text>
                <ClanLevelBadgeImage
                  clanBadgeLevel={clan.levelSkinInfo?.level}
                  clanBadgeColor={clan.levelSkinInfo?.style}
                />
              </View>
              <Text selectable style={textStyles.small}>{`ID: ${clan.id}`}</Text>
            </View>
          </Card>
          <ClanActivityCard clan={clan} tell={tell} />
          <Card style={styles.row}>
            <Image aria-hidden source={ImageAssets.clan_treasury} style={styles.treasury} />
            <View style={styles.texts}>
              <Text style={textStyles.small}>{Strings.clanTreasury}</Text>
              <Text style={textStyles.large}>{figureText(coin)}</Text>
            </View>
            <ClanDonateButton navigator={navigator} tell={tell} />
          </Card>
          <ClanDescription text={clan.description} />
        </>
      )}
    </LoadedClan>
  );
}

const { space } = getTheme();
/**
 * The colour layer fills its card and is the card's first child, so the picture and texts are
 * painted over it. `overflow: 'hidden'` on the row cuts it off at the card's edge. The opacity of
 * 0.24 sits on that layer alone; on the row it would fade the texts too.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m, overflow: 'hidden' },
  colour: { ...StyleSheet.absoluteFill, opacity: 0.24 },
  texts: { flex: 1, alignItems: 'flex-start' },
  // The badge wraps below a long name.
  name: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    rowGap: space.xs,
    columnGap: space.s,
    paddingBottom: space.xs,
  },
  words: { flexShrink: 1 },
  treasury: { width: 56, height: 56 },
});
