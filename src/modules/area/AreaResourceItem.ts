import { Account } from '@/cache/account/Account';
import { VexaPath } from '@/config/VexaPath';
import { shine } from '@/core/common/shine';
import { UIItem } from '@/core/common/UIItem';
import { ViewModule } from '@/core/enum/ViewModule';
import { loadFor } from '@/core/manager/loadFor';
import { UIManager } from '@/core/manager/UIManager';
import { Animator, Button, Label, Node, ref, SpriteFrame } from '@/engine';
import type { AreaResInfo } from '@/network/protocol/ProtocolResource';
import type { AreaResRow, AreaYieldRow } from '@/static_data/AreaResJson';
import { withoutExtension } from '@/static_data/picturePath';

/** A resource point on the list: what grows there, who holds it, and how it fares. */
export class AreaResourceItem extends UIItem {
  private _item = ref(Button, 'item');
  private _flag = ref(Node, 'flag');
  private _flagName = ref(Label, 'flag/flag_name');
  private _nameBg = ref(Node, 'name_bg');
  private _playerName = ref(Label, 'name_bg/player_name');
  private _arrow = ref(Node, 'arrow');
  private _plunder = ref(Node, 'plunder');
  private _plunderCD = ref(Node, 'plunder_cd');
  private _plundering = ref(Animator, 'plundering');

  private _json!: AreaResRow;
  private _yieldJson!: AreaYieldRow;
  private _data: AreaResInfo | undefined;
  private _areaId = 0;
  private _pageId = 0;
  /** What the picture shows, or waits for. */
  private _icon = '';
  /** Whether the player's army is on its way here, and whether it has taken the point. */
  private _isWanted = false;
  private _isWon = false;

  get id(): number {
    return this._json.ident;
  }

  get areaId(): number {
    return this._areaId;
  }

  get pageId(): number {
    return this._pageId;
  }

  /** The slot by which the server knows the point. */
  get index(): number {
    return Account.get().role.areaResouce.identToIndex(this.id);
  }

  get json(): AreaResRow {
    return this._json;
  }

  get yieldJson(): AreaYieldRow {
    return this._yieldJson;
  }

  override init(json: AreaResRow): void {
    this._json = json;
  }

  override onLoad(): void {
    super.onLoad();
    this.schedule(() => this._countDown(), 1);
  }

  refresh(
    json: AreaYieldRow,
    data: AreaResInfo | undefined,
    area_id: number,
    page_id: number,
  ): void {
    this._yieldJson = json;
    this._data = data;
    this._areaId = area_id;
    this._pageId = page_id;
    this._showPicture();
    this._showHolder();
    this._isWon = (this._isWon || this._isWanted) && this._arrow.active;
    this._isWanted = false;
  }

  /** Of a point that was fought for, the battle tells first. */
  override update(): void {
    if (this._isWon && !Account.get().role.battle.isAwaited) {
      this._isWon = false;
      shine(this._item.node, '35-Settle');
    }
  }

  onClick(): void {
    UIManager.instance.open(ViewModule.RESOURCE_ITEM_VIEW, this);
  }

  /** The player has sent his army to the point. */
  onOccupying(): void {
    this._isWanted = true;
  }

  /** The player has plundered the point. */
  onPlundering(): void {
    const { node } = this._plundering;
    node.active = true;
    node.on('animation-finished', this.plunderFinish, this);
    this._plundering.play();
  }

  plunderFinish(): void {
    const { node } = this._plundering;
    node.active = false;
    node.off('animation-finished', this.plunderFinish, this);
  }

  private _showPicture(): void {
    const { icon } = this._yieldJson;
    if (icon === this._icon) {
      return;
    }
    this._icon = icon;
    const path = VexaPath.IMAGES_UI + withoutExtension(icon);
    loadFor(this, `${path}_1`, SpriteFrame, (frame) => {
      if (icon === this._icon) {
        const { width, height } = frame.originalSize;
        this._item.normalPicture = frame;
        this._item.node.setSize(width, height);
      }
    });
    loadFor(this, `${path}_2`, SpriteFrame, (frame) => {
      if (icon === this._icon) {
        this._item.pressedPicture = frame;
      }
    });
  }

  private _showHolder(): void {
    const { _data: data } = this;
    this._flag.active = data !== undefined;
    this._nameBg.active = data !== undefined && data.owner_name_len > 0;
    this._arrow.active = data?.owner_name === Account.get().role.accName;
    this._plunder.active = data !== undefined && data.plunderFlag !== 0;
    this._plunderCD.active = data !== undefined && data.plunderCDTime > 0;
    if (data) {
      this._flagName.text = data.flag;
      this._playerName.text = data.owner_name;
    }
  }

  private _countDown(): void {
    const { _data: data } = this;
    if (!data) {
      return;
    }
    if (data.plunderCDTime > 0) {
      data.plunderCDTime--;
    } else {
      this._plunderCD.active = false;
    }
  }
}
