import { AppRegistry } from 'react-native';
import { nativeModule } from '../native';
import type { BackgroundVoice } from './types';

const NAME = 'Voice';

/** Android's side, in `modules/voice`. An iPhone lets whoever is heard go on by itself. */
const android = nativeModule<BackgroundVoice>(NAME);

// Android stops an unseen app's timers unless it has a task. This one does nothing and is ended by the module.
AppRegistry.registerHeadlessTask(NAME, () => () => new Promise(() => {}));

export const backgroundVoice: BackgroundVoice = {
  begin: (text, listedAs) => android.begin?.(text, listedAs),
  end: () => android.end?.(),
};
