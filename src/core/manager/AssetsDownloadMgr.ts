import { UrlConfig } from '@/core/config/UrlConfig';
import { host } from '@/engine';

/** Milliseconds that the server has to tell the size of a file. */
const SIZE_TIMEOUT = 5000;

/** Folder of the files on the resource server. */
const REMOTE_FOLDER = 'zolh5/resFile/303_1334/resources/';

/** The list that the download cache keeps of its files. */
interface CacheList {
  files?: Record<string, { url?: string }>;
}

/** Fetches single files from the resource server into the app's own storage, as long as they are not there. */
export class AssetsDownloadMgr {
  static readonly RES_FILE = 'resDir';

  static readonly instance = new AssetsDownloadMgr();

  static getInstance(): AssetsDownloadMgr {
    return AssetsDownloadMgr.instance;
  }

  get writePath(): string {
    return (host.native?.files.writablePath ?? '') + AssetsDownloadMgr.RES_FILE;
  }

  /** Must run first, so that downloads land in the folder. */
  init(): void {
    const { native } = host;
    if (native) {
      if (!native.files.exists(this.writePath)) {
        native.files.createFolder(this.writePath);
      }
      native.downloads.folder = this.writePath;
    }
    console.log('downloader init finish');
  }

  /** Resolves when it is known whether the file must be fetched, not when it has arrived. */
  async loadRes(file: string): Promise<void> {
    const address = UrlConfig.RES_URL + REMOTE_FOLDER + file;
    const cached = host.native?.downloads.find(address) || this._findInList(file);
    if (cached) {
      const remoteSize = await this.getHttpFileSize(address);
      const localSize = String(host.native?.files.size(cached));
      console.log('remote size:', remoteSize, 'local size:', localSize);
      if (remoteSize === localSize) {
        return;
      }
    }
    void this._doDownLoad(address);
  }

  /** The size as text; empty when it cannot be learnt. */
  async getHttpFileSize(url: string): Promise<string> {
    try {
      const signal = AbortSignal.timeout(SIZE_TIMEOUT);
      const response = await fetch(url, { method: 'HEAD', signal });
      const size = response.status < 400 ? (response.headers.get('content-length') ?? '') : '';
      console.log('file size:', size, url);
      return size;
    } catch {
      return '';
    }
  }

  async _doDownLoad(url: string): Promise<void> {
    try {
      const path = await host.native?.downloads.download(url);
      console.log('downloaded', url, path);
    } catch (error) {
      console.error('_doDownLoad:error', error);
    }
  }

  private _findInList(file: string): string {
    const files = host.native?.files;
    const list = `${this.writePath}/cacheList.json`;
    if (!files?.exists(list)) {
      return '';
    }
    const entries = (JSON.parse(files.read(list)) as CacheList).files ?? {};
    const url = entries[`${this.writePath}/${file}`]?.url;
    const path = url ? `${this.writePath}/${url}` : '';
    console.log('find cache_str:', path);
    return path;
  }
}
