/** What the player of the partner's live audio is told while the app's own voices play. */
export const WaveScenario = { Pause: 'Pause', Continue: 'Continue' } as const;
export type WaveScenario = keyof typeof WaveScenario;

declare module '@/core/EventBus' {
  interface Events {
    pauseWave: WaveScenario;
  }
}
