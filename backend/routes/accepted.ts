import type { ApiRequest } from '../http/ApiRequest';

/** Answers a signed-in member's request that changes nothing in this world. */
export const accepted = ({ me }: ApiRequest): void => void me;
