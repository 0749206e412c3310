import type { Member } from '../../world/Member';
import type { World } from '../../world/World';

/** A page of the lists of members holds 50. */
const PAGE = 50;

const BLOCKED = ['Robyn', 'Indra', 'Rowan'];
const BARRED = ['Juno', 'Marlo', 'Sasha'];

/** Sage knows everybody: just over a page of members whom he follows, just a page who follow him, and some are barred. */
export function gatherCrowds({ members, relations }: World): void {
  const called = (name: string) => members.all.filter((member) => member.name === name);
  const [[sage], [newest]] = [called('Sage'), called('Robbie')];
  if (!sage || !newest) return;
  const others = members.all.filter(({ name }) => name && name !== 'Sage' && name !== 'Robbie');
  const followed = [...others.slice(0, PAGE), newest];
  for (const member of followed) relations.set('follow', sage, member);
  for (const member of followed.slice(1)) relations.set('follow', member, sage);
  for (const member of BLOCKED.flatMap(called)) relations.set('block', sage, member);
  for (const member of BARRED.flatMap(called)) relations.set('mute', sage, member);
}

/** Whom hosts have barred from commenting, as the database of the live rooms keeps it. */
export const barredByHosts = ({ members, relations }: World) =>
  Object.fromEntries(
    members.all
      .map((host): [number, Member[]] => [host.id, relations.from('mute', host)])
      .filter(([, barred]) => barred.length > 0)
      .map(([id, barred]) => [id, barred.map((member) => member.id)]),
  );
