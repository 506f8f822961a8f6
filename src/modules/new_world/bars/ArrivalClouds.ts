import { Account } from '@/cache/account/Account';
import { coverWindow } from '@/core/common/coverWindow';
import { UIItem } from '@/core/common/UIItem';
import { CHILD_CITY_CLOUD_TYPE as Clouds } from '@/core/enum/ChildEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Animator, instantiate, prefabRef } from '@/engine';

const CLIPS = { [Clouds.APPEAR]: 'QT193_2', [Clouds.DISAPPEAR]: 'QT193_1' };

/** Clouds that cover the map on the player's first arrival until he has closed the help. */
export class ArrivalClouds extends UIItem {
  _cloudPrefab = prefabRef();

  private _cloudAni: Animator | null = null;
  private _cloudAniType = Clouds.NULL;
  /** Whether the clouds are closed and the help is open. */
  private _isCovered = false;

  override start(): void {
    this.on(EventEnum.NEW_WORLD_DESC_CLOSE_STATE, this._onCloseDescPop);
  }

  /** Parts the clouds as soon as the help is gone, for whatever reason. */
  override update(): void {
    if (
      this._isCovered &&
      !UIManager.instance.isOpenOrDue(ViewModule.NEW_WORLD_HELP_PREVIEW_VIEW)
    ) {
      this._onCloseDescPop();
    }
  }

  close(): void {
    const clouds = instantiate(this._cloudPrefab);
    coverWindow(clouds);
    clouds.on('animation-finished', this._onFinished, this);
    this.node.addChild(clouds);
    this._cloudAni = clouds.getComponent(Animator);
    this._play(Clouds.APPEAR);
  }

  private _onCloseDescPop(): void {
    if (this._isCovered) {
      this._isCovered = false;
      this._play(Clouds.DISAPPEAR);
    }
  }

  private _play(type: Clouds.APPEAR | Clouds.DISAPPEAR): void {
    Account.get().role.newWorld.isFirstEnter = false;
    this.node.active = true;
    this._cloudAniType = type;
    this._cloudAni?.play(CLIPS[type]);
  }

  private _onFinished(): void {
    if (this._cloudAniType === Clouds.APPEAR) {
      this._isCovered = true;
      UIManager.instance.open(ViewModule.NEW_WORLD_HELP_PREVIEW_VIEW);
    } else {
      this.node.active = false;
      this.node.destroyChildren();
    }
  }
}
