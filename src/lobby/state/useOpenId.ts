import { useEffect, useState } from 'react';
import { reasonOf } from '@/core/reasonOf';
import { useOneAtATime } from '@/core/useOneAtATime';
import { Strings } from '@/i18n/Strings';
import { KivoLiveManager } from '../KivoLiveManager';

const isValid = (openId: string) => /^[a-z0-9_.-]+$/.test(openId);
/** The pause in typing before an error is shown. */
const CALM_MS = 800;

/** The name under which the partner is to know the member. */
export function useOpenId() {
  const [openId, setOpenId] = useState('');
  const [error, setError] = useState<string>();
  const { isBusy, once } = useOneAtATime();

  useEffect(() => {
    if (!openId || isValid(openId)) return;
    const timer = setTimeout(() => setError(Strings.openIdHint), CALM_MS);
    return () => clearTimeout(timer);
  }, [openId]);

  function write(text: string) {
    setOpenId(text);
    setError(undefined);
  }

  async function join() {
    try {
      await KivoLiveManager.shareInstance().join(openId);
    } catch (failure) {
      setError(reasonOf(failure));
    }
  }
  function submit() {
    // A refused name has to be changed first.
    if (error !== undefined) return;
    if (isValid(openId)) void once(join);
    else setError(Strings.openIdHint);
  }
  return { openId, write, error, isBusy, submit };
}
