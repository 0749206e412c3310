import { StyleSheet } from 'react-native';
import { Pressable } from '@/platform/pressable';
import { useRoom } from '../room/useRoom';

/** The free place beside the conversation: a tap there says once that the member likes the room. */
export default function LikeCover() {
  const { likeCover } = useRoom();
  return (
    likeCover.use() && (
      <Pressable aria-hidden tabIndex={-1} onPress={likeCover.like} style={styles.place} />
    )
  );
}

const styles = StyleSheet.create({ place: { width: 56, flexGrow: 1 } });
