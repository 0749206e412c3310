import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Row, type RowProps } from './Row';
import { textStyles } from './textStyles';

export interface NamedRowProps extends Pick<RowProps, 'role' | 'onPress' | 'style'> {
  name?: string;
  /** They stand after the name. */
  badges?: ReactNode;
  face: ReactNode;
  /** Stands before the face: a place in a ranking. */
  lead?: ReactNode;
  detail?: ReactNode;
  /** More of them, below that. */
  children?: ReactNode;
  /** Stands at the end: an amount. */
  trailing?: ReactNode;
}

/** Somebody, or a group of people, in a list that says more of them than their name. */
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
  // Beside the edge where reading begins, whatever language it is in.
  texts: { flex: 1, alignItems: 'flex-start' },
  // The name comes first: badges that find no room beside it go below.
  line: {
    maxWidth: '100%',
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: getTheme().space.xs,
  },
  name: { maxWidth: '100%' },
});
