/*
 * Shows a poster loaded from a remote address and leads the player on when it is tapped. `init`
 * keeps the index, which names the stored mark for hiding it, and the info, which holds the target
 * of the tap. The close button and the tap both end in `_Close`, which also asks for the next
 * poster.
 */
import { Account } from '@/cache/account/Account';
import type { PatFaceInfo } from '@/cache/activity/ActivityInfos';
import { notShowKey } from '@/cache/activity/PatFace';
import { UIView } from '@/core/common/UIView';
import { loadRemotePicture, Node, openPage, ref, Sprite, Toggle } from '@/engine';
import { StorageMgr } from '@/login/StorageMgr';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { forwardToUI } from '@/utils/forwardToUI';

/** Poster in the player's city; a tap opens what it is about. */
export class PatfaceView extends UIView {
  _btnClose = ref(Node);
  _toggleNotShow = ref(Toggle);
  _sprPic = ref(Sprite);

  private _Index = -1;
  private _patFaceInfo: PatFaceInfo | null = null;

  override onLoad(): void {
    super.onLoad();
    this._btnClose.on('touch-end', this._Close, this);
  }

  override init(index: number, info: PatFaceInfo): void {
    this._Index = index;
    this._patFaceInfo = info;
    this._sprPic.node.on('touch-end', this._forward, this);
    void this._showPicture(info.imgId);
  }

  /** Keeps the picture away for the rest of the day, from the next login on. */
  checkNotShow(): void {
    // The mark is stored per index, and taking the tick away removes it again.
    const key = notShowKey(this._Index);
    if (this._toggleNotShow.isChecked) {
      StorageMgr.instance.set(key, DateTimeUtil.getNowTime());
    } else {
      StorageMgr.instance.rm(key);
    }
  }

  /** Closes first: the next picture needs a screen of its own. */
  private _Close(): void {
    this.disposeSelf();
    Account.get().role.patFace._showNextPatFace();
  }

  private _forward(): void {
    const { id = 0, url = '' } = this._patFaceInfo ?? {};
    this._Close();
    // The id may be a number or a numeric string. Both 0 and NaN are falsy and fall through to the
    // url, which opens just for http and https; with neither, the tap merely closes the poster.
    const forwardId = Number.parseInt(String(id), 10);
    if (forwardId) {
      forwardToUI(forwardId);
    } else if (/^https?:\/\//.test(url)) {
      openPage(url);
    }
  }

  private async _showPicture(address: string): Promise<void> {
    try {
      const picture = await loadRemotePicture(address);
      // The view may have been closed while the picture was loading. Then nobody else would free
      // the picture, so it is destroyed here; otherwise that is tied to the end of the view.
      if (this.isValid) {
        this._sprPic.spriteFrame = picture;
        this.atEnd(() => picture.destroy());
      } else {
        picture.destroy();
      }
    } catch (error) {
      // A failed load is caught here, so `init` can start this without awaiting it; the poster
      // stays open and can still be tapped.
      console.warn(`The picture "${address}" cannot be loaded:`, (error as Error).message);
    }
  }
}
