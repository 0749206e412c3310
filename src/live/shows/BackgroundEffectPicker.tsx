/*
 * Shows the event pictures in a grid of four columns and saves the chosen one when the sheet
 * closes. A press changes only local state, so the host can try several pictures before one is
 * written. The room's own value comes from the look store and serves both as the first choice and
 * as the comparison on leaving.
 */
import { useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { FirebaseManager } from '@/realtime/FirebaseManager';
import { Button } from '@/ui/Button';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import type { PanelProps } from '../panels/createPanels';
import { PanelSheet } from '../panels/PanelSheet';
import { useRoom } from '../room/useRoom';

declare module '../panels/createPanels' {
  interface RoomPanels {
    /** The host chooses an event's picture as the background. */
    backgroundEffect: object;
  }
}

export default function BackgroundEffectPicker({ close }: PanelProps) {
  const { eventEffects, look } = useRoom();
  const { backgroundSelect } = eventEffects.use();
  const shown = look.usePart((room) => room.hostSelectBackground);
  // The room's value is only the starting point: a later change of it doesn't move the choice.
  const [chosen, choose] = useState(shown);

  // The sheet's own close and the button both end here, so there is no way to leave that discards
  // a new choice.
  function leave() {
    // With A shown, pressing B and then A again writes nothing, and neither does leaving without
    // any choice.
    if (chosen && chosen !== shown)
      FirebaseManager.sharedInstance().setHostSelectBackground(chosen);
    close();
  }
  return (
    <PanelSheet title={Strings.backgroundEffect} close={leave}>
      <View style={styles.grid}>
        {backgroundSelect.map(({ url, background_url, name }) => (
          <Tappable
            key={background_url}
            aria-pressed={background_url === chosen}
            onPress={() => choose(background_url)}
            style={styles.cell}
          >
            <Image
              source={{ uri: url }}
              style={[styles.picture, background_url === chosen && styles.chosen]}
            />
            <Text numberOfLines={1} style={textStyles.caption}>
              {name}
            </Text>
          </Tappable>
        ))}
      </View>
      <Button text={Strings.likeTabs_close} onPress={leave} />
    </PanelSheet>
  );
}

const { olBlue, radius, space } = getTheme();
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: space.m },
  cell: { width: '25%', alignItems: 'center', gap: space.xs, paddingHorizontal: space.xs },
  picture: { width: '100%', aspectRatio: 1, borderRadius: radius.m },
  chosen: { borderWidth: 3, borderColor: olBlue },
});
