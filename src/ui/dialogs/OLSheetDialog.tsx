/*
 * Draws a sheet with a coloured header and one row per item. A string item becomes a pressable
 * row, and its press hands the callbacks for that index to `useAnswer`, which holds `dismiss`. Any
 * other item becomes a switch that reports its value directly and leaves the sheet open. The
 * settings come as props from SheetDialogBuilder, which adds `dismiss`.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { underWhite } from '@/core/contrast';
import { getTheme } from '@/core/Theme';
import { Icon } from '../Icon';
import { Sheet } from '../panel/Sheet';
import { SheetRow, SheetRows } from '../panel/SheetRow';
import { Switch } from '../Switch';
import type { SheetDialogSettings } from './SheetDialogBuilder';
import { useAnswer } from './useAnswer';

interface SheetDialogProps extends SheetDialogSettings {
  dismiss: () => void;
}

/** The only switch that sheets have. */
const COUPON_SWITCH = '開放使用體驗券';

export default function OLSheetDialog({
  header,
  headerDesc,
  headerColor = solid.blue,
  items = [],
  itemIcon,
  actions,
  action,
  dismiss,
}: SheetDialogProps) {
  // Lives only as long as the sheet is mounted, so the switch is off at each opening, whatever was
  // chosen before.
  const [isOn, setOn] = useState(false);
  const answer = useAnswer(dismiss);
  // The index counts all items, switches included. With items 'A', a switch and 'B', pressing 'B'
  // runs `action2(2)` if there is one, then `action(2)`.
  const press = (index: number) =>
    answer(() => {
      actions?.[`action${index}`]?.(index);
      action?.(index);
    });

  return (
    <Sheet
      title={header}
      description={headerDesc}
      headStyle={[styles.head, { backgroundColor: underWhite(headerColor) }]}
      descriptionStyle={styles.description}
      close={() => answer()}
    >
      <SheetRows>
        {items.map((item, index) =>
          typeof item === 'string' ? (
            <SheetRow
              // biome-ignore lint/suspicious/noArrayIndexKey: rows may say the same and keep their places
              key={index}
              text={item}
              leading={itemIcon && <Icon name={itemIcon} size={20} color={text.quiet} />}
              onPress={() => press(index)}
            />
          ) : (
            <SheetRow
              // biome-ignore lint/suspicious/noArrayIndexKey: as above
              key={index}
              text={COUPON_SWITCH}
              textStyle={styles.text}
              trailing={
                <Switch
                  label={COUPON_SWITCH}
                  value={isOn}
                  onValueChange={(value) => {
                    item.onPress(value);
                    setOn(value);
                  }}
                />
              }
            />
          ),
        )}
      </SheetRows>
    </Sheet>
  );
}

/**
 * May stand below the component, because the default `solid.blue` is read at render, after the
 * module has loaded.
 */
const { solid, space, text } = getTheme();
const styles = StyleSheet.create({
  head: { paddingBottom: space.l },
  description: { color: 'white' },
  text: { flex: 1 },
});
