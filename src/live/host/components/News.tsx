/*
 * Picks a single line for the head from the state of the connection, the entry and the marquees.
 * The order of the returns in News is the order of importance. All its hooks run before the first
 * return, because React needs the same hooks at every redraw.
 */
import { StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { StatusText } from '@/platform/spoken';
import { Icon } from '@/ui/Icon';
import type { GlyphName } from '@/ui/IconSelection';
import { textStyles } from '@/ui/textStyles';
import { useRoom } from '../../room/useRoom';
import { MarqueeLane } from '../../shows/MarqueeLane';
import { QuietRow } from './QuietRow';

/** Below this, no notice of connecting appears. */
const USUAL_SECONDS = 2;

/** One line in the head: problems with the connection first, then news from all rooms, then facts about this one. */
export function News() {
  const { about, clock, connection, marquees } = useRoom();
  const isEntering = about.usePart(({ phase }) => phase === 'entering');
  // Only crossing the limit matters, so this selects a boolean: false at 1 second, true from 2 on.
  const isSlow = clock.usePart(({ seconds }) => seconds >= USUAL_SECONDS);
  const { isLost } = connection.use();
  const news = marquees.use();
  if (isLost) return <State icon="icon_report" text={Strings.notStable} />;
  if (isEntering && isSlow) return <State text={Strings.angelRadioView_connecting} />;
  // The number as key mounts a new lane for the next message, so nothing of the previous one's
  // state carries over.
  return news ? <MarqueeLane key={news.number} message={news.entry} /> : <QuietRow />;
}

const State = ({ icon, text }: { icon?: GlyphName; text: string }) => (
  <View style={styles.state}>
    {icon && <Icon name={icon} size={16} color={colours.danger} />}
    <StatusText style={[textStyles.caption, styles.words]}>{text}</StatusText>
  </View>
);

/**
 * Renamed to colours, since State has a prop called text.
 */
const { space, text: colours, touch } = getTheme();
const styles = StyleSheet.create({
  state: {
    flex: 1,
    height: touch,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingStart: space.m,
  },
  words: { flexShrink: 1, color: colours.strong, fontWeight: '600' },
});
