/*
 * Shows one paged list for each entry of `states`, with a tab to choose between them. The fetch
 * functions stand in for a server: they slice a fixed array, wait, fail or never answer. The lists
 * are made once per mount and outlive a change of tab, while the view that draws them is made
 * anew. New rows go straight into the chosen list through `put`, without a fetch.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { createPagedList } from '@/core/createPagedList';
import { Avatar } from '@/ui/Avatar';
import { Button } from '@/ui/Button';
import { EmptyState } from '@/ui/EmptyState';
import { faceOf } from '@/ui/faceOf';
import { ListRow } from '@/ui/ListRow';
import { PagedListView } from '@/ui/PagedListView';
import { TabBar } from '@/ui/TabBar';

interface Person {
  id: number;
  words: string;
}

const MANY = 5000;
const people: readonly Person[] = Array.from({ length: MANY }, (_, id) => ({
  id,
  words: `Here since ${id} days`,
}));
const after = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));
const open = (fetch: Parameters<typeof createPagedList<Person>>[0]['fetch'], limit?: number) =>
  createPagedList<Person>({ fetch, keyOf: ({ id }) => id, limit });

/**
 * Kept outside the fetch function because it has to last from one attempt to the next.
 */
let hasFailed = false;
/** One list in each state that a list can be in. */
const states = {
  Pages: () =>
    open(async ({ limit, offset }) => {
      // With a limit of 20, offset 40 gives 2: the first attempt turns the flag to true and
      // throws, the second turns it back to false and returns rows. Other pages set it to false.
      await after(800);
      // The third page comes at the second attempt.
      hasFailed = Math.ceil(offset / limit) === 2 && !hasFailed;
      if (hasFailed) throw new Error('No connection');
      // Ends the list at 170 rows. From offset 170 on the slice is empty.
      return people.slice(offset, Math.min(offset + limit, 170));
    }),
  Many: () => open(async ({ limit, offset }) => people.slice(offset, offset + limit), MANY),
  // The promise never settles, so the list stays in its first load.
  Loading: () => open(() => new Promise(() => {})),
  Empty: () => open(async () => []),
  Failed: () =>
    open(async () => {
      await after(800);
      throw new Error('No connection');
    }),
};
const names = Object.keys(states) as (keyof typeof states)[];

const draw = ({ id, words }: Person) => (
  <ListRow
    leading={<Avatar source={faceOf({ id, gender: id % 3 === 0 })} size={56} />}
    title={`Member ${id}`}
    detail={words}
  />
);

/** A list in all its states, and one whose rows change while it is read. */
export default function Lists() {
  // The initializer runs once per mount, so rows that were added and pages that were loaded are
  // still there when a tab is chosen again.
  const [lists] = useState(() => names.map((name) => states[name]()));
  const [page, setPage] = useState(0);
  // The ids in `people` run from 0 to 4999, so counting on from 5000 keeps the keys of new rows
  // unique.
  const [next, setNext] = useState(MANY);
  const list = lists[page] ?? states.Empty();
  function add() {
    list.put({ id: next, words: 'Has just come' });
    setNext(next + 1);
  }
  return (
    <View style={styles.page}>
      <TabBar
        tabs={names.map((label, place) => ({ label, news: place === 1 }))}
        page={page}
        onChange={setPage}
      />
      <PagedListView
        key={page}
        list={list}
        draw={draw}
        end="That is everybody"
        empty={
          <EmptyState
            picture="img_match_cat"
            title="Nobody is here yet"
            action={{ text: 'Call somebody in', onPress: add }}
          />
        }
      />
      <Button tone="quiet" text="Somebody comes" onPress={add} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
