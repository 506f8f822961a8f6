/*
 * Composes the rules text of the event from the model's chests and rank rewards. It is built anew
 * each time the view is enabled, so it shows the values the model holds at that moment.
 */
import { Account } from '@/cache/account/Account';
import type { Sacrifice } from '@/cache/Sacrifice';
import { UIView } from '@/core/common/UIView';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { RichText, ref, withCommas } from '@/engine';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { getText } from '@/utils/getText';
import { markedText } from '@/utils/markedText';
import { StringUtil } from '@/utils/StringUtil';

const VALUE = 0xffff99;
const BOXES = 3;

/** Rules and prizes of the competition between the nations. */
export class SacrificeDescUI extends UIView {
  private _descLb = ref(RichText, 'panel/scrollview/view/content/desc2');

  override onEnable(): void {
    super.onEnable();
    this._loadDesc();
  }

  get cache(): Sacrifice {
    return Account.get().role.sacrifice;
  }

  onClose(): void {
    UIManager.instance.hide(ViewModule.SACRIFICE_DESC_VIEW);
  }

  private _loadDesc(): void {
    const { nationItemDatas, rankRewards } = this.cache;
    // Fewer than three entries would give fewer values below and move the prizes to an earlier
    // place in the text.
    const boxes = nationItemDatas.slice(0, BOXES);
    // The index starts at 0 while ranks start at 1, hence the addition.
    const prizes = rankRewards.map((rewards, place) => {
      const rank = getText('athletics.instruction.text6', place + 1);
      return `${rank}${this.getRewardStr(rewards)}<br/>`;
    });
    // The order of the values matters: first all thresholds joined, then one value for each chest
    // with its rewards, then the prizes, five in all with three chests.
    this._descLb.text = markedText(
      'colorful.activity.84',
      StringUtil.rich(boxes.map(({ donate }) => withCommas(donate)).join('、'), VALUE),
      ...boxes.map(({ donate, rewards }) =>
        StringUtil.rich(`${withCommas(donate)}：${this.getRewardStr(rewards)}`, VALUE),
      ),
      StringUtil.rich(prizes.join(''), VALUE),
    );
  }

  /**
   * Two rewards come out in the form name*5、name*2; an empty list gives an empty string.
   */
  getRewardStr(rewards: readonly CostInfoData[]): string {
    return rewards.map(({ name, num }) => `${name}*${num}`).join('、');
  }
}
