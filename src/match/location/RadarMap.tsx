import { useEffect, useState } from 'react';
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { getTheme } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { Entering } from '@/ui/dialogs/Entrance';
import { lit } from '@/ui/lit';
import { mapPicture } from './state/mapPicture';

const coming = { animate: { opacity: 0 }, duration: 1_200 };

/** The streets around which a partner is sought, in the dark. Until they are there, and without them, it stays night. */
export function RadarMap({ style }: { style: StyleProp<ViewStyle> }) {
  const { matchLocation, matchRadarConfig } = useUser() ?? {};
  const { lat, lon } = (matchRadarConfig?.display_map && matchLocation) || {};
  const [uri, setUri] = useState<string>();
  useEffect(() => {
    if (!lat || !lon) return;
    let isLate = false;
    mapPicture({ lat, lon }).then(
      (found) => isLate || setUri(found),
      () => {},
    );
    return () => {
      isLate = true;
    };
  }, [lat, lon]);

  if (!lat || !lon || !uri) return null;
  return (
    <Entering entrance={coming} settles style={[style, styles.disc]}>
      <Image source={{ uri }} style={styles.picture} />
      <View style={styles.night} />
    </Entering>
  );
}

const { ground } = getTheme().surface;
const styles = StyleSheet.create({
  disc: { overflow: 'hidden', borderRadius: 999 },
  picture: { width: '100%', height: '100%', opacity: 0.5 },
  // The streets lose themselves before the edge.
  night: {
    ...StyleSheet.absoluteFill,
    ...lit(`radial-gradient(circle, transparent 20%, ${ground} 70%)`),
  },
});
