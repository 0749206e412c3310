import { useEffect } from 'react';
import { quietly } from './quietly';
import { renewUser } from './renewUser';
import { useUser } from './useUser';

/** The signed-in member, for screens on which they decide by what they have: the service is asked when they open. */
export function useFreshUser() {
  useEffect(() => quietly(renewUser), []);
  return useUser();
}
