/*
 * Shows a single row with a switch for video calls and a line of explanation under it. It keeps no
 * state: the switch shows isOn, and a flip goes to onChange, so the caller must store the new
 * value for the switch to move.
 */
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Icon } from '@/ui/Icon';
import { ListRow } from '@/ui/ListRow';
import { SheetRows } from '@/ui/panel/SheetRow';
import { Switch } from '@/ui/Switch';
import { textStyles } from '@/ui/textStyles';

interface VideoChoiceProps {
  isOn: boolean;
  /**
   * Gets the new value, not a request to toggle, so a state setter can be passed as it is.
   */
  onChange: (isOn: boolean) => void;
}

/** Whether a host takes video calls, too. */
export const VideoChoice = ({ isOn, onChange }: VideoChoiceProps) => (
  <>
    <SheetRows>
      <ListRow
        title={Strings.OLStartAngelDialog_enabledVideoCall}
        detail={Strings.OLStartAngelDialog_catnipDesc}
        leading={
          <View style={styles.sign}>
            <Icon name="icon_video" size={24} />
          </View>
        }
        trailing={
          <Switch
            label={Strings.OLStartAngelDialog_enabledVideoCall}
            value={isOn}
            onValueChange={onChange}
          />
        }
      />
    </SheetRows>
    <Text style={textStyles.small}>{Strings.OLStartAngelDialog_videoDesc}</Text>
  </>
);

const { solid, touch, radius } = getTheme();
/**
 * Equal width and height with the round radius make a green disc behind the icon.
 */
const styles = StyleSheet.create({
  sign: {
    width: touch,
    height: touch,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
    backgroundColor: solid.green,
  },
});
