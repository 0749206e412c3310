/*
 * Shows the host's sticker to arriving members on low screens, where the stage itself leaves it
 * out. The host's words are the key of Greeting, so new words mount a new one with its own timer.
 */
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { getTheme } from '@/core/Theme';
import { useRoom } from '../room/useRoom';
import { isLow } from '../state/lowScreen';
import { SLIDE_MS, SlideIn } from './components/SlideIn';
import { StickerPicture } from './components/StickerPicture';
import { useLingering } from './state/useLingering';

const GREETING_MS = 10_000;

/** On low screens the stage has no room for the host's sticker: it shows once, at the member's arrival. */
export default function StickerGreeting() {
  const { isHost, look } = useRoom();
  const words = look.usePart((room) => room.sticker?.hostText);
  return isLow && !isHost && words && <Greeting key={words} />;
}

function Greeting() {
  const [isOver, setOver] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setOver(true), GREETING_MS);
    // A member may leave before the time is up; the timer then must not set state any more.
    return () => clearTimeout(timer);
  }, []);
  // Lingers for the length of the slide, so that the sticker can leave in view.
  const isThere = useLingering(isOver ? undefined : true, SLIDE_MS);
  return (
    isThere && (
      <SlideIn isLeaving={isOver} style={styles.place}>
        <StickerPicture />
      </SlideIn>
    )
  );
}

const styles = StyleSheet.create({ place: { marginStart: getTheme().space.m } });
