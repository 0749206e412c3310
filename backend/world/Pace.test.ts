import { Pace } from './Pace';

it('lets members go on whose service has had its clock put back', () => {
  let now = Date.now();
  const pace = new Pace(() => now);
  const member = {};
  pace.keeps(member);
  now -= 3_600_000;
  expect(pace.keeps(member)).toBe(true);
});
