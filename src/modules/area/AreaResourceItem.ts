/*
 * Shows one resource point on an area's page and plays its effects. `init` gives it its fixed row,
 * and `refresh` then brings yield, holder, area and page. `_showHolder` turns the holder into
 * visible nodes, and the arrow among them also serves as the record of ownership that `isOwn` and
 * the conquest check read. `update` holds the conquest effect back until no battle is awaited,
 * while a timer counts down the plunder pause.
 */
import { Account } from '@/cache/account/Account';
import { shine } from '@/core/common/shine';
import { UIItem } from '@/core/common/UIItem';
import { ViewModule } from '@/core/enum/ViewModule';
import { WorldObjectType } from '@/core/enum/WorldEnum';
import { loadFor } from '@/core/manager/loadFor';
import { UIManager } from '@/core/manager/UIManager';
import { Animator, Button, Label, type Layer, Node, Picture, ref, SpriteFrame } from '@/engine';
import type { AreaResInfo } from '@/network/protocol/ProtocolResource';
import type { AreaResRow, AreaYieldRow } from '@/static_data/AreaResJson';
import { picturePath } from '@/static_data/picturePath';
import { KitSprite } from '@/theme';

const { FARMLAND } = WorldObjectType;
const WORKERS = 'ui/scenes/area_resource/workers/';
/**
 * A touch counts less than 60 to either side of the node's origin and less than 50 above or below
 * it, whatever the size of the picture.
 */
const TOUCHED = { width: 120, height: 100 } as const;

/** A resource point on the list: what grows there, who holds it, and how it fares. */
export class AreaResourceItem extends UIItem {
  private _item = ref(Button, 'item');
  private _ring = ref(Node, 'ring');
  private _workers = ref(Picture, 'workers');
  private _flag = ref(Picture, 'flag');
  private _flagName = ref(Label, 'flag/flag_name');
  private _nameBg = ref(Node, 'name_bg');
  private _playerName = ref(Label, 'name_bg/player_name');
  private _plate = ref(KitSprite, 'name_bg/plate');
  private _arrow = ref(Node, 'arrow');
  private _plunder = ref(Node, 'plunder');
  private _plunderCD = ref(Node, 'plunder_cd');
  private _plundering = ref(Animator, 'plundering');

  private _json!: AreaResRow;
  private _yieldJson!: AreaYieldRow;
  private _data: AreaResInfo | undefined;
  private _areaId = 0;
  private _pageId = 0;
  /** Path of the picture that is shown or loaded. */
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

  /**
   * Has to come before `refresh` and before `id` or `index` is read, as they use this row.
   */
  override init(json: AreaResRow): void {
    this._json = json;
  }

  override onLoad(): void {
    super.onLoad();
    // The pictures of neighbours overlap.
    this._item.node.touchArea = ({ x, y }) =>
      Math.abs(x) < TOUCHED.width / 2 && Math.abs(y) < TOUCHED.height / 2;
    this.schedule(() => this._countDown(), 1);
  }

  get isOwn(): boolean {
    // `_showHolder` shows the arrow just for the player's own points, so code that hides it for
    // another reason would change the ownership too.
    return this._arrow.active;
  }

  /** Names and marks lie above the grounds of all points. */
  raiseSigns(signs: Layer): void {
    const { _nameBg, _flag, _arrow, _plunder, _plundering } = this;
    for (const node of [_nameBg, _flag.node, _arrow, _plunder, _plundering.node]) {
      signs.take(node);
    }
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
    // Must run before the next line, which reads the arrow that is set here.
    this._showHolder();
    // A point is won if the army was sent to it and it now bears the player's arrow. A win not yet
    // played survives further refreshes as long as he holds the point, while `_isWanted` counts
    // for a single refresh.
    this._isWon = (this._isWon || this._isWanted) && this._arrow.active;
    this._isWanted = false;
  }

  /** Plays the effect of a conquest after its fight has been watched. */
  override update(): void {
    if (this._isWon && !Account.get().role.battle.isAwaited) {
      // Cleared first, so that the effect plays once and not in each frame.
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
    // `plunderFinish` removes this listener with the same method and target; otherwise each
    // plundering would add to the listeners on the node.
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
    // Noted before loading starts, because the callbacks compare their own icon with it.
    this._icon = icon;
    const path = picturePath(icon);
    loadFor(this, `${path}_1`, SpriteFrame, (frame) => {
      // Loads can finish out of order: if icon A arrives after B was requested, A is dropped
      // instead of covering B.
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
    // A point can have a record and no holder: its name length is then 0, and the flag is shown
    // without name and workers.
    const isHeld = data !== undefined && data.owner_name_len > 0;
    const isOwn = data?.owner_name === Account.get().role.accName;
    this._flag.node.active = data !== undefined;
    this._nameBg.active = isHeld;
    this._workers.node.active = isHeld;
    this._arrow.active = isOwn;
    this._ring.active = isOwn;
    this._plunder.active = data !== undefined && data.plunderFlag !== 0;
    this._plunderCD.active = data !== undefined && data.plunderCDTime > 0;
    if (data) {
      // Any type other than `FARMLAND` gets the silver workers.
      this._workers.path = `${WORKERS}${this._json.type === FARMLAND ? 'farm' : 'silver'}`;
      this._showSign(data, isOwn);
    }
  }

  /** The flag stands at the left end of the name. */
  private _showSign({ flag, owner_name }: AreaResInfo, isOwn: boolean): void {
    this._flagName.text = flag;
    this._playerName.text = owner_name;
    this._plate.part = isOwn ? 'ui/kit/listRowOwn' : 'ui/kit/plate';
    this._flag.path = `ui/scenes/area/flag/${isOwn ? 'shu' : 'wu'}`;
    // The width belongs to the name set above: a name 100 wide puts the flag at -20 - 50 = -70.
    // Without a name it stands at 0.
    this._flag.node.x = owner_name ? -20 - this._playerName.node.width / 2 : 0;
  }

  private _countDown(): void {
    const { _data: data } = this;
    if (!data) {
      return;
    }
    if (data.plunderCDTime > 0) {
      // Counts in the record that `refresh` received, not in a copy. From 2 it goes to 1 and 0,
      // and the third tick hides the sign.
      data.plunderCDTime--;
    } else {
      this._plunderCD.active = false;
    }
  }
}
