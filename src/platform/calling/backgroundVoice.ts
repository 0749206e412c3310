import { AppRegistry } from 'react-native';
import { nativeModule } from '../native';

/** Android's side is in `modules/background-voice`. An iPhone lets a call go on by itself. */
interface BackgroundVoice {
  /** Keeps microphone, voices and timers of the app while nobody sees it. The text stands in a notification. */
  begin(text: string, channel: string): Promise<void>;
  end(): Promise<void>;
}

const NAME = 'BackgroundVoice';

export const backgroundVoice = nativeModule<BackgroundVoice>(NAME);

// Android stops an unseen app's timers unless it has a task. This one does nothing and is ended by the module.
AppRegistry.registerHeadlessTask(NAME, () => () => new Promise(() => {}));
