import { createContext, useContext } from 'react';
import type { LiveRoom } from './Room';

const RoomContext = createContext<LiveRoom | undefined>(undefined);

export const RoomProvider = RoomContext.Provider;

/** The room in which the component stands. Parts of it are followed by themselves: `useRoom().seats.use()`. */
export function useRoom(): LiveRoom {
  const room = useContext(RoomContext);
  if (!room) throw new Error('This stands outside of a live room');
  return room;
}
