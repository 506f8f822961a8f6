import { UIItem } from '@/core/common/UIItem';
import { ActionEnum } from '@/core/enum/ActionEnum';
import { BattleSideEnum } from '@/core/enum/BattleEnum';
import { ease, instantiate, type Node, prefabRef, stopTweens, tween } from '@/engine';
import type { BattleSide } from '@/utils/BattleReport';
import { Army } from './Army';
import { playback } from './playback';

/** Places of a side's board: three ranks of three, the foremost first, each counted from the far edge. */
const SEATS = 9;
/** Distance from which an army marches in. */
const MARCH = 420;
const MARCH_TIME = 0.9;

/** Side of a battle: up to nine armies in three rows. */
export class Troops extends UIItem {
  _army = prefabRef();

  private _side = BattleSideEnum.NONE;
  private _troopsInfo: BattleSide | null = null;
  private _plates: Node | null = null;
  private readonly _armyNodeMap = new Map<number, Node>();
  private readonly _armyMap = new Map<number, Army>();

  get side(): BattleSideEnum {
    return this._side;
  }
  set side(value: BattleSideEnum) {
    this._side = value;
  }

  set troopsInfo(value: BattleSide) {
    this._troopsInfo = value;
  }

  /** The layer above both sides in which the armies show their names and numbers. */
  set plates(value: Node) {
    this._plates = value;
  }

  /** The skill of the side's lord, 0 for none. */
  get masterSkill(): number {
    return this._troopsInfo?.masterSkill ?? 0;
  }

  override onDestroy(): void {
    this._troopsInfo = null;
    this._armyNodeMap.clear();
    this._armyMap.clear();
  }

  /** Sets up the armies. A unit whose place is not on the board is left out. */
  initTroop(): void {
    for (let seat = 1; seat <= SEATS; seat++) {
      const place = this.node.find(`pos_${seat}`);
      if (place) {
        this._armyNodeMap.set(seat, place);
      }
    }
    for (const unit of this._troopsInfo?.battleUnits.values() ?? []) {
      const node = instantiate(this._army);
      const army = node.getComponent(Army);
      const place = this._armyNodeMap.get(unit.pos);
      if (army && place) {
        place.addChild(node);
        army.battleUnit = unit;
        army.side = this._side;
        army.initArmy();
        if (this._plates) {
          army.raisePlate(this._plates, place);
        }
        this._armyMap.set(unit.pos, army);
      }
    }
  }

  getArmy(pos: number): Army | undefined {
    return this._armyMap.get(pos);
  }

  /** The armies that have soldiers left, in the order of the side's units. */
  getAllArmy(): Army[] {
    return [...this._armyMap.values()].filter((army) => !army.isDie());
  }

  /** The soldiers of all armies. */
  get soldiers(): number {
    return this._sumOf(({ armyData }) => armyData.curSoldierNum);
  }

  get fullStrength(): number {
    return this._sumOf(({ armyData }) => armyData.maxSoldierNum);
  }

  /** Puts all armies back to how they stood before the battle. */
  reset(): void {
    for (const army of this._armyMap.values()) {
      stopTweens(army.node);
      army.node.setPosition(0, 0);
      army.reset();
    }
  }

  /** Lets the armies march to their places. */
  march(): void {
    const from = this._side === BattleSideEnum.LEFT ? -MARCH : MARCH;
    for (const army of this._armyMap.values()) {
      army.node.x = from;
      army.play(ActionEnum.WALK);
      tween(army.node)
        .to(MARCH_TIME * playback.DELAY_SPEED, { x: 0 }, ease.sineOut)
        .call(() => army.play(ActionEnum.IDLE))
        .start();
    }
  }

  private _sumOf(value: (army: Army) => number): number {
    let sum = 0;
    for (const army of this._armyMap.values()) {
      sum += value(army);
    }
    return sum;
  }
}
