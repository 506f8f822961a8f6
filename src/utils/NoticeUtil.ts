import { HyperTextData } from '@/core/common/HyperTextData';
import { ColorConfig } from '@/core/config/ColorConfig';
import { HYPER_TEXT_TYPE, type REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { UIManager } from '@/core/manager/UIManager';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { getCostInfo } from '@/static_data/costInfo';
import { getText } from './getText';

/** Rewards in one line. */
const IN_LINE = 3;

/** Tells the player in a toast what has come in or was sold. */
export class NoticeUtil {
  /** Shows a reward; the default count is its own. */
  static showReward(cost_type: REWARD_GOODS_TYPE, id: number, num = 0, isLvEff = false): void {
    const cost = getCostInfo(cost_type, id, 1, 1, isLvEff);
    showReceipt(cost, num || cost.num);
  }

  /** Several at once: each thing in one sum, and a few to a line. */
  static showRewards(rewards: readonly (readonly [type: number, id: number, num: number])[]): void {
    const sums = new Map<string, { goods: CostInfoData; num: number }>();
    for (const [type, id, num] of rewards) {
      const goods = getCostInfo(type, id);
      sums.set(goods.name, { goods, num: num + (sums.get(goods.name)?.num ?? 0) });
    }
    const things = [...sums.values()];
    for (let first = 0; first < things.length; first += IN_LINE) {
      const line = things
        .slice(first, first + IN_LINE)
        .flatMap(({ goods, num }) => [
          new HyperTextData(' ', ColorConfig.GREEN),
          ...describe(goods, num),
        ]);
      show([new HyperTextData(getText('dialog.appoint.text15'), ColorConfig.GREEN), ...line]);
    }
  }

  static showRewardByCost(cost_data: CostInfoData): void {
    showReceipt(cost_data, cost_data.num);
  }

  static sellNotice(cost_type: REWARD_GOODS_TYPE, id: number, num: number, success = true): void {
    show([
      new HyperTextData(getText('lk.appiont.mc'), ColorConfig.GREEN),
      ...describe(getCostInfo(cost_type, id), num),
      new HyperTextData(
        getText(success ? 'lk.appiont.text4' : 'lk.appiont.text5'),
        ColorConfig.GREEN,
      ),
    ]);
  }
}

function showReceipt(cost: CostInfoData, num: number): void {
  show([
    new HyperTextData(getText('dialog.appoint.text15'), ColorConfig.GREEN),
    ...describe(cost, num),
  ]);
}

/** The name and, where there is one, the count. */
function describe({ name, color }: CostInfoData, num: number): HyperTextData[] {
  const title = new HyperTextData(`[${name}]`, color);
  return num ? [title, new HyperTextData(`*${num}`, ColorConfig.GREEN)] : [title];
}

function show(pieces: HyperTextData[]): void {
  UIManager.instance.showHyperText(pieces, HYPER_TEXT_TYPE.NORMAL, '');
}
