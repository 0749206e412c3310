/*
 * Holds the flags that an administrator edits, loads them once on mounting and writes them to the
 * session's member and to storage on unmounting. Stored flags take precedence; without them, the
 * member is fetched again and the flags are read from that record. While the screen is open,
 * changes live in React state alone. reset drops the stored flags and rebuilds them from a fresh
 * record.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { ApiClient } from '@/api/ApiClient';
import { setAsyncStorageItem } from '@/core/keep';
import { UserTabs } from '@/core/mainScreen/UserTabs';
import { changeUser } from '@/core/session/member';
import { session } from '@/core/session/state';
import { useOneAtATime } from '@/core/useOneAtATime';
import { alert } from '@/platform/alerts';
import { storage } from '@/platform/storage';
import { Alerts } from '@/ui/dialogs/Alerts';
import { changed, type Flags, flagsOf } from './flags';

/** Where an administrator's flags are kept. They are also read after each sign-in. */
const STORED = 'adminConfig';
const client = () => ApiClient.sharedInstance();

/** The service's record, without this device's changes. */
async function renewMember(): Promise<void> {
  const member = await client()
    .login({ token: session.user?.token })
    .catch(() => undefined);
  // After a failed login the session keeps its member, and the callers go on with that record.
  if (!member) return;
  session.user = member;
  await UserTabs.initUserTabs();
}

/** An administrator's own values in the member record. They stay after the screen closes. */
export function useFlags() {
  const [schema, setSchema] = useState<Flags>({});
  // Undefined until something has loaded, which also stops keep from writing.
  const [flags, setFlags] = useState<Flags>();
  const [isLoading, setLoading] = useState(true);
  const { isBusy, once } = useOneAtATime();

  /** New flags are recognised only by their number. */
  function offerNews(shown: Flags, newest: Flags) {
    // With 10 flags shown and 12 in the newest schema the question appears; with equal numbers it
    // does not, even if names differ.
    if (Object.keys(shown).length >= Object.keys(newest).length) return;
    alert('目前Server有新的Config', '如果選擇更新，會把修改過的Config覆蓋掉，請問要更新嗎？', [
      { text: '先不要' },
      { text: '更新', onPress: () => setFlags(flagsOf(newest, session.user, true)) },
    ]);
  }

  const load = useEffectEvent(async () => {
    try {
      const newest = (await client().getAdminConfig()) as Flags;
      // Set before storage is read, so titles and choices are available even if reading or parsing
      // fails.
      setSchema(newest);
      const stored = await storage.get(STORED);
      if (stored) {
        const own: Flags = JSON.parse(stored);
        setFlags(own);
        offerNews(own, newest);
      } else {
        // Has to finish first, because flagsOf reads the member that it puts into the session.
        await renewMember();
        setFlags(flagsOf(newest, session.user));
      }
    } catch {
      // Shows what could be read.
    } finally {
      setLoading(false);
    }
  });
  // An effect event sees the latest flags. A plain function captured by the effect below would
  // still hold the undefined of the first render.
  const keep = useEffectEvent(() => {
    if (!flags) return;
    changeUser(flags);
    setAsyncStorageItem(STORED, flags);
  });
  useEffect(() => {
    void load();
    return () => keep();
  }, []);

  const reset = () =>
    once(async () => {
      try {
        await storage.remove(STORED);
        const newest = (await client().getAdminConfig()) as Flags;
        await renewMember();
        // The current flags supply the names, so a reset adds none by itself and offerNews can
        // still notice a longer schema.
        const real = flagsOf(flags ?? newest, session.user);
        setFlags(real);
        offerNews(real, newest);
        alert('重置完成！');
      } catch (error) {
        Alerts.failure(error);
      }
    });

  // Works on the latest state, so several changes in a row build on one another instead of on the
  // last render.
  const change = (name: string, value: unknown, field?: string) =>
    setFlags((now = {}) => changed(now, name, value, field));
  return { schema, flags, isLoading, isBusy, reset, change };
}
