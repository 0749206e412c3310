/*
 * Gives the script a file system, an image editor and a picture picker that work on real files in
 * the phone's own folder. Addresses from the script are mapped into that folder at one point, and
 * writing through it is also where a full phone refuses. The file and directory classes keep just
 * an address and look at the disk anew at each question. Pictures are not really cut or scaled:
 * the editor reckons with sizes alone, and new pictures get an address of their own in the cache.
 */
import {
  existsSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  statSync,
  writeFileSync,
} from 'node:fs';
import { dirname, join } from 'node:path';
import { NativeObject } from '../Bridge';
import { takePhoto, withoutNotes } from '../photo';
import { failure, type Native, type Part } from './Native';

const SCHEME = 'file://';
/** A file of the phone by its address there. */
export function fileAt({ system }: Pick<Native, 'system'>, address: string) {
  if (!address.startsWith(SCHEME)) throw new Error(`Not the address of a file: ${address}`);
  const path = join(system.options.folder, decodeURI(address.slice(SCHEME.length)));
  return {
    path,
    read: () => readFileSync(path),
    write(content: Uint8Array | string) {
      // Checked first, so a full phone is left without new folders or half a file. After that the
      // missing folders above the file are made, and content that was there is replaced.
      if (system.isFull) throw new Error('write failed: ENOSPC (No space left on device)');
      mkdirSync(dirname(path), { recursive: true });
      writeFileSync(path, content);
    },
  };
}

type Place = string | FileSystemPath;
const addressOf = (place: Place) => (typeof place === 'string' ? place : place.uri);

/** Both know their address; it can change when they are moved. */
abstract class FileSystemPath extends NativeObject {
  /**
   * The one thing that these objects remember. Whatever else they tell is worked out from it, so
   * changing it is enough to make the object follow its file.
   */
  protected address: string;
  constructor(place: Place) {
    super();
    this.address = addressOf(place);
  }
  get uri() {
    return this.address;
  }
  validatePath() {
    if (!this.address.startsWith(SCHEME)) throw new Error(`Not a path: ${this.address}`);
  }
}

export function files(native: Native): Part {
  const at = (place: Place) => fileAt(native, addressOf(place));
  // Finds the destination for copying and moving, and throws before anything is touched when
  // something is already there and `overwrite` is not set.
  const target = (place: Place, options?: { overwrite?: boolean }) => {
    const file = at(place);
    if (existsSync(file.path) && !options?.overwrite) throw new Error('Destination already exists');
    return file;
  };

  class FileSystemFile extends FileSystemPath {
    private get path() {
      return at(this).path;
    }
    get exists() {
      // `statSync` throws for a path that does not exist, so the first check has to stay in front.
      // A directory at this path does not count as a file.
      return existsSync(this.path) && statSync(this.path).isFile();
    }
    get size() {
      return this.exists ? statSync(this.path).size : 0;
    }
    get type() {
      return '';
    }
    textSync() {
      return at(this).read().toString();
    }
    async text() {
      return this.textSync();
    }
    async base64() {
      return at(this).read().toString('base64');
    }
    bytesSync() {
      return new Uint8Array(at(this).read());
    }
    async bytes() {
      return this.bytesSync();
    }
    write(content: Uint8Array | string, options?: { encoding?: BufferEncoding }) {
      // Text is turned into bytes by the named encoding, or as UTF-8 without one: 'aGk=' with
      // 'base64' writes the two bytes of 'hi'. Bytes are written as they are.
      at(this).write(
        typeof content === 'string' ? Buffer.from(content, options?.encoding) : content,
      );
    }
    create() {
      at(this).write('');
    }
    delete() {
      rmSync(this.path);
    }
    copySync(place: Place, options?: { overwrite?: boolean }) {
      // Copying goes through `write`, so it makes missing folders and fails on a full phone.
      target(place, options).write(at(this).read());
    }
    async copy(place: Place, options?: { overwrite?: boolean }) {
      this.copySync(place, options);
    }
    moveSync(place: Place, options?: { overwrite?: boolean }) {
      const { path } = target(place, options);
      renameSync(this.path, path);
      // The address changes after the renaming, so if that throws the object still points to where
      // the file is. From here on this object stands for the moved file.
      this.address = addressOf(place);
    }
    async move(place: Place, options?: { overwrite?: boolean }) {
      this.moveSync(place, options);
    }
    info() {
      const { exists, size, uri } = this;
      return { exists, size, uri };
    }
  }

  class FileSystemDirectory extends FileSystemPath {
    get exists() {
      return existsSync(at(this).path);
    }
    create() {
      mkdirSync(at(this).path, { recursive: true });
    }
    delete() {
      rmSync(at(this).path, { recursive: true });
    }
    listAsRecords() {
      const folder = this.uri.replace(/\/?$/, '/');
      return readdirSync(at(this).path, { withFileTypes: true }).map((entry) => ({
        isDirectory: entry.isDirectory(),
        uri: folder + entry.name,
      }));
    }
    info() {
      const { exists, uri } = this;
      return { exists, uri };
    }
  }

  let drawn = 0;
  // The counter keeps pictures of the same millisecond apart.
  const newPicture = () => `${SCHEME}/cache/pictures/${Date.now()}-${++drawn}.jpg`;

  class Image extends NativeObject {
    constructor(
      private readonly source: string,
      private readonly size: { readonly width: number; readonly height: number },
    ) {
      super();
    }
    get width() {
      return this.size.width;
    }
    get height() {
      return this.size.height;
    }
    async saveAsync(options?: { base64?: boolean }) {
      const uri = newPicture();
      // The camera's notes in the photo are not written again.
      const content = withoutNotes(at(this.source).read());
      // The bytes are those of the source without its notes; a new size shows in the answer alone.
      at(uri).write(content);
      const { width, height } = this;
      return { uri, width, height, base64: options?.base64 ? content.toString('base64') : null };
    }
  }
  class Context extends NativeObject {
    /**
     * Each picture is taken to be 800 × 800 at first, whatever its file holds.
     */
    private size = { width: 800, height: 800 };
    constructor(private readonly source: string) {
      super();
    }
    resize({ width, height }: { width?: number | null; height?: number | null }) {
      const { size } = this;
      // One given side sets the scale for the other: from 800 × 400, a width of 400 gives 0.5 and
      // so a height of 200. With both sides given, both are taken as they are, and with neither
      // the size stays.
      const scale = width ? width / size.width : (height ?? size.height) / size.height;
      // A new object, so an image that was rendered earlier keeps its size.
      this.size = { width: width ?? size.width * scale, height: height ?? size.height * scale };
      return this;
    }
    crop({ width, height }: { width: number; height: number }) {
      this.size = { width, height };
      return this;
    }
    rotate() {
      return this;
    }
    async renderAsync() {
      return new Image(this.source, this.size);
    }
  }

  // Shared by the picker, the camera and the cropper: saves the picture under a new address and
  // describes it as the library does. The width and height are those the script asked for, or 800.
  const picked = (picture: Buffer, options: Record<string, unknown>) => {
    // Photos that are neither cut nor made smaller stay as the camera wrote them.
    const isAnew = ['cropping', 'compressImageMaxWidth', 'compressImageQuality'].some(
      (option) => options[option],
    );
    const content = isAnew ? withoutNotes(picture) : picture;
    const address = newPicture();
    at(address).write(content);
    const { width = 800, height = 800 } = options;
    // An iPhone names the path alone.
    const path = native.system.os === 'ios' ? address.slice(SCHEME.length) : address;
    return { path, width, height, size: content.length, mime: 'image/jpeg' };
  };
  const choose = (window: string) => async (options: Record<string, unknown>) => {
    // Any answer but 'done' counts as cancelled.
    if ((await native.system.showSheet(window)) !== 'done')
      throw failure('E_PICKER_CANCELLED', 'User cancelled image selection');
    return picked(await takePhoto(), options);
  };
  const library = {
    openPicker: choose('choose a picture'),
    openCamera: choose('take a picture'),
    // `cropping` is set here because the script need not name it, and without it the photo would
    // keep its notes.
    openCropper: async (options: { path: string }) =>
      picked(at(options.path).read(), { ...options, cropping: true }),
  };

  return {
    modules: {
      RNCImageCropPicker: library,
      ImageLoader: {
        // The two platforms answer in different shapes: a pair on an iPhone, an object on Android.
        getSize: async () =>
          native.system.os === 'ios' ? [800, 800] : { width: 800, height: 800 },
        getSizeWithHeaders: async () => ({ width: 800, height: 800 }),
        prefetchImage: async () => true,
        queryCache: async () => ({}),
      },
      RNSVGSvgViewModule: {
        toDataURL: async (_view: number, _options: unknown, tell: (data: string) => void) =>
          tell((await takePhoto()).toString('base64')),
      },
    },
    expoModules: {
      FileSystem: {
        FileSystemFile,
        FileSystemDirectory,
        documentDirectory: `${SCHEME}/documents/`,
        cacheDirectory: `${SCHEME}/cache/`,
        bundleDirectory: 'asset:///',
        downloadFileAsync: async (address: string, place: Place) => {
          const answer = await fetch(address.replace('http://localhost:4310', native.service));
          // Checked before writing, so an error's text never lands in the file as if it were the
          // download.
          if (!answer.ok) throw new Error(`Unable to download: ${answer.status}`);
          at(place).write(new Uint8Array(await answer.arrayBuffer()));
          return addressOf(place);
        },
      },
      ExpoImageManipulator: {
        Context,
        Image,
        manipulate: (place: Place) => new Context(addressOf(place)),
      },
      ExpoMediaLibrary: {
        requestPermissionsAsync: () => native.system.ask('library'),
        getPermissionsAsync: async () => native.system.look('library'),
        // Reads the file for its length in bytes, so saving an address without a file is a
        // rejection.
        saveToLibraryAsync: async (address: string) =>
          native.system.did('save a picture', at(address).read().length),
      },
      ExpoSharing: {
        isAvailableAsync: async () => true,
        shareAsync: async (address: string) => native.system.did('share', address),
      },
    },
  };
}
