/*
 * Lists the native modules, functions and views that the installed packages offer on one phone, by
 * matching regular expressions against their source text. `readNatives` walks the packages and the
 * root's `modules` folder, and gives each native source to the reader that fits its content and
 * platform, and each contract under `src` to `readContract`. The readers return nothing: they
 * report through the `add` closure, which merges into the maps, and through the shared `views`
 * set. No source is compiled or run, so a declaration spelled in a way that the patterns don't
 * match is left out.
 */
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
export type PhoneName = 'android' | 'ios';

/** A module of the native side, by the names under which the script calls it. */
export interface NativeModule {
  /**
   * Holds the names in `later` too, since `add` enters those in both sets.
   */
  readonly functions: Set<string>;
  /** Those that answer with a promise. */
  readonly later: Set<string>;
  /**
   * Only Expo definitions fill this; the other readers leave it empty.
   */
  readonly classes: Set<string>;
}

export interface Natives {
  /** Modules and views of React Native and of the libraries for it. */
  readonly modules: Map<string, NativeModule>;
  /**
   * Expo's views are here as well, under `ViewManagerAdapter_` and the name of their module.
   */
  readonly views: Set<string>;
  /** Those of Expo, which have a registry of their own. */
  readonly expoModules: Map<string, NativeModule>;
}

const root = join(__dirname, '..', '..');
const packages = join(root, 'node_modules');

/** Only builds for development have them. */
const development = new Set([
  'DevSettings',
  'DevMenu',
  'LogBox',
  'DevLoadingView',
  'JSCHeapCapture',
  'RedBox',
  'ReactDevToolsRuntimeSettingsModule',
  'ReactDevToolsSettingsManager',
  'NativePerformanceCxx',
  'NativeIntersectionObserverCxx',
  'NativeMutationObserverCxx',
]);

function* filesIn(folder: string, ending: RegExp): Generator<string> {
  // The caller goes on when one of its folders exists, and doesn't check `src` at all, so a
  // missing folder has to yield nothing instead of throwing.
  if (!existsSync(folder)) return;
  for (const entry of readdirSync(folder, { withFileTypes: true })) {
    // The whole name must match, in either case: `Test` is passed over, `testing` is not.
    if (/^(node_modules|example|build|test|androidTest|__tests__|Tests)$/i.test(entry.name))
      continue;
    const path = join(folder, entry.name);
    if (entry.isDirectory()) yield* filesIn(path, ending);
    else if (ending.test(entry.name)) yield path;
  }
}

/**
 * Puts the groups of all matches in one list. The pattern needs the `g` flag, or `matchAll`
 * throws. Groups that took no part are dropped, so alternatives can each have their own; an empty
 * match is kept, and `readObjectiveC` relies on that.
 */
const found = (text: string, pattern: RegExp): string[] =>
  [...text.matchAll(pattern)].flatMap(([, ...groups]) => groups.filter((one) => one !== undefined));

function packageFolders(): string[] {
  const names = readdirSync(packages).filter((name) => !name.startsWith('.'));
  const all = names.flatMap((name) =>
    name.startsWith('@') ? readdirSync(join(packages, name)).map((one) => join(name, one)) : name,
  );
  return all.map((name) => join(packages, name));
}

/** Reads the installed packages' own Kotlin, Java, Swift and Objective-C, and the contracts that some are made from. */
export function readNatives(phone: PhoneName): Natives {
  const natives: Natives = { modules: new Map(), views: new Set(), expoModules: new Map() };
  const sources = phone === 'ios' ? ['ios', 'apple'] : ['android'];
  const ending = phone === 'ios' ? /\.(swift|mm?)$/ : /\.(kt|java)$/;
  const add = (
    registry: 'modules' | 'expoModules',
    name: string,
    functions: readonly string[],
    later: readonly string[] = [],
    classes: readonly string[] = [],
  ) => {
    // All the readers enter modules through here, so this one check covers them; views don't pass
    // through it.
    if (development.has(name)) return;
    const { [registry]: all } = natives;
    // A module can be met in several files, and in a contract besides, so what is found is added
    // to the earlier entry and doesn't replace it.
    const module = all.get(name) ?? { functions: new Set(), later: new Set(), classes: new Set() };
    all.set(name, module);
    for (const one of [...functions, ...later]) module.functions.add(one);
    for (const one of later) module.later.add(one);
    for (const one of classes) module.classes.add(one);
  };

  const readSource = (text: string) => {
    // Expo is tested first because its definitions occur on both phones, in files with the same
    // endings as the others.
    if (/ModuleDefinition|definition\(\)/.test(text)) readExpoModule(text, add, natives.views);
    else if (phone === 'ios') readObjectiveC(text, add);
    else readJava(text, add, natives.views);
  };
  const folders = [...packageFolders(), ...filesOf(join(root, 'modules'))];
  for (const folder of folders) {
    const isCore = folder.endsWith('/react-native');
    const native = isCore
      ? [phone === 'ios' ? 'React' : 'ReactAndroid/src/main/java/com/facebook/react/views']
      : sources;
    // A package with no native folder for this phone is skipped whole, its contracts included.
    if (!native.some((one) => existsSync(join(folder, one)))) continue;
    for (const one of native)
      for (const path of filesIn(join(folder, one), ending)) readSource(readFileSync(path, 'utf8'));
    for (const path of filesIn(join(folder, 'src'), /^(Native\w+|\w+NativeComponent)\.(ts|js)$/))
      readContract(readFileSync(path, 'utf8'), phone, add, natives.views);
  }
  return natives;
}

/** Reads the contracts from which the native sides of newer libraries are generated. */
function readContract(text: string, phone: PhoneName, add: Add, views: Set<string>) {
  // `[^\]]*` keeps the search within the list's brackets. With `excludedPlatforms: ['iOS']` the
  // views of the file are left out for `ios` and kept for `android`.
  const elsewhere =
    phone === 'ios' ? /excludedPlatforms:[^\]]*iOS/ : /excludedPlatforms:[^\]]*android/;
  if (!elsewhere.test(text))
    for (const name of found(text, /codegenNativeComponent(?:<[^(]*>)?\(\s*['"](\w+)['"]/g))
      views.add(name);
  const names = found(text, /TurboModuleRegistry\.get(?:Enforcing)?(?:<\w+>)?\(\s*['"](\w+)['"]/g);
  const functions = found(text, /^\s+(?:\+|readonly )?(\w+)\??:?\s*\(/gm);
  // `[^;]*?` can't cross the end of a declaration, so a method isn't credited with the promise of
  // the next. `load(id: string): Promise<void>;` on an indented line gives `load`, here and in
  // `functions`.
  const later = found(text, /^\s+(?:\+|readonly )?(\w+)\??:?\s*\([^;]*?(?:=>|\):)\s*Promise</gm);
  for (const name of names) add('modules', name, functions, later);
}

const filesOf = (folder: string) => readdirSync(folder).map((name) => join(folder, name));

type Add = (
  registry: 'modules' | 'expoModules',
  name: string,
  functions: readonly string[],
  later?: readonly string[],
  classes?: readonly string[],
) => void;

function readExpoModule(text: string, add: Add, views: Set<string>) {
  const constants = new Map(
    [...text.matchAll(/(?:const val|let) (\w+)\s*=\s*"(\w+)"/g)].map(([, name, value]) => [
      name,
      value,
    ]),
  );
  // The name may be given by a constant: with `const val NAME = "Foo"`, `Name(NAME)` yields
  // `NAME`, which the map turns into `Foo`. `Name("Foo")` isn't in the map and stands as it is.
  const [given = ''] = found(text, /\bName\(\s*"?(\w+)"?\s*\)/g);
  const name = constants.get(given) ?? given;
  if (!name) return;
  const later = found(text, /AsyncFunction(?:<[^(]*>)?\(\s*"(\w+)"|"(\w+)"\s*\)\s*Coroutine/g);
  // `AsyncFunction` doesn't match here; it comes in through `later`.
  const functions = found(text, /(?<!Async|Static)\bFunction(?:<[^(]*>)?\(\s*"(\w+)"/g);
  const classes = found(
    text,
    /\bClass\(\s*"(\w+)"|\bClass\((\w+)(?:::class|\.self)|\bClass<(\w+)>/g,
  );
  add('expoModules', name, functions, later, classes);
  if (/\bView\(/.test(text)) views.add(`ViewManagerAdapter_${name}`);
}

function readJava(text: string, add: Add, views: Set<string>) {
  const constants = new Map(
    [...text.matchAll(/\b(\w+)\s*(?::\s*String)?\s*=\s*"(\w+)"/g)].map(([, name, value]) => [
      name,
      value,
    ]),
  );
  // Both places may name the same module; the second `add` then changes nothing. A class before
  // the constant is dropped, so `name = FooModule.NAME` is looked up as `NAME`.
  const given = [
    ...found(text, /getName\(\)\s*(?::\s*String)?\s*(?:=|\{\s*return)\s*"?(\w+)"?/g),
    ...found(text, /@ReactModule\(name\s*=\s*(?:\w+\.)?"?(\w+)"?/g),
  ];
  // `[^(]*?` stops at the first bracket, so an annotation with arguments is not matched here,
  // while the pattern for `functions` allows for one.
  const later = found(text, /@ReactMethod[^(]*?(?:fun|void)\s+(\w+)\([^)]*\bPromise\b/g);
  const functions = found(text, /@ReactMethod(?:\([^)]*\))?\s[^(]*?\b(\w+)\(/g);
  for (const one of given) {
    const name = constants.get(one) ?? one;
    // One mention of a view manager makes the file a view's, and its methods are then not
    // recorded.
    if (/View(Group)?Manager\b/.test(text)) views.add(name);
    else add('modules', name, functions, later);
  }
}

function readObjectiveC(text: string, add: Add) {
  const [implementation = ''] = found(text, /@implementation\s+(\w+)/g);
  // `RCT_EXPORT_MODULE()` captures an empty string, which stands for the name of the class.
  const names = [
    ...found(text, /RCT_EXPORT_MODULE\((\w*)\)/g),
    ...found(text, /RCT_EXTERN(?:_REMAP)?_MODULE\((\w+)/g),
  ].map((name) => name || implementation);
  // A large module is spread over several files, and only one of them names it.
  if (names.length === 0 && implementation) names.push(implementation);
  // The repeated group steps over the bracketed types of earlier arguments, such as `(NSString
  // *)`, to reach a promise block further on.
  const later = found(
    text,
    /RCT_(?:EXPORT|EXTERN)_METHOD\(\s*(\w+)[^)]*?(?:\([^)]*\)[^)]*?)*RCTPromiseResolveBlock/g,
  );
  const functions = found(
    text,
    /RCT_(?:EXPORT|EXTERN|REMAP)_(?:BLOCKING_SYNCHRONOUS_)?METHOD\(\s*(\w+)/g,
  );
  for (const name of names) add('modules', name, functions, later);
}
