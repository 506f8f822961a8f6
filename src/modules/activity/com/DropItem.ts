import { UIItem } from '@/core/common/UIItem';
import { addCopy, Node, RichText, ref } from '@/engine';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { RewardIcon, rewardIcon } from './RewardIcon';

interface Drop {
  line: string;
  goods: readonly CostInfoData[];
}

/** More icons than these get smaller. */
const IN_ROW = 3.4;

/** A place where more can be found than usual, with what it is. */
export class DropItem extends UIItem {
  private _label = ref(RichText, 'label');
  private _goods = ref(Node, 'goods');

  show({ line, goods }: Drop): void {
    this._label.text = line;
    this._goods.destroyChildren();
    for (const one of goods) {
      addCopy(this._goods, rewardIcon, RewardIcon).show(one);
    }
    this._goods.scale = Math.min(1, IN_ROW / goods.length);
  }
}
