import { VexaPath } from '@/config/VexaPath';
import { UIItem } from '@/core/common/UIItem';
import { ActionEnum } from '@/core/enum/ActionEnum';
import { BattleGroupTroopTypeEnum, BattleSideEnum } from '@/core/enum/BattleEnum';
import { loadFor } from '@/core/manager/loadFor';
import { ease, JsonAsset, Node, type Point, ref, SpriteAtlas, stopTweens, tween } from '@/engine';
import { playEffect } from '@/modules/battle/effects';
import { HurtTxt } from '@/modules/battle/HurtTxt';
import { playback } from '@/modules/battle/playback';
import { isArcher } from '@/modules/battle/ranks';
import type { Soldier } from '@/modules/battle/Soldier';
import { StaticData } from '@/static_data/StaticData';
import type { BattleUnit } from '@/utils/BattleReport';
import { figuresFor, lineUp } from './figures';
import { onField } from './onField';

/** Distance and seconds of a unit's charge. */
const LUNGE = 22;
const THERE = 0.12;
const BACK = 0.25;
/** Height of a hit on a unit. */
const HIT = 20;
/** The share of a unit from which on its loss is written larger. */
const GREAT_LOSS = 0.25;
const GREAT = 1.24;

/** Unit of a troop, drawn as nine soldiers who fall as it shrinks. */
export class BattleGroupArmy extends UIItem {
  // Set before the figure enters the scene.
  battleUnit: BattleUnit | null = null;
  troopType = BattleGroupTroopTypeEnum.ATTACK;

  private _numbers = ref(Node, 'numbers');
  private _hurtAdd = ref(HurtTxt, 'numbers/hurt_add');
  private _hurtReduce = ref(HurtTxt, 'numbers/hurt_reduce');

  private _place: Point = { x: 0, y: 0 };
  /** Soldiers in reverse order of their fall. */
  private _figures: Soldier[] = [];
  private _soldiers = 0;
  /** Action that loops until the next one. */
  private _lasting = ActionEnum.IDLE;

  override start(): void {
    if (!this.battleUnit) {
      return;
    }
    this._place = this.node.position;
    const { soldierId, curSoldierNum } = this.battleUnit;
    const isAttacker = this.troopType === BattleGroupTroopTypeEnum.ATTACK;
    const side = isAttacker ? BattleSideEnum.LEFT : BattleSideEnum.RIGHT;
    this._figures = lineUp(this.node, soldierId, side);
    this._soldiers = curSoldierNum;
    for (const figure of this._figures.slice(this._standing)) {
      figure.node.active = false;
    }
    this._dress(StaticData.instance.soldier.getSoldierFileNameById(soldierId));
  }

  get soldiers(): number {
    return this._soldiers;
  }

  isDead(): boolean {
    return this._soldiers <= 0;
  }

  playAction(action: ActionEnum): void {
    if (action === ActionEnum.IDLE || action === ActionEnum.WALK) {
      this._lasting = action;
    }
    for (const figure of this._figures.slice(0, this._standing)) {
      figure.play(action);
    }
    if (action === ActionEnum.ATTACK && !isArcher(this.battleUnit?.soldierId ?? 0)) {
      this._lunge();
    }
  }

  /** Shows its numbers there, above all units. */
  raiseNumbers(layer: Node): void {
    this._numbers.position = this.node.position;
    layer.addChild(this._numbers);
  }

  /** Takes soldiers away or, below 0, gives some back. */
  hurt(loss: number): void {
    this._setSoldiers(Math.max(0, this._soldiers - loss));
    this._numbers.scale = loss < GREAT_LOSS * (this.battleUnit?.maxSoldierNum ?? 0) ? 1 : GREAT;
    const number = loss < 0 ? this._hurtAdd : this._hurtReduce;
    number.hurt = loss;
    number.node.active = true;
    if (playback.IS_EFFECT) {
      playEffect(this.node, loss < 0 ? 'HEAL' : 'CLASH', { y: HIT });
    }
  }

  /** Restores a beaten unit with a number of soldiers. */
  relive(soldiers: number): void {
    this._setSoldiers(soldiers);
  }

  private _lunge(): void {
    const { x, y } = this._place;
    const ahead = onField(this.troopType === BattleGroupTroopTypeEnum.ATTACK ? LUNGE : -LUNGE, 0);
    stopTweens(this.node);
    tween(this.node)
      .to(THERE, { x: x + ahead.x, y: y + ahead.y }, ease.sineIn)
      .to(BACK, { x, y }, ease.sineOut)
      .start();
  }

  private _setSoldiers(soldiers: number): void {
    this._soldiers = soldiers;
    this._figures.forEach((figure, index) => {
      if (index < this._standing) {
        figure.stand();
      } else {
        figure.fall();
      }
    });
  }

  private get _standing(): number {
    return figuresFor(this._soldiers, this.battleUnit?.maxSoldierNum ?? 0);
  }

  /** Soldiers whose pictures come late join in what the others do. */
  private _dress(file: string): void {
    if (!file) {
      return;
    }
    const path = VexaPath.BATTLE_ARMY + file;
    loadFor(this, path, JsonAsset, () =>
      loadFor(this, path, SpriteAtlas, () => {
        for (const figure of this._figures) {
          figure.setFilePath(path);
        }
        this.playAction(this._lasting);
      }),
    );
  }
}
