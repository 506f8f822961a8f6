import { UrlConfig } from '@/core/config/UrlConfig';
import type { NativeFiles } from '@/engine';
import { HttpRequest } from '@/login/HttpRequest';

interface ManifestFile {
  /** Bytes. */
  size: number;
  /** SHA-256, as small hexadecimal digits. */
  digest: string;
}

/** The files of one version of the client, by their paths. */
export interface Manifest {
  version: string;
  assets: Record<string, ManifestFile>;
  /** Folders among them that are looked through, too. */
  searchPaths?: string[];
}

export enum UpdateEvent {
  MANIFEST_FAILED,
  UP_TO_DATE,
  NEW_VERSION,
  PROGRESS,
  FILE_FAILED,
  /** The round is over, but files are missing. */
  FAILED,
  FINISHED,
}

/** Comparison whose result is below 0 if the second version is newer. */
type CompareVersions = (local: string, remote: string) => number;

const MANIFEST_FILE = 'project.manifest';
const PARALLEL = 6;
/** Number of failed files after which the network counts as lost; the others wait for the next round. */
const MOST_FAILURES = 3;

/**
 * Fetches the files of a new version. They are checked and gathered in a folder of their own, and take the
 * place of the old ones only when all are there.
 */
export class HotUpdateDownloader {
  /** Callback for events; `FILE_FAILED` comes with the path of the file. */
  onEvent: ((event: UpdateEvent, path: string) => void) | null = null;
  localManifest: Manifest;
  remoteManifest: Manifest | null = null;
  isBusy = false;
  /** Bytes. */
  totalBytes = 0;
  downloadedBytes = 0;

  private readonly _folder: string;
  private readonly _newFolder: string;
  private _changed: string[] = [];
  private _waiting: string[] = [];

  /** @param _manifestPath where the manifest lies on the resource server */
  constructor(
    private readonly _files: NativeFiles,
    private readonly _manifestPath: string,
    builtIn: Manifest,
    storagePath: string,
    private readonly _compare: CompareVersions,
  ) {
    this._folder = `${storagePath}/`;
    this._newFolder = `${storagePath}-new/`;
    this.localManifest = this._lastUpdate(builtIn) ?? builtIn;
  }

  /** The folders that hold files of the update. */
  get searchPaths(): string[] {
    const { searchPaths = [] } = this.localManifest;
    return [this._folder, ...searchPaths.map((path) => this._folder + path)];
  }

  async checkUpdate(): Promise<void> {
    this.remoteManifest = await this._fetchManifest();
    if (!this.remoteManifest) {
      this._emit(UpdateEvent.MANIFEST_FAILED);
      return;
    }
    const { version, assets } = this.remoteManifest;
    const local = this.localManifest;
    if (this._compare(local.version, version) >= 0) {
      this._emit(UpdateEvent.UP_TO_DATE);
      return;
    }
    const changed = Object.entries(assets).filter(
      ([path, { digest }]) => local.assets[path]?.digest !== digest,
    );
    this._changed = changed.map(([path]) => path);
    this._waiting = [...this._changed];
    this.totalBytes = changed.reduce((sum, [, { size }]) => sum + size, 0);
    this._emit(UpdateEvent.NEW_VERSION);
  }

  /** Fetches what is not there yet, also after a round in which files failed. */
  async update(): Promise<void> {
    const manifest = this.remoteManifest;
    if (!manifest || this.isBusy) {
      return;
    }
    this.isBusy = true;
    const failed: string[] = [];
    const work = async () => {
      for (let path = this._waiting.shift(); path; path = this._waiting.shift()) {
        await this._fetch(path, manifest.assets[path], failed);
        if (failed.length >= MOST_FAILURES) {
          return;
        }
      }
    };
    await Promise.all(Array.from({ length: PARALLEL }, work));
    this._waiting.push(...failed);
    this.isBusy = false;
    if (this._waiting.length > 0) {
      this._emit(UpdateEvent.FAILED);
    } else {
      this._install(manifest);
      this._emit(UpdateEvent.FINISHED);
    }
  }

  /** A file that an earlier, interrupted update has left is not fetched again. */
  private async _fetch(path: string, file: ManifestFile, failed: string[]): Promise<void> {
    const target = this._newFolder + path;
    try {
      if (path.split('/').includes('..')) {
        throw new Error('outside of the folder');
      }
      if (!this._isIntact(target, file)) {
        await this._files.download(UrlConfig.getRemoteAddr() + path, target);
      }
      if (!this._isIntact(target, file)) {
        this._files.remove(target);
        throw new Error('damaged');
      }
    } catch (error) {
      console.log('update of', path, error);
      failed.push(path);
      this._emit(UpdateEvent.FILE_FAILED, path);
      return;
    }
    this.downloadedBytes += file.size;
    this._emit(UpdateEvent.PROGRESS);
  }

  private _isIntact(path: string, { size, digest }: ManifestFile): boolean {
    const files = this._files;
    return files.exists(path) && files.size(path) === size && files.digest(path) === digest;
  }

  private _install(manifest: Manifest): void {
    for (const path of this._changed) {
      this._files.move(this._newFolder + path, this._folder + path);
    }
    this._files.write(this._folder + MANIFEST_FILE, JSON.stringify(manifest));
    this._files.remove(this._newFolder);
    this.localManifest = manifest;
  }

  /** Manifest of the last update; null if the app itself is newer. */
  private _lastUpdate(builtIn: Manifest): Manifest | null {
    const path = this._folder + MANIFEST_FILE;
    const manifest = this._files.exists(path) ? parseManifest(this._files.read(path)) : null;
    if (manifest && this._compare(manifest.version, builtIn.version) >= 0) {
      return manifest;
    }
    this._files.remove(this._folder);
    return null;
  }

  private async _fetchManifest(): Promise<Manifest | null> {
    try {
      const address = UrlConfig.getRemoteAddr() + this._manifestPath;
      return asManifest(await HttpRequest.instance.get(address));
    } catch {
      return null;
    }
  }

  private _emit(event: UpdateEvent, path = ''): void {
    this.onEvent?.(event, path);
  }
}

function parseManifest(text: string): Manifest | null {
  try {
    return asManifest(JSON.parse(text));
  } catch {
    return null;
  }
}

export function asManifest(value: unknown): Manifest | null {
  const manifest = value as Partial<Manifest> | null;
  return manifest?.version && manifest.assets ? (manifest as Manifest) : null;
}
