import { Image, StyleSheet, Text, View } from 'react-native';
import { EventBus } from '@/core/EventBus';
import { Strings } from '@/i18n/Strings';
import { FaceCard } from '@/ui/FaceCard';
import { ImageAssets } from '@/ui/images';
import { textStyles } from '@/ui/textStyles';

declare module '@/core/EventBus' {
  interface Events {
    /** The member wants to play, perhaps what somebody else is playing. */
    OpenGamePanel: { game?: Record<string, unknown> };
  }
}

/** Leads from the live rooms to the games. */
export const GameCard = ({ game }: { game?: Record<string, unknown> }) => (
  <FaceCard
    label={Strings.likeTabs_game ?? ''}
    source={ImageAssets.discover_gameLobby_background}
    frame={
      <View style={styles.sign}>
        <Image source={ImageAssets.discover_gameLobby_icon} />
      </View>
    }
    onPress={() => EventBus.emit('OpenGamePanel', { game })}
  >
    <Text style={textStyles.strong}>{Strings.likeTabs_game}</Text>
  </FaceCard>
);

const styles = StyleSheet.create({
  sign: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
