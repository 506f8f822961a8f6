/*
 * Takes the last treasure and the finds so far from the AncientCity state and fills a set of cells
 * with each, once, on load. The shine and the cell animations begin in start, and a reset of the
 * exploration disposes the view.
 */
import { AncientCity } from '@/cache/ancient_city/AncientCity';
import { shine } from '@/core/common/shine';
import { View } from '@/core/common/View';
import { EventEnum } from '@/core/enum/EventEnum';
import { Node, ref } from '@/engine';
import { RewardRows } from './RewardRows';

/** The open chest: the treasure found last, and all that the exploration has found so far. */
export class AncientCityReward extends View {
  private _chest = ref(Node, 'chest');
  private _treasure = ref(RewardRows, 'treasure');
  private _found = ref(RewardRows, 'found/rewards');

  override onLoad(): void {
    super.onLoad();
    const { found, treasure } = AncientCity.instance;
    // Without a treasure the list is empty and no cell is added.
    this._treasure.fill(treasure?.rewards ?? []);
    this._found.fill(found);
    this.on(EventEnum.ON_ANCIENT_RESET, this.disposeSelf);
  }

  override start(): void {
    super.start();
    shine(this._chest, '35-Settle');
    for (const cell of this._treasure.cells) {
      cell.play();
    }
  }

  onClose(): void {
    this.disposeSelf();
  }
}
