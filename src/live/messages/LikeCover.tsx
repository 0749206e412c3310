import { StyleSheet } from 'react-native';
import { Pressable } from '@/platform/pressable';
import { useRoom } from '../room/useRoom';

/** The space beside the conversation, where one tap sends a like message. */
export default function LikeCover() {
  const { likeCover } = useRoom();
  return (
    likeCover.use() && (
      <Pressable aria-hidden tabIndex={-1} onPress={likeCover.like} style={styles.place} />
    )
  );
}

const styles = StyleSheet.create({ place: { width: 56, flexGrow: 1 } });
