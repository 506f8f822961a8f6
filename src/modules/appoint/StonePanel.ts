import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { wishedStone } from '@/rules/appoint';
import type { AttrStoneRow } from '@/static_data/AttrStoneData';
import { getCostInfo } from '@/static_data/costInfo';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { AppointPanel } from './AppointPanel';

const { ATTSTONE, ORANGE_JADE } = REWARD_GOODS_TYPE;

/** A pool of stones. The wish chooses one of three kinds; of these the pool has three grades. */
export abstract class StonePanel extends AppointPanel {
  /** The grades of its stones; the last one is the wish itself. */
  protected abstract readonly grades: readonly number[];

  protected _chooseIndex = 0;

  protected _show(wish: number): void {
    this._chooseIndex = wish;
    this._preview(0, ORANGE_JADE, 0);
    const { json } = StaticData.instance.attrStone;
    const stones = this.grades.flatMap((grade) => wishedStone(json, wish, grade) ?? []);
    for (const [index, { ident }] of stones.entries()) {
      this._preview(index + 1, ATTSTONE, ident);
    }
    const wished = stones.at(-1);
    if (wished) {
      showAsyncImage(this._box, getCostInfo(ATTSTONE, wished.ident).icon);
      this._chooseLabel.text = this.nameOf(wished);
    }
  }

  protected abstract nameOf(stone: AttrStoneRow): string;
}
