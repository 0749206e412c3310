import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { Icon } from '@/ui/Icon';
import { Switch } from '@/ui/Switch';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { MatchManager } from '../MatchManager';
import { switchOff, switchOn } from '../state/backgroundWaiting';
import { useMatchSteps } from '../state/matchSteps';

interface BackgroundWaitingRowProps {
  navigator: Navigator;
  /** There is no place in the line yet. */
  isOff: boolean;
}

/** Whether the place in the line is kept while the member uses other apps. */
export function BackgroundWaitingRow({ navigator, isOff }: BackgroundWaitingRowProps) {
  const [isOn, setOn] = useState(MatchManager.shareInstance().isBGWaiting);
  useMatchSteps({ onBGWaitingSuccess: () => setOn(true) });

  function change(wanted: boolean) {
    if (wanted) return void switchOn(navigator);
    setOn(false);
    switchOff(navigator);
  }
  return (
    <View style={styles.row}>
      <Tappable
        onPress={async () => (await catalog()).bgWaitingIntroDialog(navigator)}
        style={styles.name}
      >
        <Text style={textStyles.body}>{Strings.waitingView_backgroundWaiting}</Text>
        <Icon name="icon_faq" size={18} color={getTheme().text.quiet} />
      </Tappable>
      <Switch
        label={Strings.waitingView_backgroundWaiting}
        value={isOn}
        disabled={isOff}
        onValueChange={change}
      />
    </View>
  );
}

const { space, touch } = getTheme();
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: space.l },
  name: { minHeight: touch, flexDirection: 'row', alignItems: 'center', gap: space.xs },
});
