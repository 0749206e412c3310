import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Sheet } from './Sheet';
import { SheetRow, SheetRows } from './SheetRow';

interface BottomSheetProps {
  title: string;
  /** Read once, when the sheet comes. */
  options: readonly string[];
  /** Receives the option's place, from 0 on. */
  selected: (index: number) => void;
  close: () => void;
}

/** A few things to choose from; a press outside closes it. Stands in a transparent modal of its caller. */
export function BottomSheet({ title, options, selected, close }: BottomSheetProps) {
  const [rows] = useState(options);
  return (
    <View style={styles.layer}>
      <Pressable aria-hidden tabIndex={-1} onPress={close} style={StyleSheet.absoluteFill} />
      <Sheet title={title} close={close}>
        <SheetRows>
          {rows.map((row, index) => (
            <SheetRow key={row} text={row} onPress={() => selected(index)} />
          ))}
        </SheetRows>
      </Sheet>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { flex: 1, backgroundColor: getTheme().surface.veil },
});
