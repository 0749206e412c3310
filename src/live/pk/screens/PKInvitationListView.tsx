/*
 * Lists the hosts that can be invited and lets the user search them by name. Text goes from the
 * field to typed, on submit to keyword, and each new keyword builds a new paged list that fetches
 * from the server. The screen also watches the current room and closes itself once a contest runs
 * there.
 */
import { useEffect, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ApiClient } from '@/api/ApiClient';
import { createPagedList } from '@/core/createPagedList';
import { getTheme } from '@/core/Theme';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { Strings } from '@/i18n/Strings';
import type { ScreenProps } from '@/platform/navigator/types';
import { Button } from '@/ui/Button';
import { EmptyState } from '@/ui/EmptyState';
import { PagedListView } from '@/ui/PagedListView';
import { SceneContainer } from '@/ui/SceneContainer';
import { TextField } from '@/ui/TextField';
import { RadioManager } from '../../room/RadioManager';
import { PKStreamerItem } from '../components/PKStreamerItem';
import type { PKStreamer } from '../state/PKStreamer';

const LIMIT = 30;

/**
 * The keyword is fixed for the life of a list, so pages of different searches can't mix. An answer
 * without users counts as an empty page.
 */
const streamersNamed = (keyword: string) =>
  createPagedList<PKStreamer>({
    fetch: async (page) =>
      (await ApiClient.sharedInstance().fetchPKStreamersList({ ...page, keyword }))?.users ?? [],
    keyOf: ({ id }) => id,
    limit: LIMIT,
  });

/** The hosts on air, to invite one to a contest. */
export default function PKInvitationListView({
  navigator,
}: ScreenProps<'views.PKInvitationListView'>) {
  useScreenTracking('PKInvitationListView');
  // Changes with every key, while keyword changes on submit or cancel. Typing alone therefore
  // sends no request.
  const [typed, setTyped] = useState('');
  const [keyword, setKeyword] = useState('');
  // Without the memo each render would make a new list and lose the pages already loaded.
  const list = useMemo(() => streamersNamed(keyword), [keyword]);
  // Returns to the room once a host has accepted.
  useEffect(() => {
    // There may be no current room; then nothing is watched and stop is undefined. The contest is
    // set when it begins, so a mere announcement doesn't close the screen.
    const pk = RadioManager.get()?.pk;
    const stop = pk?.watch(() => pk.get().contest && navigator.close());
    return () => void stop?.();
  }, [navigator]);

  // Both have to be cleared: with typed alone the field would be empty but the list still
  // filtered.
  function cancel() {
    setTyped('');
    setKeyword('');
  }
  // The submitted text is trimmed, so " Mina " searches for "Mina" and blanks alone show the
  // unfiltered list. Cancel stays visible while either text is set, so a search can be undone
  // after the field was emptied.
  return (
    <SceneContainer>
      <View style={styles.search}>
        <View style={styles.field}>
          <TextField
            label={Strings.angelRadioView_pkInviteMax}
            labelHidden
            placeholder={Strings.angelRadioView_pkInviteMax}
            value={typed}
            onChangeText={setTyped}
            onSubmitEditing={() => setKeyword(typed.trim())}
            keyboardType="web-search"
            returnKeyType="search"
            clearButtonMode="while-editing"
          />
        </View>
        {Boolean(typed || keyword) && (
          <Button tone="plain" text={Strings.cancel} onPress={cancel} />
        )}
      </View>
      <PagedListView
        list={list}
        draw={(streamer) => <PKStreamerItem streamer={streamer} />}
        empty={
          <EmptyState
            picture="img_match_cat"
            title={
              keyword
                ? Strings.angelRadioView_pkInviteNotFound
                : Strings.angelRadioView_pkInviteNoPKHost
            }
          />
        }
      />
    </SceneContainer>
  );
}

const { space } = getTheme();
const styles = StyleSheet.create({
  search: { flexDirection: 'row', alignItems: 'center', padding: space.l, gap: space.s },
  field: { flex: 1 },
});
