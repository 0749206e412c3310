/*
 * Lets a member put cans into an envelope in a live room, and lets members known in that room draw
 * from it. Sending refuses small sums first, then gives the envelope and records it as a gift
 * payment of the stream; grabbing finds the envelope again by room and name.
 */
import type { ApiRequest } from '../http/ApiRequest';
import { givenEnvelope } from '../records/gift';
import { drawFrom, giveEnvelope } from '../world/envelopes';
import { maySee } from '../world/meeting';
import { LEAST_ENVELOPE } from '../world/prices';
import { Refusal } from '../world/Refusal';
import { notThere } from '../world/refusals';
import { isKnownIn } from '../world/Streams';
import { roomOnAir } from './roomOnAir';

export const sendRedEnvelope = (request: ApiRequest) => {
  const { world, me, number } = request;
  const cans = number('coin');
  // Checked before anything is given, so a refused sum leaves the room and the balance as they
  // were.
  if (cans < LEAST_ENVELOPE)
    throw new Refusal({
      en: `At least ${LEAST_ENVELOPE} cans, please.`,
      zh: `至少要放 ${LEAST_ENVELOPE} 個罐頭。`,
      ko: `최소 ${LEAST_ENVELOPE}캔부터 넣을 수 있어요.`,
    });
  const stream = roomOnAir(request);
  const coin = giveEnvelope(world, stream, me, cans);
  const content = givenEnvelope(world, stream, cans);
  const payment = world.streams.recordPayment(stream, { by: me, type: 'gift', content });
  return { success: true, coin, payment, g_level: me.g_level };
};

export const grabRedEnvelope = (request: ApiRequest) => {
  const { world, me, text } = request;
  const stream = world.streams.withId(text('room_history_id'));
  // An unknown name and a room in which the member is not known end in the same refusal, before
  // anything is drawn.
  const envelope = stream.envelopes.find(({ name }) => name === text('envelope_name'));
  // The ids of envelopes in other rooms are easy to guess.
  if (!envelope || !isKnownIn(stream, me)) throw notThere();
  const { giver, cans } = envelope;
  return {
    success: true,
    get_reward: drawFrom(envelope, me, world.clock.now()),
    giver: maySee(world, me, giver)
      ? { id: giver.id, name: giver.name, gender: giver.gender, avatar: giver.picture?.url }
      : {},
    total_rewards: cans,
  };
};
