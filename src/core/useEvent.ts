import { useEffect, useEffectEvent } from 'react';
import { EventBus, type EventName } from './EventBus';

type Listener<N extends EventName> = Parameters<typeof EventBus.addListener<N>>[1];

/** Subscribes to an event of the app while the component is mounted, always with the newest `listener`. */
export function useEvent<N extends EventName>(name: N, listener: Listener<N>): void {
  const hear = useEffectEvent((...payload: unknown[]) =>
    (listener as (...payload: unknown[]) => void)(...payload),
  );
  useEffect(() => {
    const subscription = EventBus.addListener(name, ((...payload: unknown[]) =>
      hear(...payload)) as Listener<N>);
    return () => subscription.remove();
  }, [name]);
}
