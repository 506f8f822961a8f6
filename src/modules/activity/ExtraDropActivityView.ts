/*
 * Lists the extra finds of the activity once its day record is there. From that record `init`
 * takes the time span; the activity's info record then becomes numbered lines, each with its
 * goods. Those go to the list, where a DropItem shows one line per row. The view stores none of
 * this, so a further `init` reads the account again.
 */
import { Account } from '@/cache/account/Account';
import { ColorConfig } from '@/core/config/ColorConfig';
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { prefabRef } from '@/engine';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { getCostInfoNew } from '@/static_data/costInfo';
import { getText } from '@/utils/getText';
import { StringUtil } from '@/utils/StringUtil';
import { CommonActivityPartBase } from './CommonActivityPartBase';
import { DropItem } from './com/DropItem';

/** Places with additional finds during the activity. */
export class ExtraDropActivityView extends CommonActivityPartBase {
  _itemPrefab = prefabRef();

  override init(): void {
    const day = this._askDay();
    if (day) {
      this._showTimeAndContent(day.startTime, day.endTime, getText('allactivity.tjqz.content'));
      this._showColumns();
      this._showRewards();
    }
  }

  private _showRewards(): void {
    const info = Account.get().role.activity.getActivityInfo(ACTIVITY_TYPE.EX_DROP) ?? {};
    // Entries without a text are dropped before the numbering, so the numbers on screen have no
    // gaps: if keys 1, 2 and 4 arrive and 2 has no text, the lines are numbered 1 and 2.
    const drops = Object.entries(info)
      .filter(([key]) => key !== 'img')
      .map(([key, goods]) => {
        return { text: getText(`activity.tjqz.content${key}`), goods: parseRewardResource(goods) };
      })
      .filter(({ text }) => text !== '')
      .map(({ text, goods }, index) => {
        const names = goods.map(({ desc }) => desc).join('、');
        const line = `${index + 1}.${text}  \n${StringUtil.rich(names, ColorConfig.ATTRS_YELLOW)}`;
        return { line, goods };
      });
    this._reflashList(
      this._itemPrefab,
      (node, drop: (typeof drops)[number]) => node.getComponent(DropItem)?.show(drop),
      drops,
    );
  }
}

/**
 * Takes a list of triples: [[1, 2, 3], [4, 5, 6]] is wrapped, flattened by one level and gives two
 * goods. A bare triple or undefined leaves no arrays after that step, and so an empty list.
 */
function parseRewardResource(goods: unknown): CostInfoData[] {
  return [goods]
    .flat()
    .filter(Array.isArray)
    .map(([kind, ident, num]) => getCostInfoNew(kind, ident, num))
    .filter(({ icon }) => icon !== '');
}
