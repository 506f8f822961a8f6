/*
 * Fills the detail panel for one technology: texts, icon, condition of the next level, price, and
 * the effect now and one level on. The view calls init on every change of selection, level or
 * building, and the whole panel is written anew from the data and the current role. Red figures
 * mark what stands in the way, either the limit or the merit.
 */
import { Account } from '@/cache/account/Account';
import type { TechInfo } from '@/cache/technology/TechInfo';
import { UIView } from '@/core/common/UIView';
import { writeText } from '@/core/common/writeText';
import { ref, Sprite, withCommas } from '@/engine';
import { gainOfTech } from '@/rules/technology';
import { StaticData } from '@/static_data/StaticData';
import { INK } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { iconOf } from './TechItemLogic';
import { isNavy, stepOf, upCostOf } from './upCost';

/** Details of the selected technology: present and next effect, and the price. */
export class TechRightInfo extends UIView {
  private _icon = ref(Sprite, 'bg/icon');

  override init(data: TechInfo): void {
    const { techInfo: row, techLevel } = data;
    // Without a table row the panel keeps what it showed before.
    if (!row) {
      return;
    }
    const levels = getText('lk.tech.text1');
    const write = (path: string, text: string, color?: number) =>
      writeText(this.node, path, text, color);
    showAsyncImage(this._icon, iconOf(data));
    write('name/value', row.name);
    write('level/value', techLevel + levels);
    const isHeldBack = StaticData.instance.tech.isMaxLevel(data.techId, techLevel);
    write('limit/value', limitOf(data) + levels, isHeldBack ? INK.loss : INK.cream);
    const cost = upCostOf(data);
    const kind = StaticData.instance.types.getCostTypeAttrById(
      Number(row.Cost[0]?.costType),
      'name',
    );
    write(
      'cost/value',
      `${withCommas(cost)}${kind}`,
      cost > Account.get().role.geste ? INK.loss : INK.cream,
    );
    write('desc/content', row.desc);
    write('bg/gain', row.gain ?? '');
    write('bg/now', shareAt(data, techLevel));
    write('bg/next', shareAt(data, techLevel + 1));
  }
}

/** Condition of the next level. */
function limitOf(data: TechInfo): string {
  if (isNavy(data)) {
    return getText('eq.limit_1') + (Account.get().role.navyLevel + 1);
  }
  const step = stepOf(data.techInfo?.LevelLimit[0]?.increase);
  // The product is worked out before it is joined to the text: level 2 with a step of 5 asks for
  // building level 15.
  return getText('lk.tech.text2') + (data.techLevel + 1) * step;
}

function shareAt({ techInfo }: TechInfo, level: number): string {
  const [effect] = techInfo?.Effect ?? [];
  // The gain is a fraction, so 0.125 becomes "+12.5%". A technology without an effect leaves the
  // field empty.
  return effect ? `+${(100 * gainOfTech(effect, level)).toFixed(1)}%` : '';
}
