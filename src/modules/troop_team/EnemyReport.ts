import { Account } from '@/cache/account/Account';
import { UIItem } from '@/core/common/UIItem';
import { TypeXmlEnum } from '@/core/enum/TypeXmlEnum';
import { addCopy, Label, Node, prefabRef, ref, refs } from '@/engine';
import { meritOfTeamFight } from '@/rules/troopTeams';
import type { MapObjectRow } from '@/static_data/InstanceMap';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { TeamRewardItem } from './TeamRewardItem';

/** Report on the enemy: his strength, the conditions for an attack, and the possible rewards. */
export class EnemyReport extends UIItem {
  _rewardPrefab = prefabRef();
  /** The values of the rows "item_0" to "item_8". */
  _rows = refs(Label);

  private _rewards = ref(Node, 'rewards');
  private _attempts = ref(Label, 'attempts');

  override init(npc: MapObjectRow): void {
    const { name, level = 0, troops, Legion } = npc;
    const legion = Legion?.[0];
    const { types } = StaticData.instance;
    const values = [
      `${name}  Lv${level}`,
      legion ? (types.getTypeInfoById(legion.teamType, TypeXmlEnum.TEAM)?.name ?? '') : '',
      level,
      legion?.maxVictory ?? '',
      meritOfTeamFight(npc, Account.get().role.level),
      `${troops}`.split(',').length,
      legion ? `${legion.minPlayer}-${legion.maxPlayer}` : '',
    ];
    for (const [index, row] of this._rows.entries()) {
      row.text = values[index] ?? '';
    }
    this._showRewards(npc);
  }

  /** Shows the number of fights left today. */
  showAttempts(left: number, limit: number): void {
    this._attempts.text = `${getText('troop.title.1')}${left}/${limit}`;
  }

  /** Shows the possible finds, or else the certain rewards. */
  private _showRewards({ DropItem, Reward = [] }: MapObjectRow): void {
    const [drop] = DropItem ?? [];
    if (drop) {
      this._addReward().InitType(drop.itemId, drop.rate);
      return;
    }
    for (const { costType, value, num } of Reward) {
      this._addReward().InitNum(costType, value, num);
    }
  }

  private _addReward(): TeamRewardItem {
    return addCopy(this._rewards, this._rewardPrefab, TeamRewardItem);
  }
}
