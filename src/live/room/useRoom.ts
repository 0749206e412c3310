import { createContext, useContext } from 'react';
import type { LiveRoom } from './Room';

const RoomContext = createContext<LiveRoom | undefined>(undefined);

export const RoomProvider = RoomContext.Provider;

/** The live room that the component belongs to. Its parts have hooks of their own: `useRoom().seats.use()`. */
export function useRoom(): LiveRoom {
  const room = useContext(RoomContext);
  if (!room) throw new Error('This stands outside of a live room');
  return room;
}
