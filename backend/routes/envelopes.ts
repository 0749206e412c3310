import type { ApiRequest } from '../http/ApiRequest';
import { givenEnvelope } from '../records/gift';
import { drawFrom, giveEnvelope } from '../world/envelopes';
import { LEAST_ENVELOPE } from '../world/prices';
import { Refusal } from '../world/Refusal';
import { isKnownIn } from '../world/Streams';
import { roomOnAir } from './roomOnAir';

export const sendRedEnvelope = (request: ApiRequest) => {
  const { world, me, number } = request;
  const cans = number('coin');
  if (cans < LEAST_ENVELOPE) throw new Refusal(`At least ${LEAST_ENVELOPE} cans, please.`);
  const stream = roomOnAir(request);
  const coin = giveEnvelope(world, stream, me, cans);
  const content = givenEnvelope(world, stream, cans);
  const payment = world.streams.recordPayment(stream, { by: me, type: 'gift', content });
  return { success: true, coin, payment, g_level: me.g_level };
};

export const grabRedEnvelope = (request: ApiRequest) => {
  const { world, me, text } = request;
  const stream = world.streams.withId(text('room_history_id'));
  const envelope = stream.envelopes.find(({ name }) => name === text('envelope_name'));
  // The ids of envelopes in other rooms are easy to guess.
  if (!envelope || !isKnownIn(stream, me)) throw new Refusal('This envelope does not exist.');
  const { giver, cans } = envelope;
  return {
    success: true,
    get_reward: drawFrom(envelope, me, world.clock.now()),
    giver: { id: giver.id, name: giver.name, gender: giver.gender, avatar: giver.picture?.url },
    total_rewards: cans,
  };
};
