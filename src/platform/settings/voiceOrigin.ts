import { givenSettings, localOrigin } from '.';

/** The address of the voice service, which also carries room messages. */
export const voiceOrigin = (): string => givenSettings.VOICE_DOMAIN ?? localOrigin();
