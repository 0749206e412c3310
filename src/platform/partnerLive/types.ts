/*
 * Describes the partner's live product: a view to show, sign-in and id through callbacks, and
 * streams entered by id or from a list.
 */
import type { ComponentType } from 'react';
import type { ViewProps } from 'react-native';

/**
 * The values are unknown, so they need a check before use.
 */
type Stream = Readonly<Record<string, unknown>>;

/** The partner's live product, with its own screens and sign-in. */
export interface PartnerLive {
  Home: ComponentType<Pick<ViewProps, 'style'>>;
  signInKivo(token: string, signedIn: () => void): void;
  signOutKivo(): void;
  getOpenID(answer: (id: string) => void): void;
  enterLiveWithId(id: string): void;
  enterLivesWithArray(streams: readonly Stream[], index: number): void;
  isWatchingLive(): Promise<readonly boolean[]>;
  getLiveStreamInfo(id: string): Promise<readonly Stream[]>;
  closeLiveStream(): void;
}
