import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { SlideUpSheet } from '@/ui/panel/SlideUpSheet';
import { textStyles } from '@/ui/textStyles';

interface PanelSheetProps {
  title: string;
  description?: ReactNode;
  /** A button at the start of the head, opposite the close button. */
  start?: ReactNode;
  /** Below the scrolling content. */
  foot?: ReactNode;
  /** Without it the room above the sheet stays bright. */
  mask?: boolean;
  close: () => void;
  children: ReactNode;
}

/** A sheet over the room, with its title. */
export const PanelSheet = ({
  title,
  description,
  start,
  foot,
  mask,
  close,
  children,
}: PanelSheetProps) => (
  <SlideUpSheet
    close={close}
    foot={foot}
    mask={mask}
    start={start}
    titleComponent={
      <View style={styles.head}>
        <Text role="heading" numberOfLines={2} style={[textStyles.title, styles.text]}>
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
  head: { alignSelf: 'stretch', alignItems: 'center' },
  text: { textAlign: 'center' },
});
