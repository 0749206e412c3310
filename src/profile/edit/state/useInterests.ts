import { useEffect, useState } from 'react';
import { ApiClient } from '@/api/ApiClient';

/** The service's suggestions of common interests; empty when they can't be loaded. */
export function useInterests(): readonly string[] {
  const [interests, setInterests] = useState<readonly string[]>([]);
  useEffect(() => {
    ApiClient.sharedInstance().fetchInterestsV2().then(setInterests);
  }, []);
  return interests;
}
