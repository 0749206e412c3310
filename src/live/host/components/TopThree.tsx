/*
 * Shows three overlapping faces for the room's best donors, and opens the donors' panel on a
 * press, which is reported first. The donors come from the standing slice of the room's host part,
 * which events and reloads keep up to date.
 */
import { StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { OrlemLiveViewBtn } from '@/core/tracking/ButtonNames';
import { Strings } from '@/i18n/Strings';
import { faceOf } from '@/ui/faceOf';
import { Tappable } from '@/ui/Tappable';
import { WinnerFace } from '../../people/WinnerFace';
import { useButtonReport } from '../../room/useButtonReport';
import { useRoom } from '../../room/useRoom';

const PLACES = [1, 2, 3];

/** The host's top three donors. Free places invite. */
export function TopThree() {
  const { hostInfo, panels } = useRoom();
  const report = useButtonReport();
  const topThree = hostInfo.standing.usePart((standing) => standing.topThree);
  function open() {
    report(OrlemLiveViewBtn.ClickLiveDonatorLeaderboard);
    panels.showPanel('knight', {});
  }
  return (
    <Tappable aria-label={Strings.angelRadioView_leaderboard} onPress={open} style={styles.group}>
      {PLACES.map((place) => {
        // Places count from 1 and the list from 0, so place 1 reads index 0. With two donors,
        // place 3 finds undefined and its face gets no source.
        const donor = topThree[place - 1];
        return (
          <View key={place} style={place > 1 && styles.overlapping}>
            <WinnerFace
              place={place}
              source={donor && faceOf({ ...donor, profilePicture: donor.profile_picture })}
              size={28}
            />
          </View>
        );
      })}
    </Tappable>
  );
}

const { touch } = getTheme();
const styles = StyleSheet.create({
  group: { height: touch, flexDirection: 'row', alignItems: 'center', paddingTop: 6 },
  overlapping: { marginStart: -6 },
});
