import { useEffect, useState } from 'react';
import { ApiClient } from '@/api/ApiClient';

/** What many members are interested in, as the service suggests it. Without an answer there are no suggestions. */
export function useInterests(): readonly string[] {
  const [interests, setInterests] = useState<readonly string[]>([]);
  useEffect(() => {
    ApiClient.sharedInstance().fetchInterestsV2().then(setInterests);
  }, []);
  return interests;
}
