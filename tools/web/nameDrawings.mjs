// A picture that is drawn anew keeps its name, so browsers asked for each one again whenever the app was opened, and what
// a screen waited for stood behind that. The page tells where this edition of them lies: what lies there never changes.
import { createHash } from 'node:crypto';
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

export function nameDrawings(folder) {
  const hash = createHash('md5');
  const entries = readdirSync(join(folder, 'drawn'), { recursive: true, withFileTypes: true });
  const files = entries.filter((entry) => entry.isFile());
  for (const file of files.map(({ parentPath, name }) => join(parentPath, name)).sort())
    hash.update(readFileSync(file));
  const place = `/drawn/${hash.digest('hex')}`;
  const page = join(folder, 'index.html');
  const html = readFileSync(page, 'utf8').replaceAll('/drawn/', `${place}/`);
  writeFileSync(page, html.replace('</head>', `<script>drawings='${place}'</script></head>`));
}
