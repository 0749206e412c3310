/** The commands for the partner's live audio while the app plays voices. */
export const WaveScenario = { Pause: 'Pause', Continue: 'Continue' } as const;
export type WaveScenario = keyof typeof WaveScenario;

declare module '@/core/EventBus' {
  interface Events {
    pauseWave: WaveScenario;
  }
}
