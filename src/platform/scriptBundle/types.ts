/** A script bundle that replaces the running one. */
export interface OfferedBundle {
  version: number;
  bundleUrl: string;
  /** Of the bundle, in hexadecimal. */
  sha256: string;
  signature: string;
}

/** Replaces the app's scripts without a new version of the app. */
export interface ScriptBundle {
  /** 0 for the scripts of the app itself. */
  runningVersion(): Promise<number>;
  /** Resolves with the path of the downloaded bundle. */
  download(url: string): Promise<string>;
  /** Runs the bundle from the next start on. Check its signature first. */
  install(file: string, version: number): Promise<void>;
  restart(): Promise<void>;
}
