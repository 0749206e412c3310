import { readdirSync } from 'node:fs';
import { catalogue } from './catalogue';

it('joins every family, and no two operations have the same name', () => {
  const names = readdirSync(`${__dirname}/routes`).flatMap((file) =>
    Object.values<object>(require(`./routes/${file}`)).flatMap(Object.keys),
  );
  expect(names.sort()).toEqual(Object.keys(catalogue).sort());
});
