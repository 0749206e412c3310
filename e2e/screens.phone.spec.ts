/*
 * Opens one screen after the other by the names the app itself lists, waits until each settles,
 * and checks for faults, a 'Retry' and controls without a name, so a screen added to that list is
 * covered here without a change.
 */
import { expect, SAM, test } from './handset';
import { isControl } from './phone/Reader';

const allowed = [
  'notifications',
  'microphone',
  'camera',
  'library',
  'tracking',
  'location',
] as const;

test('every screen can be drawn, with all that it asks the service for', async ({ handset }) => {
  const phone = await handset({ member: SAM, allowed });
  await phone.finds('Start Chat');
  for (const name of (await phone.inside('screens', 'names')) as string[]) {
    await phone.inside('screens', 'open', name);
    await phone.settles();
    expect(await phone.faults(), name).toEqual([]);
    expect(await phone.words(), name).not.toContain('Retry');
    // Stops that are no controls may go without a name. The nameless controls are collected, not
    // counted, so that a failure shows them.
    const nameless = (await phone.stops()).filter((stop) => isControl(stop) && !stop.name);
    expect(nameless, name).toEqual([]);
  }
});
