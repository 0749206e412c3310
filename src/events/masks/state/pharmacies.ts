/*
 * Holds the shared list of pharmacies and the search for members to ask about them. Both begin by
 * fetching the member's location, so a failure there fails the whole request. The list is cleared
 * at logout, so that the next member doesn't see rows fetched for another.
 */
import { ApiClient } from '@/api/ApiClient';
import type { PharmacyFeature } from '@/api/routes/sideServices';
import { createPagedList } from '@/core/createPagedList';
import { fetchLocation } from '@/core/location';
import { forgetAtLogout } from '@/core/session/forget';
import { shuffled } from '@/core/shuffled';
import type { User } from '@/models/User';

const client = ApiClient.sharedInstance();

/** The pharmacies around the member, the nearest first. */
export const pharmacies = createPagedList<PharmacyFeature>({
  // Rows without properties are dropped here, as they would have no name, distance or stock to
  // draw. The rows stay in the order in which the service gave them.
  async fetch() {
    const rows = await client.fetchUserMasks(await fetchLocation());
    return { rows: rows.filter(({ properties }) => properties) };
  },
  // Joins the name and the position, as two branches may share a name: "A" at 121.5 and 25 gives
  // "A 121.5,25".
  keyOf: ({ properties, geometry }) => `${properties?.name} ${geometry?.coordinates}`,
});
forgetAtLogout(pharmacies.clear);

const PEOPLE = 5;
/**
 * How many of the nearest members are asked for. Choosing five at random out of as many as 50
 * varies the faces between visits while keeping them near.
 */
const AROUND = 50;

/** Some of those nearby, each once. */
export const someOf = (members: readonly User[]): User[] =>
  shuffled([...new Map(members.map((member) => [member.id, member])).values()]).slice(0, PEOPLE);

/**
 * Narrows the answer with someOf, which removes repeated ids before it cuts to five, so that a
 * duplicate can't take up two places.
 */
export async function findPeopleNearby(): Promise<User[]> {
  const [members] = await client.fetchProfession({
    ...(await fetchLocation()),
    limit: AROUND,
    offset: 0,
    use_party_filter: true,
    sort_by_distance: true,
  });
  return someOf(members);
}
