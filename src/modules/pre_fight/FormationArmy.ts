import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { VexaPath } from '@/config/VexaPath';
import { UIItem } from '@/core/common/UIItem';
import { BattleSideEnum } from '@/core/enum/BattleEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import {
  distance,
  Label,
  type Layer,
  Node,
  type Point,
  type PointerInput,
  ref,
  Sprite,
} from '@/engine';
import { showFlag } from '@/modules/battle/showFlag';
import { figuresFor, lineUp } from '@/modules/battle_group/figures';
import type { GeneralRow } from '@/static_data/GeneralJson';
import { StaticData } from '@/static_data/StaticData';
import { INK, QUALITY_INK } from '@/theme';

const { LEFT, RIGHT } = BattleSideEnum;

/** Seconds until an army has been drawn: one that changes quickly is drawn once. */
const FILL_DELAY = 0.1;
/** Distance from which a touch counts as a drag. */
const SLOP = 8;
const NO_SOLDIER = -1;

interface Troop {
  generalId: number;
  /** The player's own generals may have a name that he has given them. */
  name?: string;
  soldierId: number;
  side: BattleSideEnum;
  soldiers: number;
  fullStrength: number;
}

/** A general on the pre-fight board with his flag and his soldiers; also the picture of him that is dragged. */
export class FormationArmy extends UIItem {
  /** Pictures of the flags: plain, of quality 5 and of quality 6, for the left side and then for the right. */
  _flagIconAry: readonly string[] = [];

  /** Draws the name in place of the army, above all others; set before the army enters the scene. */
  plates: Layer | null = null;

  private _troop = ref(Node, 'troop');
  private _flag = ref(Sprite, 'troop/flag');
  private _nameTxt = ref(Label, 'troop/flag/name_txt');
  private _nameLb = ref(Label, 'nameLb');
  private _plate = ref(Node, 'plate');

  private _generalId = 0;
  private _soldierId = NO_SOLDIER;
  /** Whether a drag may take the general off the board. */
  private _isDraggable = false;

  private _touchStart: Point | null = null;
  private _isMoved = false;

  get generalId(): number {
    return this._generalId;
  }

  get soldierId(): number {
    return this._soldierId;
  }

  /** Scales the army; its name keeps its size. */
  set size(scale: number) {
    this.node.scale = scale;
    this._plate.scale = 1 / scale;
    this._nameLb.node.scale = 1 / scale;
  }

  override onLoad(): void {
    super.onLoad();
    this.node.on('touch-start', this._onTouchStart, this);
    this.node.on('touch-move', this._onTouchMove, this);
    this.node.on('touch-end', this._onTouchEnd, this);
    this.node.on('touch-cancel', this._endTouch, this);
  }

  override onEnable(): void {
    this.plates?.take(this._plate);
    this.plates?.take(this._nameLb.node);
  }

  override onDisable(): void {
    this.plates?.giveBack(this._plate);
    this.plates?.giveBack(this._nameLb.node);
  }

  /** Shows one of the player's generals with the soldiers whom he has now. */
  updatGeneralSoliers(generalId: number): void {
    if (generalId) {
      this._fillSoon(() => this._fillOwn(generalId));
    }
  }

  /** Shows one of the enemy's generals, at full strength. */
  updateEnemySoliers(generalId: number, soldierId: number): void {
    this._fillSoon(() => {
      this._isDraggable = false;
      this._fill({ generalId, soldierId, side: RIGHT, soldiers: 1, fullStrength: 1 });
    });
  }

  /** Makes the army ready to be used for somebody else. */
  clearData(): void {
    this._generalId = 0;
    this._soldierId = NO_SOLDIER;
  }

  // Filling

  /** A later wish takes the place of an earlier one. */
  private _fillSoon(fill: () => void): void {
    this.unscheduleAll();
    this.scheduleOnce(fill, FILL_DELAY);
  }

  private _fillOwn(generalId: number): void {
    const { general } = Account.get().role;
    const record = general.getGeneralById(generalId);
    this._isDraggable = true;
    if (record) {
      this._fill({
        generalId,
        name: record.name,
        soldierId: record.fighterId,
        side: LEFT,
        soldiers: general.getGeneralCurrentSoldiers(record),
        fullStrength: record.max_soldiers,
      });
    }
  }

  private _fill({ generalId, name, soldierId, side, soldiers, fullStrength }: Troop): void {
    this._generalId = generalId;
    this._soldierId = soldierId;
    const row = StaticData.instance.general.getGeneralById(generalId);
    this._initFlag(row && { ...row, name: name || row.name }, soldierId, side);
    const file = StaticData.instance.soldier.getSoldierFileNameById(soldierId);
    const shown = figuresFor(soldiers, fullStrength);
    for (const [index, figure] of lineUp(this._troop, soldierId, side).entries()) {
      figure.resetFilePath(file && VexaPath.BATTLE_ARMY + file);
      figure.node.active = index < shown;
    }
  }

  private _initFlag(general: GeneralRow | null, soldierId: number, side: BattleSideEnum): void {
    showFlag(this._flag, this._nameTxt, this._flagIconAry, general, soldierId, side);
    this._nameLb.text = general?.name ?? '';
    this._nameLb.node.color = QUALITY_INK[general?.qualityType ?? 0] ?? INK.cream;
  }

  // Touches

  private _onTouchStart({ location }: PointerInput): void {
    this._touchStart = location;
  }

  private _onTouchMove({ location }: PointerInput): void {
    if (!this._touchStart || distance(location, this._touchStart) < SLOP) {
      return;
    }
    this._isMoved = true;
    if (this._soldierId !== NO_SOLDIER && this._isDraggable) {
      const general_id = this._generalId;
      EventCenter.instance.emit(EventEnum.GENERAL_HEAD_MOVE_ID, { general_id, is_list: false });
    }
  }

  private _onTouchEnd(): void {
    if (!this._isMoved && this._generalId !== 0 && this._soldierId !== NO_SOLDIER) {
      const { GENERAL_INFO_POP_VIEW } = ViewModule;
      const { _generalId, _soldierId, _isDraggable } = this;
      UIManager.instance.open(GENERAL_INFO_POP_VIEW, _generalId, _soldierId, _isDraggable);
    }
    this._endTouch();
  }

  private _endTouch(): void {
    this._isMoved = false;
    this._touchStart = null;
  }
}
