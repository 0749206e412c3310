/*
 * Lets a member attack the monster and shows the result in the room. `strike` takes the chosen
 * mode and passes it to `hit`, which pays through `payOnce` and hands the answer to `land` for the
 * cans, the animation signs and the chat line. The slice holds the modes, the selected one and the
 * two signs. Failures become a hint, except a lack of cans, which opens the purchase dialog.
 */
import { ApiClient } from '@/api/ApiClient';
import type { Shown } from '@/api/replies';
import { setMonsterAttackSelectedMode } from '@/core/config/games';
import { createSlice } from '@/core/createSlice';
import { payOnce, TooFewCans } from '@/core/payOnce';
import { quietly } from '@/core/quietly';
import { reasonOf } from '@/core/reasonOf';
import { session } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import { PurchaseController } from '@/purchase/PurchaseController';
import { FirebaseManager } from '@/realtime/FirebaseManager';
import type { LiveRoom } from '../../room/Room';
import {
  type AttackMode,
  type AttackModes,
  chosenMode,
  MonsterAttackMode,
  modesOf,
} from './attackModes';
import type { RadioMonster } from './RadioMonster';

const HIT_MS = 1_000;
const SHOT_MS = 700;

/** The line in the conversation. */
const wordsFor = ({ type, coin }: AttackMode) =>
  Strings.formatString(
    type === MonsterAttackMode.LowAttack ? Strings.monsterShot : Strings.monsterBombed,
    coin,
  );

interface Attack extends AttackModes {
  selected: string;
  /** The member has just hit the monster. */
  isHit: boolean;
  /** With a bullet, whose animation is short. */
  isShot: boolean;
}

/** The member's attacks on a monster, and their result. */
export function createAttack(room: LiveRoom) {
  const attack = createSlice<Attack>({
    selected: session.monsterAttackSelectedMode || MonsterAttackMode.LowAttack,
    isHit: false,
    isShot: false,
  });

  function flash(sign: 'isHit' | 'isShot', ms: number) {
    // A hit during a running animation doesn't prolong it: with a first hit at 0 ms and a second
    // at 600 ms, `isHit` still goes off at 1,000 ms.
    if (attack.get()[sign]) return;
    attack.change({ [sign]: true });
    room.after(ms, () => attack.change({ [sign]: false }));
  }

  const chosen = () => chosenMode(attack.get(), attack.get().selected);
  const refuse = (text: string) => room.handleShowAppHint({ icon: 'icon_report', text });

  async function hit({ id = '' }: RadioMonster, mode: AttackMode): Promise<void> {
    const { coin, type } = mode;
    const { roomHistoryId = '' } = room.about.get();
    // `payOnce` also gets this function as `arrive`, so it must not count on `hit` still waiting.
    // A reply without an amount counts as the mode's price.
    function land({ amount = coin, payment }: Shown & { amount?: number }) {
      room.spentCredit += amount;
      // The cans are spent even if the member has left by now, so they are added before this
      // check. The signs and the chat line need an open room.
      if (!room.isOpen) return;
      flash('isHit', HIT_MS);
      if (type === MonsterAttackMode.LowAttack) flash('isShot', SHOT_MS);
      room.messages.say({ type: 'monster', text: wordsFor(mode), icon: mode.icon, payment });
    }
    const answer = await payOnce(
      ApiClient.sharedInstance().radioMonsterAttack,
      [{ monster_name_id: id, coin, type, room_id: roomHistoryId }],
      { cans: coin, arrive: land },
    );
    if (answer.success) land(answer);
    else refuse(Strings.somethingWrong);
  }

  return {
    ...attack,
    chosen,

    /** Prices may change with each monster. */
    load: (regionId = 0) =>
      quietly(async () =>
        attack.change(
          modesOf(await FirebaseManager.sharedInstance().getRadioMonsterAttack(regionId)),
        ),
      ),

    select(type: MonsterAttackMode): void {
      setMonsterAttackSelectedMode(type);
      // `chosen` reads the slice, so the setting alone would not change the next attack.
      attack.change({ selected: type });
    },

    /** Costs cans. */
    async strike(monster: RadioMonster): Promise<void> {
      const mode = chosen();
      if (!mode) return;
      try {
        // The `await` keeps a rejection inside this `try`; without it neither the purchase dialog
        // nor the hint would appear.
        await hit(monster, mode);
      } catch (error) {
        if (error instanceof TooFewCans) await new PurchaseController(room.navigator).showCoin();
        else refuse(reasonOf(error));
      }
    },
  };
}
