import { StyleSheet, View } from 'react-native';
import { lit } from '@/ui/lit';
import { SceneContainer } from '@/ui/SceneContainer';

/** The screen takes its light from the one it is about. */
export const Ground = ({ colour }: { colour: string }) => (
  <View aria-hidden style={StyleSheet.absoluteFill}>
    <SceneContainer>
      <View
        style={[
          StyleSheet.absoluteFill,
          lit(
            `radial-gradient(circle at 50% 34%, ${colour}66, ${colour}33 32%, ${colour}0D 62%, ${colour}00 82%)`,
          ),
        ]}
      />
    </SceneContainer>
  </View>
);
