/*
 * Resolves a reward's cost type and value to an icon and a name, and works out the amount, which
 * may grow with the player's level.
 */
import { Account } from '@/cache/account/Account';
import { Label, ref, Sprite } from '@/engine';
import { getRewardIconPathAndNameAndCount } from '@/static_data/costInfo';
import type { RewardRow } from '@/static_data/RewardRow';
import { showAsyncImage } from '@/utils/asyncPictures';
import { UIView } from './UIView';

/** A reward of a static table: picture, name and amount. */
export class RewardItemView extends UIView {
  _spIcon = ref(Sprite);
  _lblName = ref(Label);
  _lblNum = ref(Label);

  override init({ costType, value, num = 1, multiplyLv }: RewardRow): void {
    const [icon, name, , isItem] = getRewardIconPathAndNameAndCount(costType, value, true);
    // With '0' in the fourth entry `value` itself is the amount; otherwise `num` is, or 1 if the
    // row has none.
    const amount = isItem === '0' ? value : num;
    showAsyncImage(this._spIcon, icon);
    this._lblName.text = name;
    // With `multiplyLv`, an amount of 50 shows as 500 at level 10.
    this._lblNum.text = multiplyLv ? amount * Account.get().role.level : amount;
  }
}
