/*
 * Offers a button for each navigator call and logs the events that this screen receives. Pushed,
 * modal and reset screens open the gallery section named Navigation again, so calls can be stacked
 * on one another. Lightbox, notices and the broken screen use GalleryDialog instead. Each mounted
 * page has its own subscription and its own log.
 */
import { useEffect, useState } from 'react';
import { ScrollView, Text } from 'react-native';
import { closesItself } from '@/core/navigation';
import type { Navigator, ScreenOptions } from '@/platform/navigator/types';
import { GalleryButton } from './GalleryButton';

/** Every way to open and close a screen, and the events that the screen hears. */
export default function Navigation({ navigator }: { navigator: Navigator }) {
  const [events, setEvents] = useState<string[]>([]);
  useEffect(() => {
    // An event with an `id` is logged by it, any other by its `type`. The updater form is needed
    // because this listener outlives many renders and would otherwise append to the empty array of
    // the first one.
    const subscription = navigator.listen((event) =>
      setEvents((heard) => [...heard, 'id' in event ? event.id : event.type]),
    );
    // Without this, a closed page would go on listening, and a new navigator would add a second
    // subscription.
    return () => subscription.remove();
  }, [navigator]);

  const another = (title: string): ScreenOptions<'views.GallerySection'> => ({
    screen: 'views.GallerySection',
    title,
    passProps: { section: 'Navigation' },
    navigatorButtons: { rightButtons: [{ id: 'done', title: 'Done' }] },
  });
  // Leaves out `close`, so the dialog shows no button. The top notice passes 2 for the timer; the
  // bottom one passes nothing, which leaves its dismissal to the navigator.
  const notice = (position: 'top' | 'bottom', text: string, autoDismissTimerSec?: number) =>
    navigator.showInAppNotification({
      screen: 'views.GalleryDialog',
      position,
      autoDismissTimerSec,
      passProps: { text },
    });

  // The broken screen gets an object as its text. React throws when it meets a plain object as a
  // child, so the failure comes while the dialog renders, not at the push.
  return (
    <ScrollView>
      <GalleryButton text="Push" onPress={() => navigator.push(another('Pushed'))} />
      <GalleryButton text="Pop" onPress={() => navigator.pop()} />
      <GalleryButton text="Modal" onPress={() => navigator.showModal(another('Modal'))} />
      <GalleryButton text="Dismiss modal" onPress={() => navigator.dismissModal()} />
      <GalleryButton
        text="Lightbox"
        onPress={() =>
          navigator.showLightBox({
            screen: 'views.GalleryDialog',
            style: { tapBackgroundToDismiss: true },
            passProps: { text: 'A lightbox', close: () => navigator.dismissLightBox() },
          })
        }
      />
      <GalleryButton
        text="Broken screen"
        onPress={() =>
          navigator.push({
            screen: 'views.GalleryDialog',
            // It can't be drawn.
            passProps: { text: {} as string },
            ...closesItself,
          })
        }
      />
      <GalleryButton text="Top notice" onPress={() => notice('top', 'A notice', 2)} />
      <GalleryButton text="Bottom notice" onPress={() => notice('bottom', 'A lower notice')} />
      <GalleryButton text="Reset" onPress={() => navigator.resetTo(another('Reset'))} />
      <Text role="log" aria-label="Events" style={{ color: 'white', padding: 16 }}>
        {events.join(' ')}
      </Text>
    </ScrollView>
  );
}
