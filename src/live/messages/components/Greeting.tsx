/*
 * Shows a welcome with the host's name once the room's clock has reached three seconds. Whether
 * the conversation is empty isn't tested here, so the parent decides when to mount it.
 */
import { StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { shortName } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import { useRoom } from '../../room/useRoom';
import { NAME } from '../state/nameMark';
import { Bubble } from './Bubble';
import { LineText } from './LineText';
import { Naming } from './NameInLine';

/** By then the service's own greeting has come, if any. */
const QUIET_SECONDS = 3;

/** Welcomes the member to an empty conversation. */
export function Greeting() {
  const { clock, host } = useRoom();
  // Selects a yes or no instead of the seconds: 2 gives false, 3 and above give true.
  const isQuiet = clock.usePart(({ seconds }) => seconds >= QUIET_SECONDS);
  const name = shortName(host.name);
  return (
    isQuiet &&
    name && (
      <View style={styles.place}>
        <Bubble>
          <LineText>
            <Naming text={Strings.formatString(Strings.liveComment_welcome, NAME)} name={name} />
          </LineText>
        </Bubble>
      </View>
    )
  );
}

const { space } = getTheme();
/**
 * Placed absolutely, so the greeting takes no space from the lines around it.
 */
const styles = StyleSheet.create({
  place: { position: 'absolute', bottom: space.s, start: space.m },
});
