import { createContext, useContext } from 'react';
import type { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import type { ProfileProps } from '../ProfileProps';

/** Shared by all parts of a profile. */
interface ShownProfile extends ProfileProps {
  member: User;
  /** Until then only the opener's data is shown. */
  isLoaded: boolean;
  navigator: Navigator;
  /** The screen is in view. */
  isVisible: boolean;
  buttonClickEvent: (name: string) => void;
}

const Profile = createContext<ShownProfile | undefined>(undefined);
export const ProfileProvider = Profile.Provider;

export function useShown(): ShownProfile {
  const shown = useContext(Profile);
  if (!shown) throw new Error('This stands on a profile only.');
  return shown;
}
