/*
 * Draws lines that carry a ready text, on bubbles that differ by kind. Apart from MonsterRow,
 * which names the member who hit, they have no sender, so LineText shows the words alone.
 */
import { Image, StyleSheet } from 'react-native';
import { decorationPicture } from '@/ui/images';
import type { LineProps } from '../ChatLine';
import { Bubble } from './Bubble';
import { LineText } from './LineText';

/** A message of the app or the service. */
export const Notice = ({ line: { text } }: LineProps) => (
  <Bubble>
    <LineText>{text}</LineText>
  </Bubble>
);

export const MonsterNotice = ({ line: { text } }: LineProps) => (
  <Bubble style={styles.monsterNotice}>
    <LineText ink="white">{text}</LineText>
  </Bubble>
);

/**
 * The colour in the line serves as a switch: any value that is set gives the fixed background from
 * the styles, not that colour itself.
 */
export const GameNotice = ({ line: { text, background_color } }: LineProps) => (
  <Bubble style={Boolean(background_color) && styles.game}>
    <LineText ink="white">{text}</LineText>
  </Bubble>
);

/** Announces a hit on the monster. */
export function MonsterRow({ line: { user, text = '', icon = '' } }: LineProps) {
  // The leading space keeps the words off the icon, since JSX drops the line break between them.
  const words = ` ${text}`;
  return (
    <Bubble style={styles.monster}>
      <LineText sender={user} ink="white">
        <Image aria-hidden source={decorationPicture(String(icon))} style={styles.icon} />
        {words}
      </LineText>
    </Bubble>
  );
}

const styles = StyleSheet.create({
  monsterNotice: { backgroundColor: 'rgb(216,19,206)' },
  game: { backgroundColor: 'rgba(156,91,232,0.8)' },
  monster: { backgroundColor: 'rgba(255,100,167,0.6)' },
  icon: { width: 20, height: 20 },
});
