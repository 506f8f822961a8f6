import { countTo } from '@/core/common/countTo';
import type { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { cloneNode, Label, type Node, Sprite, withCommas } from '@/engine';
import { getRewardIconPathAndNameAndCount } from '@/static_data/costInfo';
import { showAsyncImage } from '@/utils/asyncPictures';

/** Adds a copy of a cell, with the picture of a reward and a number that may run up to its value. */
export function addReward(
  list: Node,
  template: Node,
  costType: REWARD_GOODS_TYPE,
  count: number,
  from?: number,
): void {
  const cell = cloneNode(template);
  const icon = cell.find('icon')?.getComponent(Sprite);
  const label = cell.find('lb_count')?.getComponent(Label);
  const [picture] = getRewardIconPathAndNameAndCount(costType, count);
  cell.active = true;
  list.addChild(cell);
  if (icon) {
    showAsyncImage(icon, picture);
  }
  if (label) {
    countTo(label, count, withCommas, from);
  }
}
