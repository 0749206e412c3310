/*
 * Draws an icon and up to two lines of text in a row, or nothing when the text is missing, so
 * callers can pass optional fields without checking them first. The row is given a press handler
 * only if the caller has one.
 */
import { Text } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Icon } from '@/ui/Icon';
import type { GlyphName } from '@/ui/IconSelection';
import { Row } from '@/ui/Row';
import { textStyles } from '@/ui/textStyles';

interface FactProps {
  icon: GlyphName;
  text?: string;
  onPress?: () => void;
}

/** One line about a pharmacy, if there is something to say. */
export const Fact = ({ icon, text, onPress }: FactProps) =>
  text && (
    <Row onPress={onPress}>
      <Icon name={icon} size={20} color={getTheme().text.quiet} />
      <Text numberOfLines={2} style={[textStyles.body, { flex: 1 }]}>
        {text}
      </Text>
    </Row>
  );
