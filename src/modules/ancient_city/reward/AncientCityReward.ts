import { AncientCity } from '@/cache/AncientCity';
import { shine } from '@/core/common/shine';
import { View } from '@/core/common/View';
import { EventEnum } from '@/core/enum/EventEnum';
import { instantiate, Node, prefabRef, ref } from '@/engine';
import type { AncientCityReward as Reward } from '@/network/protocol/ProtocolAncientCity';
import { RewardItem } from './RewardItem';

/** The open chest: the treasure found last, and all that the exploration has found so far. */
export class AncientCityReward extends View {
  _rewardPfb = prefabRef();

  private _chest = ref(Node, 'chest');
  private _treasure = ref(Node, 'treasure');
  private _found = ref(Node, 'found/rewards');

  override onLoad(): void {
    super.onLoad();
    const { found, treasure } = AncientCity.instance;
    this._fill(this._treasure, treasure?.rewards ?? []);
    this._fill(this._found, found);
    this.on(EventEnum.ON_ANCIENT_RESET, this.disposeSelf);
  }

  override start(): void {
    super.start();
    shine(this._chest, '35-Settle');
    for (const cell of this._treasure.getComponentsInChildren(RewardItem)) {
      cell.play();
    }
  }

  private _fill(row: Node, rewards: readonly Reward[]): void {
    for (const reward of rewards) {
      const node = instantiate(this._rewardPfb);
      node.getComponent(RewardItem)?.init(reward);
      row.addChild(node);
    }
  }

  onClose(): void {
    this.disposeSelf();
  }
}
