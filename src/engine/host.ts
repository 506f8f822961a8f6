import { NativeStandIn } from './NativeStandIn';

/** System on which the game runs. */
export type HostSystem = 'Browser' | 'Android' | 'iOS' | 'Windows' | 'OS X';

/** Files of the app on the device. */
export interface NativeFiles {
  /** The folder that the app may write to; ends in "/". */
  readonly writablePath: string;
  /** Folders for the app's own files; the first one with the file is used. */
  searchPaths: string[];
  exists(path: string): boolean;
  isFolder(path: string): boolean;
  createFolder(path: string): void;
  /** Removes a file, or a folder with all in it. */
  remove(path: string): void;
  read(path: string): string;
  write(path: string, text: string): void;
  /** Takes the place of a file that is there. */
  move(path: string, target: string): void;
  /** Size of a file in bytes. */
  size(path: string): number;
  /** The SHA-256 digest of a file, as small hexadecimal digits. */
  digest(path: string): string;
  /** Fetches a file from an address. */
  download(address: string, path: string): Promise<void>;
  /** Lists all files below a folder. */
  list(folder: string): string[];
}

/** Files that the app has downloaded, by their addresses. */
export interface DownloadCache {
  folder: string;
  /** Local path of an address's file; empty if there is none. */
  find(address: string): string;
  remove(address: string): void;
  /** Gives the path of the new file. */
  download(address: string): Promise<string>;
}

/**
 * Functions of an app around the game. The app puts them at `window.nativeSide` before the game
 * starts.
 */
export interface NativeSide {
  readonly system: HostSystem;
  /** Set when the app is built; without it every further bundle lies on the resource server. */
  readonly settings: { remoteBundles?: string[] } | null;
  readonly files: NativeFiles;
  readonly downloads: DownloadCache;
  /** Calls a static method of a class of the app. */
  call(className: string, method: string, ...values: string[]): string;
  /** Receives every script error that nobody has caught, in place of the handler before. */
  onError(handler: (...values: unknown[]) => void): void;
  restart(): void;
}

declare global {
  interface Window {
    nativeSide?: NativeSide;
  }
}

/** Whether the game runs in a browser or in an app, and the way to that app. */
class Host {
  native: NativeSide | null = findNativeSide();

  get system(): HostSystem {
    return this.native?.system ?? 'Browser';
  }

  get isNative(): boolean {
    return this.native !== null;
  }

  get isPhone(): boolean {
    return this.system === 'Android' || this.system === 'iOS';
  }
}

const APP_SYSTEMS = ['Android', 'iOS', 'Windows', 'OS X'] as const;

/**
 * App around the page. Without one, "?system=android" in the address or the build setting
 * VITE_SYSTEM simulates it.
 */
function findNativeSide(): NativeSide | null {
  if (typeof window === 'undefined') {
    return null;
  }
  const query = new URLSearchParams(window.location.search);
  const wanted: string = query.get('system') ?? import.meta.env.VITE_SYSTEM ?? '';
  const system = APP_SYSTEMS.find((one) => one.toLowerCase() === wanted.toLowerCase());
  return window.nativeSide ?? (system ? new NativeStandIn(system) : null);
}

export const host = new Host();
