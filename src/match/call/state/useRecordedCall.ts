import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Vibration } from 'react-native';
import { ApiClient } from '@/api/ApiClient';
import { Constants } from '@/core/Constants';
import { refreshUserCoin } from '@/core/refreshUserCoin';
import { takeCallStep } from '@/core/session/callState';
import { session } from '@/core/session/state';
import { useInterval } from '@/core/useInterval';
import type { MessageKey } from '@/i18n/languages';
import { Strings } from '@/i18n/Strings';
import { playAppSound } from '@/media/playAppSound';
import { playSound } from '@/media/playSound';
import { calling } from '@/platform/calling';
import type { Navigator } from '@/platform/navigator/types';
import { openDialog } from '@/ui/dialogs/catalog/openDialog';
import type { RecordedMate } from '../RecordedMate';
import { MatchStatus } from './MatchStatus';
import { MateReporter } from './MateReporter';

const COINS = 'coin50';
const START_MS = 2_000;
const SECOND = 1_000;

/** What the partner may leave behind, and how the member is told. */
const rewards: Readonly<Record<string, readonly [title: MessageKey, message: MessageKey]>> = {
  [COINS]: ['fakeMatchView_cnyCampaignReward1', 'fakeMatchView_cnyCampaignRewardDesc1'],
  b1: ['fakeMatchView_cnyCampaignReward2', 'fakeMatchView_cnyCampaignRewardDesc2'],
  b2: ['fakeMatchView_cnyCampaignReward3', 'fakeMatchView_cnyCampaignRewardDesc2'],
  b3: ['fakeMatchView_cnyCampaignReward4', 'fakeMatchView_cnyCampaignRewardDesc2'],
};

async function claim(prize: string): Promise<void> {
  await ApiClient.sharedInstance().redeemCnyPrize({ prize });
  if (prize === COINS) await refreshUserCoin();
}

/** Plays a recorded voice as if somebody were on the line. */
export function useRecordedCall(mate: RecordedMate, navigator: Navigator) {
  const [status, setStatus] = useState<MatchStatus>(MatchStatus.WaitConnecting);
  const [startedAt, setStartedAt] = useState<number>();
  const [seconds, setSeconds] = useState(0);
  const [isLoud, setLoud] = useState(false);
  const stopVoice = useRef(() => {});
  const { TALK_SECOND } = Constants;
  const isRunning = startedAt !== undefined && seconds < TALK_SECOND;
  useInterval(
    () => setSeconds(Math.min(TALK_SECOND, Math.floor((Date.now() - (startedAt ?? 0)) / SECOND))),
    isRunning ? SECOND : undefined,
  );

  const close = () => navigator.pop();

  function partnerLeaves() {
    Vibration.vibrate();
    playAppSound('call_hangup');
    setStatus(MatchStatus.MatcherLeave);
  }
  const spoken = useEffectEvent(() => {
    stopVoice.current();
    const prize = mate.reward_type;
    if (!prize) return partnerLeaves();
    const [title, message] = rewards[prize] ?? [];
    if (title && message)
      openDialog(navigator, {
        title: Strings[title],
        message: Strings[message],
        actions: [
          {
            text: Strings.get,
            onPress: () =>
              void claim(prize)
                .catch(() => {})
                .then(close),
          },
        ],
      });
  });
  const start = useEffectEvent(() => {
    setStartedAt(Date.now());
    let isHeard = false;
    stopVoice.current = playSound(mate.audio_url ?? '', {
      onPosition() {
        if (isHeard) return;
        isHeard = true;
        Vibration.vibrate();
        setStatus(MatchStatus.Talking);
      },
      onEnd: () => spoken(),
      // Nobody waits for a voice that cannot be loaded.
      onError: () => (isHeard ? spoken() : partnerLeaves()),
    });
  });
  useEffect(() => {
    const starting = setTimeout(() => start(), START_MS);
    session.speackerEnabled = false;
    return () => {
      clearTimeout(starting);
      stopVoice.current();
      session.speackerEnabled = false;
      takeCallStep('endMatching');
    };
  }, []);

  return {
    status,
    seconds,
    isLoud,
    toggleSpeaker() {
      setLoud(!isLoud);
      session.speackerEnabled = !isLoud;
      void calling.switchSpeaker(!isLoud);
    },
    report: () => new MateReporter({ id: 0 }).reportOrBlock(navigator),
    close,
  };
}
