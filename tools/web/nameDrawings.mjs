// A picture that is drawn anew keeps its name, so browsers would ask for each one again at every start, ahead of what a
// screen waits for. So the edition of them all stands behind each address, and what lies there never changes.
import { createHash } from 'node:crypto';
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { exchange } from './bundle.ts';

export function nameDrawings(folder) {
  const hash = createHash('md5');
  const entries = readdirSync(join(folder, 'drawn'), { recursive: true, withFileTypes: true });
  const files = entries.filter((entry) => entry.isFile());
  for (const file of files.map(({ parentPath, name }) => join(parentPath, name)).sort())
    hash.update(readFileSync(file));
  const edition = `?${hash.digest('hex')}`;

  const page = join(folder, 'index.html');
  const html = readFileSync(page, 'utf8').replace(/\/drawn\/[\w./@-]+/g, `$&${edition}`);
  writeFileSync(
    page,
    exchange(html, '</head>', (end) => `<script>edition='${edition}'</script>${end}`),
  );
  // The page asks for one of the typefaces ahead, by the same address.
  const faces = join(folder, 'drawn/typefaces/faces.css');
  writeFileSync(faces, readFileSync(faces, 'utf8').replace(/[\w-]+\.woff2/g, `$&${edition}`));
}
