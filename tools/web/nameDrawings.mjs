// A picture that is drawn anew keeps its name, so browsers would ask for each one again at every start, ahead of what a
// screen waits for. So the page names the folder of this edition of them, whose content never changes.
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
  const place = `/drawn/${hash.digest('hex')}`;
  const page = join(folder, 'index.html');
  const html = readFileSync(page, 'utf8').replaceAll('/drawn/', `${place}/`);
  writeFileSync(
    page,
    exchange(html, '</head>', (end) => `<script>drawings='${place}'</script>${end}`),
  );
}
