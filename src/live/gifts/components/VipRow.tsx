/*
 * Draws the member's VIP progress as a bar between the badges of the present and the next level. A
 * fetch on mount and the 'VipLevelMoved' events both feed it through `take`, which keeps the
 * furthest progress and raises the level in the session. Only an event can open the dialog for a
 * new level. Until the first answer the row is absent.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { quietly } from '@/core/quietly';
import { updateVLevel } from '@/core/session/member';
import { session } from '@/core/session/state';
import { getTheme } from '@/core/Theme';
import { useEvent } from '@/core/useEvent';
import { commafy } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import { fetchVIPInfoV2, parseVipInfo, type VipInfo } from '@/levels/VipInfoFetcher';
import { ModelMapper } from '@/models/ModelMapper';
import { VIPBadgeInfo } from '@/models/VIPBadgeInfo';
import type { Navigator } from '@/platform/navigator/types';
import { LevelBadgeImage } from '@/ui/badges/LevelBadgeImage';
import { MaxVipLevel, VLevelName } from '@/ui/badges/vipLevels';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { textStyles } from '@/ui/textStyles';
import { GiftProgressBar } from './GiftProgressBar';

/** A late answer must not undo the progress of a later gift. */
const isNewer = (info: VipInfo, known?: VipInfo) =>
  !known ||
  info.vipBadgeLevel > known.vipBadgeLevel ||
  (info.vipBadgeLevel === known.vipBadgeLevel &&
    info.distanceToNextLevel < known.distanceToNextLevel);

/** The progress to the next VIP level. Every gift adds to it, and a new level opens a dialog. */
export function VipRow({ navigator }: { navigator: Navigator }) {
  const [info, setInfo] = useState<VipInfo>();
  // At the same level, 200 left replaces 500 left but not the reverse, and a higher level replaces
  // any lower one. Equal progress keeps the known record.
  const take = (newer: VipInfo) => {
    setInfo((known) => (isNewer(newer, known) ? newer : known));
    // The session is compared on its own, as it can already hold a higher level than this row. It
    // is only ever raised here.
    if (newer.vipBadgeLevel > (session.user?.vipBadgeLevel ?? 0)) updateVLevel(newer.vipBadgeLevel);
  };
  // As an effect event it needn't be a dependency, so the fetch runs once for each mount.
  const load = useEffectEvent(async () => take(await fetchVIPInfoV2()));
  useEffect(() => quietly(load), []);
  useEvent('VipLevelMoved', ({ meta }) => {
    const record = ModelMapper(meta, VIPBadgeInfo);
    if (!record) return;
    const told = parseVipInfo(record);
    // Must be worked out before `take`, which raises the session's level. With 3 in the session
    // and 4 told this is true; afterwards 4 would be compared with 4 and the dialog wouldn't open.
    const hasRisen = told.vipBadgeLevel > (session.user?.vipBadgeLevel ?? 0);
    take(told);
    if (hasRisen)
      quietly(async () => (await catalog()).showVipBadgeLevelUpgradeDialog(navigator, told));
  });
  if (!info) return null;
  const { vipBadgeLevel, levelProgress, distanceToNextLevel } = info;
  // The highest level has no next one, so the bar is full and the second badge is left out.
  const isHighest = vipBadgeLevel >= MaxVipLevel;
  return (
    <View style={styles.row}>
      {vipBadgeLevel > 0 && <LevelBadgeImage vipBadgeLevel={vipBadgeLevel} style={styles.badge} />}
      <View style={styles.progress}>
        <Text numberOfLines={2} style={textStyles.caption}>
          {isHighest
            ? Strings.vipBadgeLevelView_reachHighestLevel
            : Strings.formatString(
                Strings.vipBadgeLevelUpgradeDialogProgressText,
                commafy(distanceToNextLevel),
                VLevelName[vipBadgeLevel] ?? '',
              )}
        </Text>
        <GiftProgressBar
          share={isHighest ? 1 : levelProgress}
          nearAt={0.9}
          colors={[olBlue, '#7B39FB']}
        />
      </View>
      {!isHighest && <LevelBadgeImage vipBadgeLevel={vipBadgeLevel + 1} style={styles.badge} />}
    </View>
  );
}

const { olBlue, space, surface } = getTheme();
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingHorizontal: space.l,
    paddingVertical: space.s,
    borderTopWidth: 1,
    borderTopColor: surface.line,
  },
  badge: { width: 24, height: 24 },
  progress: { flex: 1, gap: space.xs },
});
