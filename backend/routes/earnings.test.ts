/** @jest-environment node */
import { ApiRequest } from '../http/ApiRequest';
import { World } from '../world/World';
import { earnings } from './earnings';

// In Taipei, eight hours ahead of UTC, 15:59Z is still the 10th, so the 15th applies; that is a
// Saturday, hence Monday the 17th. One minute later it is the 11th, and the 25th applies.
it.each([
  ['before midnight', '2090-04-10T15:59Z', '2090-04-10 23:59', '2090-04-17'],
  ['after it', '2090-04-10T16:00Z', '2090-04-11 00:00', '2090-04-25'],
  ['at the end of a year', '2090-12-24T12:00Z', '2090-12-24 20:00', '2091-01-05'],
])('pays a host in Taipei on a working day: asked %s', (_, at, created_at, pay_date) => {
  const world = new World('http://localhost');
  const member = world.members.add({ country: 'TW', is_angel: true });
  // The entry goes straight into the list so that its time can be chosen.
  world.payouts.all.push({ member, as: 'cash', amount: 1000, at: Date.parse(at) });
  const request = new ApiRequest(world, [], { token: member.token, fields: {} });
  const { histories } = Object(earnings.fetchReportWithdrawSummary(request));
  expect(histories).toEqual([{ created_at, pay_date, cash_count: 1000 }]);
  world.clock.stop();
});
