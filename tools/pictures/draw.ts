/*
 * Makes the files that the app loads its drawings from: pictures painted in several densities, app
 * icons, animations, the icon font and the styles of typefaces. `draw` runs as soon as the script
 * is loaded and does one step after the other. What browsers and phones load goes to `served`,
 * what only the build reads goes to `built`. `forms` and `packed` derive their lists from the same
 * entries as the painted files, so that names and extensions agree.
 */
import { writeFileSync } from 'node:fs';
import { builtInAnimations } from '../../assets/animations/gifts';
import { helloSent } from '../../assets/animations/helloSent';
import { launchScreen } from '../../assets/animations/launchScreen';
import { appIcons } from '../../assets/appIcons';
import { builtInGifts } from '../../assets/builtInGifts';
import { divination } from '../../assets/pictures/divination';
import { pictures } from '../../assets/pictures/pictures';
import { iconFont } from './font';
import { type Painting, paintChanged } from './paintChanged';
import { extension, finest, type Picture, pieces, toSvg } from './picture';
import { typefaceStyles } from './typefaces';

/** Browsers load from here by address, phones have it packed into the app. */
const served = 'public/drawn';
/** For the build alone. */
const built = 'assets/drawn';

const all = Object.entries<Picture>(pictures);

/**
 * The scale shows in the name only above 1: a picture `cat` becomes `cat`, `cat@2x` and `cat@3x`,
 * each with the picture's extension.
 */
const painting = (name: string, picture: Picture, scale: number): Painting => ({
  file: `${name}${scale > 1 ? `@${scale}x` : ''}.${extension(picture)}`,
  frames: picture.frames.map((frame) => toSvg(picture, frame)),
  scale,
});

/**
 * Where `finest` gives 2, the scales 1 and 2 are painted and 3 is left out.
 */
const inAllDensities = ([name, picture]: [string, Picture]) =>
  [1, 2, 3]
    .filter((scale) => scale <= finest(picture))
    .map((scale) => painting(name, picture, scale));

/** The names of each form, as short as possible: browsers need them to load a picture. */
function forms() {
  // Pictures of equal width, height, finest scale and extension share a key such as '32 32 3 png'.
  // Their names are joined by spaces, so no name may contain one.
  const byForm: Record<string, string[]> = {};
  for (const [name, picture] of all) {
    const form = [picture.width, picture.height, finest(picture), extension(picture)].join(' ');
    byForm[form] = [...(byForm[form] ?? []), name];
  }
  return Object.fromEntries(Object.entries(byForm).map(([form, names]) => [form, names.join(' ')]));
}

/**
 * Both the writing of the files and the `require` calls in `packed` take the name from here; if
 * they differed, phones could not be built.
 */
const giftFile = (name: string) => `gift_${name}`;
/** Nobody sees less than a hundredth of a point. */
const rounded = (_: string, value: unknown) =>
  typeof value === 'number' ? Math.round(value * 100) / 100 : value;

/** For phones: a picture is looked up only when it is asked for. */
const packed = () =>
  [
    'export const packed = {',
    ...all.map(
      ([name, picture]) =>
        `  get ${name}() { return require('../../${served}/${name}.${extension(picture)}'); },`,
    ),
    ...['hello_sent', ...Object.keys(builtInGifts).map(giftFile)].map(
      (name) => `  get ${name}() { return require('../../${served}/${name}.json'); },`,
    ),
    '};\n',
  ].join('\n');

async function draw() {
  await paintChanged(served, all.flatMap(inAllDensities));
  await paintChanged(
    built,
    Object.entries(appIcons).map(([name, icon]) => ({ ...painting(name, icon, 1), exact: true })),
  );
  // Has to follow `paintChanged`, which creates both folders. It clears away only PNG and GIF
  // files, so what is written from here on stays there between runs.
  writeFileSync(`${served}/hello_sent.json`, JSON.stringify(helloSent));
  for (const [name, animation] of builtInAnimations())
    writeFileSync(`${served}/${giftFile(name)}.json`, JSON.stringify(animation, rounded));
  writeFileSync(`${served}/launch_screen.svg`, launchScreen());
  writeFileSync(`${served}/orlem_icon.ttf`, await iconFont());
  writeFileSync(`${served}/typefaces/faces.css`, typefaceStyles(`${served}/typefaces`));
  for (const [game, drawings] of Object.entries(divination))
    writeFileSync(`${built}/divination_${game}.json`, JSON.stringify(pieces(drawings)));
  writeFileSync(`${built}/forms.json`, JSON.stringify(forms()));
  // The paths inside begin with '../../' because this file lies two folders deep, in assets/drawn.
  writeFileSync(`${built}/packed.ts`, packed());
}

draw();
