/*
 * Runs the start-up check for a newer client on phones and decides whether the player gets to the
 * login or to the download screen. The first access to the singleton loads the manifest that comes
 * with the app, builds a downloader from it, asks the notice board and only then lets the
 * downloader compare versions. The downloader reports through its single `onEvent` slot, which
 * holds the check handler first and the download handler once a new version is found. The screen's
 * callbacks are fed from that second handler, which also prepares the search paths for the
 * restart.
 */
import { Account } from '@/cache/account/Account';
import { Board, systemName } from '@/cache/account/Board';
import { VexaPath } from '@/config/VexaPath';
import { CommonConfig } from '@/core/config/CommonConfig';
import { UrlConfig } from '@/core/config/UrlConfig';
import { ViewShowType } from '@/core/enum/ViewEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { BundleMgr } from '@/core/manager/BundleMgr';
import { ResManager } from '@/core/manager/ResManager';
import { UIManager } from '@/core/manager/UIManager';
import { host, JsonAsset, storage } from '@/engine';
import { Login } from '@/login/Login';
import { DialogUtil } from '@/utils/DialogUtil';
import { warn } from '@/utils/warn';
import { asManifest, HotUpdateDownloader, type Manifest, UpdateEvent } from './HotUpdateDownloader';

/**
 * Installed updates are looked up under this name at each start, so after a rename the downloader
 * would find no earlier update and fall back to the built-in manifest.
 */
const STORAGE_FOLDER = 'zolh5-remote-asset';
const KILO = 1024;
/** Milliseconds until a board that could not be read is asked for again. */
const RETRY = 5000;

type OnProcess = (downloader: HotUpdateDownloader, remote: Manifest | null) => void;
type OnFinish = (downloader: HotUpdateDownloader, isFinished: true) => void;
type OnFailed = (downloader: HotUpdateDownloader) => void;

/** Fetches new versions of the client on phones, before the login. */
export class HotUpdate {
  static readonly MAX_RETRY_TIMES = 3;
  /** Whether the object has been made, which starts the check. */
  static hasInit = false;
  private static _instance: HotUpdate | null = null;

  static get instance(): HotUpdate {
    if (!HotUpdate._instance) {
      // Stored before `init` runs, so code that asks for the instance during the check gets this
      // object and does not start a second one.
      HotUpdate._instance = new HotUpdate();
      HotUpdate.hasInit = true;
      if (host.isPhone) {
        HotUpdate._instance.init();
      }
    }
    return HotUpdate._instance;
  }

  /**
   * The name is appended without a separator, so `writablePath` has to end in one. The downloader
   * derives its two folders from this path.
   */
  private readonly _storagePath = (host.native?.files.writablePath ?? '/') + STORAGE_FOLDER;
  private _mgr: HotUpdateDownloader | null = null;
  private _currentVersion = '';
  /**
   * Nothing here sets it back to false: once a new version is found, other views stay shut until
   * the client restarts.
   */
  private _hasNewVersion = false;
  private _needRetry = false;
  private _retryTimes = 0;
  private _needRestart = false;

  private _updateProcessCallback: OnProcess | null = null;
  private _updateFinishCallback: OnFinish | null = null;
  private _updateFailedCallback: OnFailed | null = null;

  private constructor() {
    // During a download only its own screen can open.
    UIManager.instance.hasHotUpdate = (view) =>
      this._hasNewVersion && view !== ViewModule.HOT_UPDATE_VIEW;
  }

  get mgr(): HotUpdateDownloader | null {
    return this._mgr;
  }

  /** The version that runs; empty until its manifest is there, and in browsers. */
  get currentVersion(): string {
    return this._currentVersion;
  }

  get hasNewVersion(): boolean {
    return this._hasNewVersion;
  }

  get needRetry(): boolean {
    return this._needRetry;
  }

  get retryTimes(): number {
    return this._retryTimes;
  }

  set updateProcessCallback(callback: OnProcess | null) {
    this._updateProcessCallback = callback;
  }

  set updateFinishCallback(callback: OnFinish | null) {
    this._updateFinishCallback = callback;
  }

  set updateFailedCallback(callback: OnFailed | null) {
    this._updateFailedCallback = callback;
  }

  // The check

  init(): void {
    console.log('hot update init');
    // Used twice: to load the manifest that comes with the app, and by the downloader, which
    // appends it to the remote address to get the newest one.
    const path = `${VexaPath.MANIFEST}project_${systemName()}_${Account.get().server.platform}`;
    ResManager.instance.loadAsset(path, JsonAsset, null, (error, asset) => {
      const manifest = asManifest(asset?.json);
      // A failed load and a manifest without version or assets end here alike. The player goes on
      // to the login without a check.
      if (!host.native || !manifest) {
        console.error(`no manifest ${path}:`, error?.message);
        Login.instance.showGameLogin();
        return;
      }
      const { files } = host.native;
      // Handed over unbound, which works only as long as `_compareVersion` does not use `this`.
      const compare = this._compareVersion;
      this._mgr = new HotUpdateDownloader(files, path, manifest, this._storagePath, compare);
      this._mgr.onEvent = this._checkUpdateCb;
      // Not necessarily the version of the built-in manifest: the downloader's constructor prefers
      // an installed update that is at least as new.
      this._currentVersion = this._mgr.localManifest.version;
      this._askBoard(this._mgr);
    });
  }

  /** Notices keep everybody out; so does a board that cannot be read, until it can. */
  private async _askBoard(mgr: HotUpdateDownloader): Promise<void> {
    try {
      await Board.instance.requestBoard(this._currentVersion);
    } catch (hasNotices) {
      if (hasNotices) {
        DialogUtil.showDialogWithCb(ViewModule.COMMON_BOARD_VIEW, (dialog) => {
          dialog.singleBtn = true;
        });
      } else {
        warn('notice.socket.error4');
        setTimeout(() => this._askBoard(mgr), RETRY);
      }
      return;
    }
    // Outside of the `try`, so that an error from here is not taken for an answer of the board.
    mgr.checkUpdate();
  }

  /**
   * An arrow function, because the downloader calls it as its own `onEvent`, where `this` of a
   * plain method would be the downloader.
   */
  private readonly _checkUpdateCb = (event: UpdateEvent): void => {
    this._log(event);
    switch (event) {
      case UpdateEvent.NEW_VERSION:
        this._hasNewVersion = true;
        this._showUpdate();
        break;
      // A remote manifest that cannot be fetched does not block the player; the installed version
      // simply goes on to the login.
      case UpdateEvent.MANIFEST_FAILED:
      case UpdateEvent.UP_TO_DATE:
        Login.instance.showGameLogin();
    }
    this._currentVersion = this._mgr?.localManifest.version ?? '';
  };

  private _showUpdate(): void {
    if (this._mgr) {
      // The handler changes before the screen appears, so that a download begun from there already
      // reports to `_doUpdateCb`.
      this._mgr.onEvent = this._doUpdateCb;
    }
    const view = UIManager.instance.getView(ViewModule.HOT_UPDATE_VIEW);
    if (view) {
      view.showDownloadTips();
    } else {
      UIManager.instance.show(ViewModule.HOT_UPDATE_VIEW, ViewShowType.REPLACE_ALL);
    }
  }

  /** Result below 0 if the remote version is newer. A version with more parts counts as newer. */
  _compareVersion(local: string, remote: string): number {
    console.log(`version A is ${local}, version B is ${remote}`);
    // Parts are compared as numbers, not as text: local 1.2.10 against remote 1.2.9 gives 10 - 9 =
    // 1, so nothing is fetched. Parts the remote version lacks count as 0, while local 1.2 against
    // remote 1.2.0 gives -1 through the length check.
    const [ours, theirs] = [local, remote].map((version) => version.split('.'));
    for (const [index, part] of ours.entries()) {
      const difference = Number.parseInt(part, 10) - Number.parseInt(theirs[index] ?? '0', 10);
      if (difference !== 0) {
        return difference;
      }
    }
    return theirs.length > ours.length ? -1 : 0;
  }

  // The download

  private readonly _doUpdateCb = (event: UpdateEvent, path: string): void => {
    const mgr = this._mgr;
    if (!mgr) {
      return;
    }
    this._log(event);
    switch (event) {
      case UpdateEvent.PROGRESS:
        this._updateProcessCallback?.(mgr, mgr.remoteManifest);
        break;
      case UpdateEvent.FINISHED:
        console.log('total bytes:', mgr.totalBytes, 'downloaded:', mgr.downloadedBytes);
        this._needRestart = true;
        break;
      case UpdateEvent.FILE_FAILED:
        warn('loading.table.error', path);
        this._needRetry = true;
        break;
      case UpdateEvent.FAILED:
        this._needRetry = true;
    }
    // `_needRetry` stays set until `retryDownloadFailFiles` clears it, so later events of the same
    // round reach the failed callback too.
    if (this._needRetry && this._updateFailedCallback) {
      this._updateFailedCallback(mgr);
    } else if (this._needRestart) {
      this._finish(mgr);
    }
  };

  /** Puts the new files first in the search paths for the next start. */
  private _finish(mgr: HotUpdateDownloader): void {
    mgr.onEvent = null;
    const { files } = host.native!;
    // A Set keeps the first place of each path, so the update's folders lead and are not listed
    // twice: U before the old [U, R] gives [U, R]. Empty paths and folders that do not exist drop
    // out.
    const paths = [...new Set([...mgr.searchPaths, ...files.searchPaths])].filter(
      (path) => path && files.isFolder(path),
    );
    for (const file of paths.flatMap((path) => files.list(path))) {
      // `project.manifest` has to survive: the downloader reads it at the next start, and without
      // it would delete the installed update.
      if (file.endsWith('.manifest') && !file.endsWith('project.manifest')) {
        files.remove(file);
      }
    }
    storage.setItem(CommonConfig.HOT_UPDATE_CACHE_KEY, JSON.stringify(paths));
    files.searchPaths = paths;
    // `FINISHED` comes after the installation, so `localManifest` is the new manifest by now.
    this._currentVersion = mgr.localManifest.version;
    this._updateFinishCallback?.(mgr, true);
  }

  /** Three times at most. */
  retryDownloadFailFiles(): void {
    const isWaiting = this._needRetry;
    // Cleared before the new round, so that failures in it can set the flag again. The counter
    // lets rounds start at 0, 1 and 2 and is not reset in this class.
    this._needRetry = false;
    if (isWaiting && this._mgr && this._retryTimes < HotUpdate.MAX_RETRY_TIMES) {
      this._retryTimes++;
      this._mgr.update();
    }
  }

  /** Starts the whole client again, in its new version. */
  static restart(): void {
    for (const bundle of host.isNative ? BundleMgr.instance.allBundles : []) {
      const address = `${UrlConfig.getRemoteAddr()}${bundle}/config.json`;
      console.log('cache_key:', address);
      // Drops the stored bundle configurations before the restart, so that the new run does not
      // find the old copies.
      if (host.native?.downloads.find(address)) {
        host.native.downloads.remove(address);
        console.log('del bundle cahce:', address);
      }
    }
    console.log('do restart game');
    host.native?.restart();
  }

  /** Deletes all that was ever downloaded. */
  clearHotupdateInfos(): void {
    host.native?.files.remove(this._storagePath);
  }

  /** A size as players read it. */
  static computedSize(bytes: number): string {
    const kilobytes = bytes / KILO;
    const megabytes = kilobytes / KILO;
    // Limits belong to the smaller unit: 1,048,576 bytes read "1024KB", 1,572,864 read "1.5MB".
    // Kilobytes are rounded up, so 1 byte already shows as "1KB".
    if (kilobytes <= KILO) {
      return `${Math.ceil(kilobytes)}KB`;
    }
    return megabytes <= KILO ? `${megabytes.toFixed(1)}MB` : `${(megabytes / KILO).toFixed(2)}GB`;
  }

  private _log(event: UpdateEvent): void {
    const { localManifest, remoteManifest } = this._mgr ?? {};
    const versions = [localManifest?.version, remoteManifest?.version];
    // The name comes from the reverse mapping that TypeScript gives numeric enums; with string
    // values this lookup would fail.
    console.log('hot update:', UpdateEvent[event], ...versions);
  }
}
