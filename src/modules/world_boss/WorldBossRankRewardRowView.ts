import { UIView } from '@/core/common/UIView';
import { Label, Node, prefabRef, ref, refs } from '@/engine';
import type { WorldBossRankRewardData } from '@/static_data/WorldBossRankRewardData';
import { showRewards } from './showRewards';

/** Evening rewards of some ranks. */
export class WorldBossRankRewardRowView extends UIView {
  _cellPrefab = prefabRef();
  /** Medals of the first three ranks. */
  _medals = refs(Node);

  private _name = ref(Label, 'name');
  private _rewards = ref(Node, 'rewards');
  private _own = ref(Node, 'own');
  private _ownRank = ref(Label, 'own/rank');

  /** @param rank the player's own, if it is among these; else 0 */
  override init({ ident, name, rewards }: WorldBossRankRewardData, rank: number): void {
    this._name.text = name;
    for (const [index, medal] of this._medals.entries()) {
      medal.active = ident === index + 1;
    }
    showRewards(this._rewards, this._cellPrefab, rewards);
    this._own.active = rank > 0;
    this._ownRank.text = rank;
  }
}
