import { mkdirSync, writeFileSync } from 'node:fs';
import { sounds } from '../../assets/sounds';
import { ring } from './bells';

const FOLDER = 'assets/drawn/sounds';

mkdirSync(FOLDER, { recursive: true });
for (const [name, sound] of Object.entries(sounds))
  writeFileSync(`${FOLDER}/${name}.wav`, ring(sound));
// A phone plays the sound of a notification once, and a call rings for longer.
writeFileSync(`${FOLDER}/incoming_call.wav`, ring(sounds.calling, 10));
