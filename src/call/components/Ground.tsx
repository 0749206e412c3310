import { LinearGradient } from 'expo-linear-gradient';
import { Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { SceneContainer } from '@/ui/SceneContainer';

/** The screen takes its light from the one it is about. */
export const Ground = ({ picture }: { picture?: ImageSourcePropType }) => (
  <View aria-hidden style={StyleSheet.absoluteFill}>
    <SceneContainer>
      {picture && <Image source={picture} blurRadius={36} style={styles.picture} />}
      <LinearGradient
        colors={['rgba(10,10,12,0.55)', 'rgba(10,10,12,0.5)', 'rgba(10,10,12,0.94)']}
        locations={[0, 0.45, 1]}
        style={StyleSheet.absoluteFill}
      />
    </SceneContainer>
  </View>
);

const styles = StyleSheet.create({
  // What lies beyond the edge would come in as a dark rim.
  picture: { position: 'absolute', top: '-12%', start: '-12%', width: '124%', height: '124%' },
});
