/*
 * Chooses what the monster looks like at this moment. The state selects an animation from the
 * monster's record and a drawing from the app, and the room's bombs can cover both for a while. A
 * member's own shot adds a bullet on top.
 */
import { Image, StyleSheet, View } from 'react-native';
import { Loop } from '@/platform/loop';
import { VectorAnimation } from '@/platform/vector';
import { ImageAssets, type PictureName } from '@/ui/images';
import { useVector } from '../../files/vectorFile';
import { useRoom } from '../../room/useRoom';
import { RadioMonsterState } from '../state/life';
import type { RadioMonster } from '../state/RadioMonster';

const { Waiting, FullHealth, Injured, NearingDeath, Dead, TimesUp } = RadioMonsterState;

/**
 * The first part names the app's drawing, the second picks the animation's address out of the
 * record and may find none.
 */
type Look = [drawn: PictureName, animation: (monster: RadioMonster) => string | undefined];
/**
 * The `Record` type demands an entry for each state, so a new state without a look doesn't
 * compile.
 */
const looks: Record<RadioMonsterState, Look> = {
  [Waiting]: ['monster_healthy', () => undefined],
  [FullHealth]: ['monster_healthy', ({ fullHpImage }) => fullHpImage],
  [Injured]: ['monster_hurt', ({ hurtImage }) => hurtImage],
  [NearingDeath]: ['monster_weak', ({ lowHpImage }) => lowHpImage],
  [Dead]: ['monster_fallen', ({ deathImage }) => deathImage],
  [TimesUp]: ['monster_cheeky', ({ timesUpImage }) => timesUpImage],
};

interface MonsterPictureProps {
  monster: RadioMonster;
  state: RadioMonsterState;
}

/** The monster's picture by its health, with the bombs of others. Until its files are loaded, the app's own drawing. */
export function MonsterPicture({ monster, state }: MonsterPictureProps) {
  const { bombs, attack } = useRoom().monster;
  const bomb = bombs.use();
  const isShot = attack.usePart((all) => all.isShot);
  // Taken from the high weapon whatever the member has chosen, because the bombs shown here come
  // from others too.
  const image = attack.usePart(({ highAttack }) => highAttack?.image);
  const [drawn, animation] = looks[state];
  const usual = useVector(animation(monster));
  // Asked for on every render and not only with a bomb, so the file can be there before the first
  // one falls.
  const explosion = useVector(image);
  // The last animations play once and don't loop.
  const isEnd = state === Dead || state === TimesUp;
  // The order matters: a bomb with a loaded explosion comes first, then the state's animation,
  // then the drawing. The bomb's number as key restarts the same explosion for the next bomb. A
  // bomb whose file isn't there leaves the usual picture, but still hides the bullet.
  return (
    <View style={styles.square}>
      {bomb && explosion ? (
        <VectorAnimation key={bomb.number} document={explosion} style={styles.picture} />
      ) : usual ? (
        <VectorAnimation key={state} document={usual} loops={!isEnd} style={styles.picture} />
      ) : (
        <Loop from={{ scaleY: 1 }} to={{ scaleY: 0.95 }} ms={700} swings style={styles.picture}>
          <Image source={ImageAssets[drawn]} style={styles.picture} />
        </Loop>
      )}
      {isShot && !bomb && (
        <Image source={ImageAssets.img_monster_shoot_bullet} style={styles.shot} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  square: { flex: 1 },
  picture: { width: '100%', height: '100%' },
  shot: { ...StyleSheet.absoluteFill, width: '70%', height: '70%', margin: '15%' },
});
