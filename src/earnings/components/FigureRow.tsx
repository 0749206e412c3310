/*
 * Draws a list row with a green figure at its end. The same onPress makes the row tappable and
 * brings the arrow, so a row without a handler shows no sign of leading anywhere.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { commafy } from '@/core/wording';
import { Icon } from '@/ui/Icon';
import { ListRow } from '@/ui/ListRow';
import { textStyles } from '@/ui/textStyles';

interface FigureRowProps {
  title: string;
  /**
   * Left undefined, it is written as 0.
   */
  figure?: number | string;
  onPress?: () => void;
}

/** A stretch of time and what it brought. */
export const FigureRow = ({ title, figure = 0, onPress }: FigureRowProps) => (
  <ListRow
    title={title}
    onPress={onPress}
    trailing={
      <View style={styles.end}>
        <Text style={[textStyles.strong, styles.figure]}>{commafy(figure)}</Text>
        {onPress && <Icon name="icon_next" size={18} color={text.quiet} />}
      </View>
    }
  />
);

const { olGreen, space, text } = getTheme();
const styles = StyleSheet.create({
  end: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  figure: { color: olGreen },
});
