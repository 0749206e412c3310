import { Image, StyleSheet } from 'react-native';
import { commafy } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import { readAsOne } from '@/platform/spoken';
import { PlaceCell } from '@/rankings/PlaceCell';
import type { Ranked } from '@/rankings/ranked';
import { ImageAssets } from '@/ui/images';
import { Earned } from './amounts';

interface Look {
  /** The first three have a medal instead of a number. */
  hasMedals?: boolean;
  hidesAmounts?: boolean;
}

const medals = [
  ImageAssets.icon_hourly_rank_top1,
  ImageAssets.icon_hourly_rank_top2,
  ImageAssets.icon_hourly_rank_top3,
];

/** The contents around a host's name in a ranking: the place, the distance to the next one, and the earnings. */
export const besideHosts =
  ({ hasMedals, hidesAmounts }: Look = {}) =>
  ({ entry, place, isFeatured, ahead }: Ranked<User>) => {
    const medal = hasMedals ? medals[place - 1] : undefined;
    const missing = (ahead?.catnip ?? 0) - (entry.catnip ?? 0);
    return {
      lead: (
        <PlaceCell>
          {medal ? (
            <Image {...readAsOne} source={medal} aria-label={String(place)} style={styles.medal} />
          ) : (
            place
          )}
        </PlaceCell>
      ),
      detail:
        isFeatured && ahead
          ? Strings.formatString(Strings.angelRadioView_rankCansDiff, commafy(missing))
          : undefined,
      trailing: hidesAmounts ? undefined : <Earned catnip={entry.catnip} />,
    };
  };

const styles = StyleSheet.create({ medal: { width: 24, height: 24 } });
