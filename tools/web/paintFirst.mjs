// A browser paints nothing while scripts run, and those of a second visit are there at once. So they start after the
// first picture, which stands in the page itself. What they will ask for is on its way by then.
import { readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { exchange, scriptTag } from './bundle.ts';
import { firstScreens } from './screens.mjs';
import { scriptsOf } from './scriptsOf.mjs';

const PICTURE = '/drawn/launch_screen.svg';

/** Runs in the page. */
function start(files, { everybody, members }) {
  const preload = (href) =>
    new Promise((onload) => {
      const link = document.createElement('link');
      document.head.append(
        Object.assign(link, { rel: 'preload', as: 'script', href, onload, onerror: onload }),
      );
    });
  const painted = new Promise((resolve) => {
    requestAnimationFrame(() => setTimeout(resolve));
    // A page in the background is not painted, and starts all the same.
    setTimeout(resolve, 300);
  });
  // The later files come while the first ones run: side by side they would only hold each other up.
  Promise.all([painted, ...files.map(preload)]).then(async () => {
    for (const src of files)
      document.body.append(Object.assign(document.createElement('script'), { src, async: false }));
    await Promise.all(everybody.map(preload));
    if (localStorage.getItem('USER_TOKEN')) members.forEach(preload);
  });
}

/** The browser asks for them before it has read the page. */
const preloadTag = (file) => `<link rel="preload" as="script" href="${file}" />`;

/** `filesFor` tells which shared files a script needs. Answers the files with which the page starts. */
export function paintFirst(folder, filesFor) {
  const page = join(folder, 'index.html');
  const html = readFileSync(page, 'utf8');
  const files = [...html.matchAll(scriptTag)].map(([, file]) => file);
  const { everybody, members } = firstScreens;
  const forEverybody = scriptsOf(folder, filesFor, everybody);
  const later = {
    everybody: forEverybody,
    members: scriptsOf(folder, filesFor, members).filter((file) => !forEverybody.includes(file)),
  };
  const picture = readFileSync(join(folder, PICTURE), 'base64');
  const starter = `<script>(${start})(${JSON.stringify(files)}, ${JSON.stringify(later)})</script>`;
  const changes = [
    [PICTURE, () => `data:image/svg+xml;base64,${picture}`],
    [scriptTag, () => ''],
    ['<meta charset="utf-8" />', (first) => first + files.map(preloadTag).join('')],
    ['</body>', (end) => starter + end],
  ];
  writeFileSync(
    page,
    changes.reduce((changed, [part, by]) => exchange(changed, part, by), html),
  );
  return files;
}
