import { Account } from '@/cache/account/Account';
import type { ScaleDrag } from '@/core/common/ScaleDrag';
import { UIItem } from '@/core/common/UIItem';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { InteractionStateEnum } from '@/core/enum/GameEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { SUPREMACY_FUNTION_TYPE } from '@/core/enum/SupremacyEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { loadFor } from '@/core/manager/loadFor';
import { NewGuideMgr } from '@/core/manager/NewGuideMgr';
import { UIManager } from '@/core/manager/UIManager';
import { Label, Node, ref, Sprite, SpriteFrame } from '@/engine';
import type { Building } from '@/network/protocol/ProtocolMainCity';
import type { CastleBuildingRow } from '@/static_data/CastleMap';
import { StaticData } from '@/static_data/StaticData';
import { buildingPictures } from './buildingPictures';
import { raise } from './raise';

/** Buildings without a level of their own. */
const WITHOUT_LEVEL = [
  BuildEnum.FOREST,
  BuildEnum.GENERAL_STAGE,
  BuildEnum.MANSION,
  BuildEnum.ARENA,
  BuildEnum.PUB,
];

/** A building on the map of the main city: it wears the season's picture, and a tap opens what it is for. */
export class BuildItem extends UIItem {
  /** The map's own control, which tells a tap from the end of a drag. */
  scaleDrag: ScaleDrag | null = null;

  private _sprite = ref(Sprite, '');
  private _nameBg = ref(Node, 'name_bg');
  private _name = ref(Label, 'name_bg/name');
  private _levelBg = ref(Node, 'name_bg/level_bg');
  private _diamond = ref(Node, 'name_bg/level_bg/diamond');
  private _level = ref(Label, 'name_bg/level_bg/level');

  private _building: Building | null = null;
  private _row: CastleBuildingRow | null = null;
  private _baseZ = 0;
  private _curLevel = 0;
  /** Whether a new level still has to be animated, as a panel has covered the city. */
  private _hasRisen = false;
  private _normal: SpriteFrame | null = null;
  private _pressed: SpriteFrame | null = null;
  private _dropNormal: (() => void) | null = null;
  private _dropPressed: (() => void) | null = null;
  private _isTouched = false;

  /** Its name, which lies over all buildings. */
  get plate(): Node {
    return this._nameBg;
  }

  get ident(): number {
    return this._building?.id ?? 0;
  }

  get buildType(): BuildEnum {
    return this._building?.build_type ?? 0;
  }

  get curLevel(): number {
    return this._curLevel;
  }

  setBuilding(building: Building, row: CastleBuildingRow, baseZ: number): void {
    this._building = building;
    this._row = row;
    this._baseZ = baseZ;
    this.updateLevel(building.cur_level);
    this._layOut(row);
    this.changeSeason();
  }

  /** A building that has risen shows it as soon as the player sees his city again. */
  updateLevel(level: number): void {
    this._hasRisen ||= level > this._curLevel && this._curLevel > 0;
    this._curLevel = level;
    this._level.text = level;
  }

  /** Fetches the pictures of the present season; until they are there the former ones stay. */
  changeSeason(): void {
    if (!this._row) {
      return;
    }
    this._onTouchCancel();
    this._dropPressed?.();
    this._dropPressed = null;
    this._pressed = null;
    const dropFormer = this._dropNormal;
    const { standing } = buildingPictures(this._row);
    this._dropNormal = loadFor(this, standing, SpriteFrame, (frame) => {
      dropFormer?.();
      this._normal = frame;
      this._sprite.spriteFrame = frame;
    });
  }

  /** Lays the name over all other buildings, where it can be read and touched as well. */
  liftName(zIndex: number): void {
    const { x, y, parent } = this.node;
    this._nameBg.setPosition(x + this._nameBg.x, y + this._nameBg.y);
    parent?.addChild(this._nameBg, zIndex);
  }

  override update(): void {
    if (this._hasRisen && !UIManager.instance.getView(ViewModule.BUILD_LEVEL_UP_VIEW)) {
      this._hasRisen = false;
      raise(this.node, this._nameBg);
    }
  }

  override onLoad(): void {
    super.onLoad();
    for (const node of [this.node, this._nameBg]) {
      node.on('touch-start', this._onTouchStart, this);
      node.on('touch-cancel', this._onTouchCancel, this);
      node.on('touch-end', this._onTouchEnd, this);
    }
    // The level hangs over the end of the name; its touches go on to the name.
    this._diamond.on('touch-start', this._onTouchStart, this);
  }

  private _layOut(row: CastleBuildingRow): void {
    const { h5Cfg } = StaticData.instance;
    const { name_x = 0, name_y = 0 } = h5Cfg.getBuildById(row.ident) ?? {};
    this.node.zIndex = h5Cfg.getBuildZindexById(row.ident) + this._baseZ;
    this._nameBg.setPosition(name_x, name_y);
    this._name.text = row.name;
    this._levelBg.active = !WITHOUT_LEVEL.includes(row.type);
  }

  private _onTouchStart(): void {
    if (!this._isMapAtRest) {
      return;
    }
    this._isTouched = true;
    if (this._pressed) {
      this._sprite.spriteFrame = this._pressed;
    } else if (this._row && !this._dropPressed) {
      this._loadPressed(this._row);
    }
  }

  /**
   * Loads the picture for a pressed building at the first touch, which lets the city open sooner.
   */
  private _loadPressed(row: CastleBuildingRow): void {
    this._dropPressed = loadFor(this, buildingPictures(row).pressed, SpriteFrame, (frame) => {
      this._pressed = frame;
      if (this._isTouched) {
        this._sprite.spriteFrame = frame;
      }
    });
  }

  private _onTouchCancel(): void {
    this._isTouched = false;
    this._sprite.spriteFrame = this._normal;
  }

  private _onTouchEnd(): void {
    this._onTouchCancel();
    if (this._isMapAtRest && this._row) {
      this._open(this._row);
    }
  }

  private get _isMapAtRest(): boolean {
    return !this.scaleDrag || this.scaleDrag.state === InteractionStateEnum.NORMAL;
  }

  private _open(row: CastleBuildingRow): void {
    switch (row.type) {
      case BuildEnum.MANSION:
        UIManager.instance.open(ViewModule.MANSION_VIEW);
        return;
      case BuildEnum.ARENA:
        UIManager.instance.open(ViewModule.ARENA_VIEW);
        return;
      case BuildEnum.PUB:
        Account.get().role.tavern.enter();
        return;
      case BuildEnum.FOREST:
        UIManager.instance.open(ViewModule.HUNTING_VIEW);
        return;
      case BuildEnum.GENERAL_STAGE:
        openModule(MOUDLE_TYPE.MOUDLE_GENERAL_POINT);
        return;
      case BuildEnum.TRIALS_TOWER:
        if (Account.get().role.supremacy.isFunctionOpen(SUPREMACY_FUNTION_TYPE.TOWER)) {
          this._openPanel(row);
        }
        return;
      case BuildEnum.SHOP:
        NewGuideMgr.instance.doNextGuide();
        break;
    }
    this._openPanel(row);
  }

  private _openPanel(row: CastleBuildingRow): void {
    const { BUILD_LEVEL_UP_VIEW } = ViewModule;
    UIManager.instance.open(BUILD_LEVEL_UP_VIEW, this._curLevel, row);
  }
}

function openModule(type: MOUDLE_TYPE): void {
  const menus = StaticData.instance.mainCityDialogConfig.getMenus(type).join(',');
  UIManager.instance.open(ViewModule.COMMON_VIEW, type, menus);
}
