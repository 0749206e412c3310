import { AppRegistry } from 'react-native';
import { nativeModule } from '../native';
import type { BackgroundVoice } from './types';

const NAME = 'Voice';

/** Android's part, in `modules/voice`. An iPhone keeps an app running while it plays voices. */
const android = nativeModule<BackgroundVoice>(NAME);

// Android stops a hidden app's timers unless it has a task. This one does nothing, and the module ends it.
AppRegistry.registerHeadlessTask(NAME, () => () => new Promise(() => {}));

export const backgroundVoice: BackgroundVoice = {
  begin: (text, listedAs) => android.begin?.(text, listedAs),
  end: () => android.end?.(),
};
