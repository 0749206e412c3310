/*
 * Draws the closing page for the phase `over`: a heading on the evening ground, and one button
 * that closes the screen and then announces on the event bus that the host is done.
 */
import { StyleSheet, Text, View } from 'react-native';
import { EventBus } from '@/core/EventBus';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Button } from '@/ui/Button';
import { textStyles } from '@/ui/textStyles';
import { useRoom } from '../useRoom';
import { RoomGround } from './RoomGround';

/**
 * Merged into the bus's own list of events, so the name is type-checked wherever it is used;
 * `undefined` means that it carries no payload.
 */
declare module '@/core/EventBus' {
  interface Events {
    /** The host has seen how the stream went, and is done with it. */
    DismissStartStreamingSettingView: undefined;
  }
}

/** How the host's stream went. */
export function LiveSummaryView() {
  const { navigator } = useRoom();
  function leave() {
    // Close first: whoever hears the event can count on the screen having been told to go.
    navigator.close();
    EventBus.emit('DismissStartStreamingSettingView');
  }
  return (
    <View style={styles.page}>
      <RoomGround />
      <Text role="heading" style={textStyles.large}>
        {Strings.radioEndDialog_title}
      </Text>
      <Button text={Strings.leave} onPress={leave} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: getTheme().space.xl },
});
