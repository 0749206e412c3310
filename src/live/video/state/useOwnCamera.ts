import { useEffect, useRef, useState } from 'react';
import { quietly } from '@/core/quietly';
import { useEvent } from '@/core/useEvent';
import { useScreenEvent } from '@/core/useScreenEvent';
import { CallEngine } from '@/media/calling/CallEngine';
import type { Navigator } from '@/platform/navigator/types';
import { syncFaceFilterSetting } from '../faceFilter/settings';

const engine = () => CallEngine.sharedInstance();

/** The own camera, open as long as its screen is; a room that begins takes it over. */
export function useOwnCamera(navigator: Navigator) {
  const [state, setState] = useState<'opening' | 'open' | 'missing'>('opening');
  const isGone = useRef(false);

  async function open() {
    setState('opening');
    // Nobody sees themselves otherwise than as they have chosen.
    await syncFaceFilterSetting();
    if (isGone.current) return;
    await engine()
      .startPreviewFaceFilter()
      .catch(() => setState('missing'));
  }
  useEvent('AgoraStartVideoCapture', () => setState('open'));
  useEvent('AgoraStopVideoCapture', () => setState('opening'));
  // It comes back when the room that it was open for could not begin.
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
