import type { Member } from '../world/Member';
import type { World } from '../world/World';

/** A page of the lists of members holds 50. */
const PAGE = 50;

/** Sage knows everybody: just over a page of members whom he follows, just a page who follow him, and some are barred. */
export function gatherCrowds({ members, relations }: World): void {
  const sage = members.all.find(({ name }) => name === 'Sage');
  if (!sage) return;
  const others = members.all.filter((member) => member !== sage && member.name);
  for (const member of others.slice(0, PAGE + 1)) relations.set('follow', sage, member);
  for (const member of others.slice(1, PAGE + 1)) relations.set('follow', member, sage);
  for (const member of others.slice(-4, -1)) relations.set('block', sage, member);
  for (const member of others.slice(-7, -4)) relations.set('mute', sage, member);
}

/** Whom hosts have barred from commenting, as the database of the live rooms keeps it. */
export const barredByHosts = ({ members, relations }: World) =>
  Object.fromEntries(
    members.all
      .map((host): [number, Member[]] => [host.id, relations.from('mute', host)])
      .filter(([, barred]) => barred.length > 0)
      .map(([id, barred]) => [id, barred.map((member) => member.id)]),
  );
