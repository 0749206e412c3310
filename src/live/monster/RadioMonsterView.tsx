/*
 * Draws the fight with the current monster: its picture as the target, a short note after a hit,
 * the health bar and the choice of weapons. The outer component follows the monster's life and
 * clears the place while the keyboard is shown. The inner one reads the weapons from the room's
 * attack part and sends a press back there with the monster it shows. The life decides both
 * whether a press counts and whether the weapons are offered.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { serviceNow } from '@/core/time/serviceClock';
import { useOneAtATime } from '@/core/useOneAtATime';
import { Strings } from '@/i18n/Strings';
import { useKeyboardShown } from '@/platform/keyboard';
import { StatusText } from '@/platform/spoken';
import { Entering, type Entrance } from '@/ui/dialogs/Entrance';
import { Tappable } from '@/ui/Tappable';
import { textStyles } from '@/ui/textStyles';
import { useRoom } from '../room/useRoom';
import { isLow } from '../state/lowScreen';
import { HealthBar } from './components/HealthBar';
import { MonsterAttackModeBar } from './components/MonsterAttackModeBar';
import { MonsterPicture } from './components/MonsterPicture';
import { isAlive, type Life } from './state/life';
import type { RadioMonster } from './state/RadioMonster';

/** The monster between conversation and controls. */
export default function RadioMonsterView() {
  const life = useRoom().monster.life.use();
  const isTyping = useKeyboardShown();
  const { monster } = life;
  // The start of the life is the key, so a following monster gets a fresh component and its own
  // choice of entrance. Closing the keyboard mounts the component anew as well.
  return monster && !isTyping && <Fight key={life.since} life={life} monster={monster} />;
}

/**
 * A low screen gets the smaller monster, and further down also loses the caption above the
 * weapons.
 */
const SIZE = isLow ? 88 : 104;

/** A new monster leaps over the stage to its place. */
const leaping: Entrance = {
  animate: { translateX: 90, translateY: -320, scale: 2.2, opacity: 0 },
  duration: 900,
};
/**
 * Nothing to animate from: the monster simply stands at its place.
 */
const here: Entrance = { animate: {}, duration: 1 };
const NEW_MS = 2_000;

function Fight({ life, monster }: { life: Life; monster: RadioMonster }) {
  const { attack } = useRoom().monster;
  const { lowAttack, highAttack, isHit } = attack.use();
  const { once } = useOneAtATime();
  // The initializer runs only on mounting, so later renders can't switch the entrance halfway. A
  // life that began 1,200 ms ago leaps in. One that began 30 s ago, seen by a member who has just
  // entered, stands there at once, and so does one of exactly 2,000 ms.
  const [entrance] = useState(() => (serviceNow() - life.since < NEW_MS ? leaping : here));
  const chosen = attack.chosen();
  // Low comes before high, and a weapon that isn't on sale leaves no gap in the bar.
  const modes = [lowAttack, highAttack].filter((mode) => mode !== undefined);
  // Both are needed: a dying or leaving monster can't be hit, and without a weapon there is
  // nothing to strike with. The picture and the health bar stay in either case, only the press and
  // the weapons go.
  const mayAttack = isAlive(life) && chosen !== undefined;
  return (
    <View style={styles.row}>
      <Entering entrance={entrance} settles style={styles.monster}>
        <Tappable
          aria-label={Strings.attackMonster}
          disabled={!mayAttack}
          onPress={() => once(() => attack.strike(monster))}
          style={styles.target}
        >
          <MonsterPicture monster={monster} state={life.state} />
        </Tappable>
        {isHit && (
          <View style={styles.hit}>
            <StatusText style={[textStyles.caption, styles.words]}>
              {Strings.monster_hint_already_attacked}
            </StatusText>
          </View>
        )}
      </Entering>
      <View style={styles.fight}>
        <HealthBar monster={monster} hp={life.hp} isOver={!isAlive(life)} />
        {mayAttack && (
          <>
            {!isLow && (
              <Text numberOfLines={1} style={textStyles.caption}>
                {Strings.attackMonster}
              </Text>
            )}
            <MonsterAttackModeBar modes={modes} selected={chosen} onSelect={attack.select} />
          </>
        )}
      </View>
    </View>
  );
}

const { space, radius } = getTheme();
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m, paddingHorizontal: space.m },
  // The horns reach over the edge.
  monster: { width: SIZE, height: SIZE, marginTop: -space.m },
  target: { flex: 1 },
  hit: {
    position: 'absolute',
    top: space.m,
    alignSelf: 'center',
    paddingHorizontal: space.s,
    paddingVertical: 2,
    borderRadius: radius.s,
    backgroundColor: 'rgba(0,0,0,0.75)',
    // On Android texts block touches meant for the monster.
    pointerEvents: 'none',
  },
  words: { fontWeight: '600', color: 'white' },
  fight: { flex: 1, gap: space.xs },
});
