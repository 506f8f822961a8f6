import { VexaPath } from '@/config/VexaPath';
import { BaseUnit } from '@/core/common/BaseUnit';
import { shine } from '@/core/common/shine';
import { UIItem } from '@/core/common/UIItem';
import { ActionEnum } from '@/core/enum/ActionEnum';
import { loadFor } from '@/core/manager/loadFor';
import { BentPicture, Picture, ref, SpriteFrame } from '@/engine';
import type { KnightBossRow } from '@/static_data/KnightTowerJson';
import { FREE_LAND, type GuardShape, shapeOf } from './guards';

const SPEED = 0.6;
/** Seconds for which a blow is seen. */
const BLOW = 0.24;

/** The tower over the clouds; the boss before it breathes and sways, and starts when he is hit. */
export class GuardedTower extends UIItem {
  private _land = ref(Picture, 'land');
  private _boss = ref(BaseUnit, 'boss');
  private _picture = ref(BentPicture, 'boss');

  private _shape: GuardShape | null = null;
  private _seconds = 0;
  private _blow = 0;
  private _isFreeLandAsked = false;

  override onLoad(): void {
    super.onLoad();
    this._picture.bend = (point) => this._shape?.bend(point, this._seconds, this._blow);
  }

  override update(seconds: number): void {
    this._seconds += seconds;
    this._blow = Math.max(0, this._blow - seconds / BLOW);
  }

  show({ mcName }: KnightBossRow): void {
    const { _boss: boss } = this;
    this._shape = shapeOf(mcName);
    const { place, scale, land } = this._shape;
    this._land.path = land;
    boss.node.active = true;
    boss.node.setPosition(place.x, place.y);
    boss.node.scale = scale;
    boss.setDefaultAction(ActionEnum.IDLE);
    boss.setSpeed(SPEED);
    boss.load(`${VexaPath.EFFECT_KNIGHT_TOWER}${mcName}_2`);
  }

  /** Loads the picture of the free tower at the first hit, since the boss may fall soon. */
  hit(): void {
    this._blow = 1;
    if (!this._isFreeLandAsked) {
      this._isFreeLandAsked = true;
      loadFor(this, FREE_LAND, SpriteFrame, () => {});
    }
  }

  /** The boss is gone at once, and the tower stands free. */
  fall(): void {
    const { node: boss } = this._boss;
    if (boss.active) {
      boss.active = false;
      this._land.path = FREE_LAND;
      shine(this.node, '41-Bomb');
    }
  }
}
