import { givenSettings, localOrigin } from '.';

/** The service that carries the voices of calls and live rooms, and the messages there. */
export const voiceOrigin = (): string => givenSettings.VOICE_DOMAIN ?? localOrigin();
