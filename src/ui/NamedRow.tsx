import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Row, type RowProps } from './Row';
import { textStyles } from './textStyles';

export interface NamedRowProps extends Pick<RowProps, 'role' | 'onPress' | 'style'> {
  name?: string;
  /** After the name. */
  badges?: ReactNode;
  face: ReactNode;
  /** Precedes the picture, such as a rank. */
  lead?: ReactNode;
  detail?: ReactNode;
  /** Further details below. */
  children?: ReactNode;
  /** At the end, such as an amount. */
  trailing?: ReactNode;
}

/** A member or a group in a list, with more than their name. */
export const NamedRow = ({
  name,
  badges,
  face,
  lead,
  detail,
  trailing,
  children,
  ...row
}: NamedRowProps) => (
  <Row {...row}>
    {lead}
    {face}
    <View style={styles.texts}>
      <View style={styles.line}>
        <Text numberOfLines={1} style={[textStyles.strong, styles.name]}>
          {name}
        </Text>
        {badges}
      </View>
      {detail && <Text style={textStyles.small}>{detail}</Text>}
      {children}
    </View>
    {trailing}
  </Row>
);

const styles = StyleSheet.create({
  // At the start of the line in every language.
  texts: { flex: 1, alignItems: 'flex-start' },
  // Badges wrap when there is no room beside the name.
  line: {
    maxWidth: '100%',
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: getTheme().space.xs,
  },
  name: { maxWidth: '100%' },
});
