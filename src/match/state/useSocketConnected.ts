import { useEffect, useState } from 'react';
import { SocketManager } from '@/realtime/SocketManager';
import { useMatchSteps } from './matchSteps';

const socket = () => SocketManager.sharedInstance();

/** Whether the match server can be reached. */
export function useSocketConnected(): boolean {
  const [isConnected, setConnected] = useState(() => socket().isConnected());
  useMatchSteps({ onSocketConnected: setConnected });
  // It may have changed before this was mounted.
  useEffect(() => setConnected(socket().isConnected()), []);
  return isConnected;
}
