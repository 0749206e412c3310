import { useEffect, useRef, useState } from 'react';
import { quietly } from '@/core/quietly';
import { useEvent } from '@/core/useEvent';
import { useScreenEvent } from '@/core/useScreenEvent';
import { CallEngine } from '@/media/calling/CallEngine';
import type { Navigator } from '@/platform/navigator/types';
import { syncFaceFilterSetting } from '../faceFilter/settings';

const engine = () => CallEngine.sharedInstance();

/** Keeps the own camera open with its screen. A starting room takes it over. */
export function useOwnCamera(navigator: Navigator) {
  const [state, setState] = useState<'opening' | 'open' | 'missing'>('opening');
  const isGone = useRef(false);

  async function open() {
    setState('opening');
    // The preview always has the chosen face filters.
    await syncFaceFilterSetting();
    if (isGone.current) return;
    await engine()
      .startPreviewFaceFilter()
      .catch(() => setState('missing'));
  }
  useEvent('AgoraStartVideoCapture', () => setState('open'));
  useEvent('AgoraStopVideoCapture', () => setState('opening'));
  // Opens it again after a room that could not begin.
  useScreenEvent(navigator, ({ type }) => {
    if (type === 'didAppear') void open();
  });
  useEffect(() => {
    isGone.current = false;
    return () => {
      isGone.current = true;
      quietly(engine().leavePreview);
    };
  }, []);
  return { state, open };
}
