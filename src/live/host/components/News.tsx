import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Icon } from '@/ui/Icon';
import { textStyles } from '@/ui/textStyles';
import { useRoom } from '../../room/useRoom';
import { MarqueeLane } from '../../shows/MarqueeLane';
import { QuietRow } from './QuietRow';

/** One line in the head: that the room is out of reach, else what runs through all rooms, else what there is to know. */
export function News() {
  const { connection, marquees } = useRoom();
  const { isLost } = connection.use();
  const news = marquees.use();
  if (isLost) return <Lost />;
  return news ? <MarqueeLane key={news.number} message={news.entry} /> : <QuietRow />;
}

const Lost = () => (
  <View role="status" style={styles.lost}>
    <Icon name="icon_report" size={16} color={text.danger} />
    <Text style={[textStyles.caption, styles.words]}>{Strings.notStable}</Text>
  </View>
);

const { space, text, touch } = getTheme();
const styles = StyleSheet.create({
  lost: {
    flex: 1,
    height: touch,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingStart: space.m,
  },
  words: { flexShrink: 1, color: text.strong, fontWeight: '600' },
});
