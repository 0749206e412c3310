import type { ApiClient } from '@/api/ApiClient';

type Client = ReturnType<typeof ApiClient.sharedInstance>;
type Answer = NonNullable<Awaited<ReturnType<Client['fetchPKStreamersList']>>>;

/** A host who can be invited to a contest. */
export type PKStreamer = NonNullable<Answer['users']>[number];
