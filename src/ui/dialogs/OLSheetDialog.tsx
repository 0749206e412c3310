import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Icon } from '../Icon';
import { Switch } from '../Switch';
import { textStyles } from '../textStyles';
import { Entering, growing } from './Entrance';
import type { SheetDialogSettings } from './SheetDialogBuilder';
import { useAnswer } from './useAnswer';

interface SheetDialogProps extends SheetDialogSettings {
  dismiss: () => void;
}

/** The one thing a sheet has a switch for. */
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
  const [isOn, setOn] = useState(false);
  const answer = useAnswer(dismiss);
  const press = (index: number) =>
    answer(() => {
      actions?.[`action${index}`]?.(index);
      action?.(index);
    });

  return (
    <Entering entrance={growing} settles style={styles.card}>
      <View style={[styles.header, { backgroundColor: headerColor }]}>
        <Text role="heading" style={[textStyles.title, styles.centred]}>
          {header}
        </Text>
        {headerDesc && <Text style={[textStyles.small, styles.description]}>{headerDesc}</Text>}
      </View>
      {items.map((item, index) =>
        typeof item === 'string' ? (
          <Pressable
            // biome-ignore lint/suspicious/noArrayIndexKey: rows may say the same and keep their places
            key={index}
            role="button"
            onPress={() => press(index)}
            style={({ pressed }) => [styles.row, pressed && styles.pressed]}
          >
            {itemIcon && <Icon name={itemIcon} size={16} color={text.quiet} />}
            <Text style={[textStyles.body, styles.text]}>{item}</Text>
          </Pressable>
        ) : (
          // biome-ignore lint/suspicious/noArrayIndexKey: as above
          <View key={index} style={styles.row}>
            <Text style={[textStyles.body, styles.text]}>{COUPON_SWITCH}</Text>
            <Switch
              label={COUPON_SWITCH}
              value={isOn}
              onValueChange={(value) => {
                item.onPress(value);
                setOn(value);
              }}
            />
          </View>
        ),
      )}
    </Entering>
  );
}

const { solid, surface, radius, space, text } = getTheme();
const styles = StyleSheet.create({
  card: {
    width: 320,
    overflow: 'hidden',
    borderRadius: radius.xl,
    backgroundColor: surface.high,
  },
  header: { paddingVertical: space.l, paddingHorizontal: space.xl, gap: space.xs },
  centred: { textAlign: 'center' },
  description: { textAlign: 'center', color: 'white' },
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingHorizontal: space.xl,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: surface.line,
  },
  pressed: { backgroundColor: surface.fill },
  text: { flex: 1 },
});
