/*
 * Lists the feature flags with switches and option sheets, so that an administrator can change
 * them. `useFlags` supplies the values, the schema and the actions, and `itemsOf` turns values and
 * schema into the groups drawn here. Each switch or chosen option goes back through `change`, and
 * the button in the navigation bar calls `reset`. While the flags load a placeholder takes the
 * place of the list; during later work an overlay lies on top of it.
 */
import { useEffect, useEffectEvent } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import type { ScreenProps } from '@/platform/navigator/types';
import { ActionSheetBuilder } from '@/ui/dialogs/ActionSheetBuilder';
import { Group } from '@/ui/Group';
import { LateOverlay } from '@/ui/LateOverlay';
import { ListRow } from '@/ui/ListRow';
import { PendingPart } from '@/ui/PendingPart';
import { SceneContainer } from '@/ui/SceneContainer';
import { Switch } from '@/ui/Switch';
import { textStyles } from '@/ui/textStyles';
import { type FlagItem, itemsOf } from '../state/flags';
import { useFlags } from '../state/useFlags';

/** Lets administrators try features. Their changes apply only to this device. */
export default function AdminAppConfigView({ navigator }: ScreenProps<'views.AdminAppConfigView'>) {
  useScreenTracking('AdminAppConfigView');
  // The empty default gives `itemsOf` and the lookups by name an object to work on while there are
  // no flags.
  const { schema, flags = {}, isLoading, isBusy, reset, change } = useFlags();
  // The navigation bar keeps the handler it was given when the effect ran. The effect event lets
  // that handler reach the `reset` of the latest render without setting the buttons again.
  const pressReset = useEffectEvent(() => void reset());
  useEffect(() => {
    const passProps = { buttonText: 'Reset', onPress: () => pressReset() };
    navigator.setTitle('實驗 Flag 切換');
    navigator.setButtons({
      rightButtons: [{ id: 'reset', component: 'button.GeneralButton', passProps }],
    });
  }, [navigator]);

  // The sheet shows the options as text, but the callback goes by index to store the original
  // value. With options [10, 20], index 1 stores the number 20 and not the text '20'. The sheet's
  // order must therefore stay that of `options`.
  const choose = ({ name, options = [] }: FlagItem) =>
    new ActionSheetBuilder(navigator)
      .setTitle('選取')
      .setCancelable(true)
      .addOptions(options.map((option) => ({ text: String(option) })))
      .setSelectCallback((index) => change(name, options[index]))
      .show();

  // A line gets a switch only if `isOn` is defined; false still counts as a switch that is off.
  // `field` tells `change` which part of a flag is meant and is undefined for a line without one.
  // Such a line gets the empty key, so an item can hold just one of them.
  return (
    <SceneContainer>
      {isLoading ? (
        <PendingPart />
      ) : (
        <ScrollView contentContainerStyle={styles.page}>
          {itemsOf(flags, schema).map((item) => (
            <Group key={item.name}>
              <View style={styles.head}>
                <Text style={textStyles.strong}>{item.title}</Text>
                <Text style={textStyles.small}>{item.name}</Text>
              </View>
              {item.lines.map(({ title, detail, isOn, field }) => (
                <ListRow
                  key={field ?? ''}
                  title={title}
                  detail={detail}
                  trailing={
                    isOn !== undefined && (
                      <Switch
                        label={`${item.name} ${detail}`}
                        value={isOn}
                        onValueChange={(value) => change(item.name, value, field)}
                      />
                    )
                  }
                />
              ))}
              {item.options && (
                <ListRow
                  title="設定參數"
                  value={String(flags[item.name])}
                  onPress={() => choose(item)}
                />
              )}
            </Group>
          ))}
        </ScrollView>
      )}
      {isBusy && <LateOverlay />}
    </SceneContainer>
  );
}

const { space } = getTheme();
const styles = StyleSheet.create({
  page: { gap: space.m, padding: space.l },
  head: { paddingHorizontal: space.l, paddingTop: space.m },
});
