import { useEffect, useState } from 'react';
import { NativeBridge } from '@/core/NativeBridge';
import { onAppState } from '@/platform/appState';
import { isIOS } from '@/platform/os';

async function isGranted(): Promise<boolean> {
  const answer = await NativeBridge.requestPermissions();
  return typeof answer === 'object' && answer.value !== false && answer.value.alert === 1;
}

/** Whether this iPhone allows notifications. It is checked again after a visit to its settings. */
export function usePushPermission(): boolean {
  const [isAllowed, setAllowed] = useState(true);
  useEffect(() => {
    if (!isIOS) return;
    const ask = () => void isGranted().then(setAllowed);
    ask();
    const back = onAppState((state) => state === 'active' && ask());
    return () => back.remove();
  }, []);
  return isAllowed;
}
