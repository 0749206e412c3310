/*
 * Holds a shortened sample of the bundler's output against the patterns and functions with which
 * the web build takes it apart. One test reads the sample and runs it rewritten; the other alters
 * the form and expects the build to stop.
 */
import { exchange, inBrackets, modulesOf, scriptTag, start } from './bundle';

/** Files as `npx expo export --platform web` writes them, shortened. */
const page =
  '<script src="/_expo/static/js/web/__common-49818b32.js" defer></script><script src="/_expo/static/js/web/index-f112a887.js" defer></script>';
const script = `var __DEV__=false;
__d(function(g,r,i,a,m,e,d){"use strict";var s=r(d[0]);e.connect=async()=>{var n;await(n=r(d[2])(d[1],d.paths),r(d[2]),n)}},0,{"0":307,"1":1167,"2":119,"paths":{}});
__d(function(g,r,_i,a,m,e,d){e.screens={'views.ProfileView':()=>r(d[1])(d[0],d.paths)}},307,{"0":1883,"1":119,"paths":{"1883":"/_expo/static/js/web/ProfileView-14b13dea.js"}});
__d(function(g,r,i,a,m,e,d){/**
   * @license
   */
var t={paths:[]};r(d[0])},119,[52,null]);
__r(3);
__r(0);`;

it("knows the form in which Expo's bundler writes (after an update, renew this sample and then bundle.ts)", () => {
  // Module 0 reads d[1] along with d.paths, so 1167 counts as on demand. 1883 is left out because
  // paths names its file, and the null of 119 is dropped.
  expect(modulesOf(script)).toEqual([
    expect.objectContaining({ id: 0, needs: [307, 119], onDemand: [1167] }),
    expect.objectContaining({ id: 307, needs: [119], onDemand: [] }),
    expect.objectContaining({ id: 119, needs: [52], onDemand: [] }),
  ]);
  // The pattern is tied to the end of the script, so it finds 0 and not the earlier 3.
  expect(start.exec(script)?.[1]).toBe('0');
  expect([...page.matchAll(scriptTag)].map(([, file]) => file?.split('/').pop())).toEqual([
    '__common-49818b32.js',
    'index-f112a887.js',
  ]);

  const done: unknown[] = [];
  const define = (_: unknown, id: number) => done.push(id);
  // Running the result shows that the added brackets leave valid script and the same order.
  new Function('__d', '__r', inBrackets(script))(define, (id: number) => done.push(`runs ${id}`));
  expect(done).toEqual([0, 307, 119, 'runs 3', 'runs 0']);
  expect(inBrackets(script).match(/^__d\(\(function.*/gm)).toHaveLength(3);
});

// In turn: an arrow function as module, paths without a recognised use, and a tag with async for
// defer.
it.each([
  ['modules', () => modulesOf('__d((g,r)=>{},0,[1]);')],
  ['import()', () => modulesOf(script.replaceAll('d.paths', 'd.files'))],
  ['the page', () => exchange('<script src="/a.js" async></script>', scriptTag, () => '')],
])('ends the build with words about an unknown form of %s', (_, build) => {
  expect(build).toThrow('tools/web/bundle.ts');
});
