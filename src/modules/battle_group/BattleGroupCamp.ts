import { UIItem } from '@/core/common/UIItem';
import { BattleGroupTroopTypeEnum } from '@/core/enum/BattleEnum';
import { instantiate, type Node, prefabRef } from '@/engine';
import type { BattleTeamGroup } from '@/utils/BattleReportGroup';
import { BattleGroupIdleArmy } from './BattleGroupIdleArmy';
import type { Member } from './BattleGroupTeam';
import type { Lord } from './Lord';

const { ATTACK, DEFENSE } = BattleGroupTroopTypeEnum;

/** Spots of a side where its members wait; the others stand in further rows behind them. */
const SPOTS = 4;
const ROW = { [ATTACK]: { x: -70, y: -45 }, [DEFENSE]: { x: 70, y: 45 } };

/** Waiting troops on both sides of the field. */
export class BattleGroupCamp extends UIItem {
  _armyPrefab = prefabRef();

  /** Waiting troops by member index. */
  private readonly _idleArmies: Record<BattleGroupTroopTypeEnum, Node[]> = {
    [ATTACK]: [],
    [DEFENSE]: [],
  };

  add(
    type: BattleGroupTroopTypeEnum,
    { teamInfoAry }: BattleTeamGroup,
    lords: readonly Lord[],
  ): void {
    const side = type === ATTACK ? 'atk' : 'def';
    for (const [index, member] of teamInfoAry.entries()) {
      const node = instantiate(this._armyPrefab);
      const row = Math.floor(index / SPOTS);
      node.setPosition(ROW[type].x * row, ROW[type].y * row);
      node.scaleX = type === ATTACK ? 1 : -1;
      const army = node.getComponent(BattleGroupIdleArmy);
      if (army) {
        army.battleTeam = member;
        army.lord = lords[index];
      }
      this.node.find(`${side}_idle_${(index % SPOTS) + 1}`)?.addChild(node, -row);
      this._idleArmies[type].push(node);
    }
  }

  /** Shows a waiting troop, or hides it while it is on the field; beaten ones do not return. */
  setWaiting({ type, index }: Member, isWaiting: boolean): void {
    const army = this._idleArmies[type][index];
    if (army) {
      army.active = isWaiting;
    }
  }

  cheer(isCheering: boolean): void {
    for (const army of this.node.getComponentsInChildren(BattleGroupIdleArmy)) {
      army.cheer(isCheering);
    }
  }
}
