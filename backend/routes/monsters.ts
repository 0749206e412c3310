/*
 * Handles attacks on monsters in live rooms, the chest that pays out pearls, and the monsters'
 * animation files. The state of a fight lies in `world.monsters`, and the handlers here only look
 * up the monster, pass on the action and shape the answer. An attack is also recorded as a payment
 * in the room.
 */
import type { contests as family } from '@/api/routes/contests';
import type { Handler, HandlersFor } from '../http/ApiRequest';
import { drawing } from '../http/drawing';
import { type Attack, attackSigns } from '../world/Monsters';
import { notThere } from '../world/refusals';
import { say, wordsFor } from '../world/words';
import { roomOnAir } from './roomOnAir';

const found = (pearls: number) => say(`${pearls} pearls`, `${pearls} 顆珍珠`, `진주 ${pearls}개`);

export const monsters: Pick<
  HandlersFor<typeof family>,
  'radioMonsterAttack' | 'radioMonsterChestDraw'
> = {
  radioMonsterAttack: (request) => {
    const { world, me, text } = request;
    const room = roomOnAir(request, text('room_id'));
    const monster = world.monsters.withId(text('monster_name_id'));
    const attack = text('type') as Attack;
    // The attack comes before the payment is recorded, so one that throws leaves no payment in the
    // room.
    const amount = world.monsters.attack(monster, { by: me, room, attack });
    const content = { icon: world.files.address(`/pictures/emoji/${attackSigns[attack]}.webp`) };
    const payment = world.streams.recordPayment(room, { by: me, type: 'monster', content });
    return { success: true, amount, payment };
  },
  radioMonsterChestDraw: ({ world, me, text }) => {
    const pearls = world.monsters.open(world.monsters.withId(text('monster_name_id')), me);
    // Without pearls the answer is a plain failure and names no reward.
    if (!pearls) return { success: false };
    const sample_url = world.files.address('/pictures/emoji/gem-stone.webp');
    return { success: true, reward_info: { reward_name: wordsFor(me, found(pearls)), sample_url } };
  },
};

export const monsterFiles: Record<string, Handler> = {
  'GET /monster/{name}.json': async ({ id }) => {
    const { monsterAnimations } = await import('../../assets/animations/monster');
    // `Object.hasOwn` leaves out inherited names such as `toString`, which `in` would accept.
    if (!Object.hasOwn(monsterAnimations, id)) throw notThere();
    return drawing(monsterAnimations[id as keyof typeof monsterAnimations]);
  },
};
