import { HotUpdate } from '@/cache/hot_update/HotUpdate';
import type { HotUpdateDownloader } from '@/cache/hot_update/HotUpdateDownloader';
import { UIView } from '@/core/common/UIView';
import { Label, Node, ProgressBar, ref } from '@/engine';

/** Offers a new version of the client, fetches it, and starts the client again with it. */
export class HotUpdateView extends UIView {
  private _offer = ref(Node, 'panel/offer');
  private _version = ref(Label, 'panel/offer/version');
  private _size = ref(Label, 'panel/offer/size');
  private _download = ref(Node, 'panel/download');
  private _progress = ref(ProgressBar, 'panel/download/progressBar');
  private _loaded = ref(Label, 'panel/download/loaded');
  private _failure = ref(Node, 'panel/failure');

  override onLoad(): void {
    super.onLoad();
    const { instance: update } = HotUpdate;
    update.updateProcessCallback = (mgr) => this._showProgress(mgr);
    update.updateFinishCallback = () => HotUpdate.restart();
    update.updateFailedCallback = (mgr) => this._onFailed(mgr);
    this.showDownloadTips();
  }

  override onDestroy(): void {
    const { instance: update } = HotUpdate;
    update.updateProcessCallback = null;
    update.updateFinishCallback = null;
    update.updateFailedCallback = null;
    super.onDestroy();
  }

  /** Shows the size of the download. */
  showDownloadTips(): void {
    const { mgr } = HotUpdate.instance;
    this._version.text = mgr?.remoteManifest?.version ?? '';
    this._size.text = HotUpdate.computedSize(mgr?.totalBytes ?? 0);
    this._showPage(this._offer);
  }

  onStart(): void {
    const { mgr } = HotUpdate.instance;
    if (mgr) {
      this._showPage(this._download);
      this._showProgress(mgr);
      void mgr.update();
    }
  }

  /** After the last retry only a new start helps; it goes on where this one has ended. */
  onRetry(): void {
    const { instance: update } = HotUpdate;
    if (update.retryTimes >= HotUpdate.MAX_RETRY_TIMES) {
      HotUpdate.restart();
      return;
    }
    this._showPage(this._download);
    update.retryDownloadFailFiles();
  }

  private _showProgress({ downloadedBytes, totalBytes }: HotUpdateDownloader): void {
    this._progress.progress = totalBytes > 0 ? downloadedBytes / totalBytes : 0;
    const sizes = [downloadedBytes, totalBytes].map(HotUpdate.computedSize);
    this._loaded.text = sizes.join(' / ');
  }

  /** Other files may still be on their way after the first that failed. */
  private _onFailed(mgr: HotUpdateDownloader): void {
    if (!mgr.isBusy) {
      this._showPage(this._failure);
    }
  }

  private _showPage(page: Node): void {
    for (const one of [this._offer, this._download, this._failure]) {
      one.active = one === page;
    }
  }
}
