import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { SlideUpSheet } from '@/ui/panel/SlideUpSheet';
import { textStyles } from '@/ui/textStyles';

interface PanelSheetProps {
  title: string;
  description?: string;
  close: () => void;
  children: ReactNode;
}

/** A sheet over the room, with its title. */
export const PanelSheet = ({ title, description, close, children }: PanelSheetProps) => (
  <SlideUpSheet
    close={close}
    titleComponent={
      <View style={styles.head}>
        <Text role="heading" numberOfLines={1} style={[textStyles.title, styles.text]}>
          {title}
        </Text>
        {description && (
          <Text numberOfLines={2} style={[textStyles.caption, styles.text]}>
            {description}
          </Text>
        )}
      </View>
    }
  >
    {children}
  </SlideUpSheet>
);

const styles = StyleSheet.create({
  head: { flex: 1, alignItems: 'center' },
  text: { textAlign: 'center' },
});
