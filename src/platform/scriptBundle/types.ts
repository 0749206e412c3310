/** A script bundle that replaces the running one. */
export interface OfferedBundle {
  version: number;
  bundleUrl: string;
  /** Of the bundle, in hexadecimal. */
  sha256: string;
  signature: string;
}

/** Replaces the app's scripts between two versions of the app. */
export interface ScriptBundle {
  /** 0 for the scripts that came with the app itself. */
  runningVersion(): Promise<number>;
  /** Completes with the path of the downloaded bundle. */
  download(url: string): Promise<string>;
  /** The bundle runs from the next start on. Its origin must have been checked before. */
  install(file: string, version: number): Promise<void>;
  restart(): Promise<void>;
}
