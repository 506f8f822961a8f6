/*
 * Shows one technology of the legion and lets the player raise it. LegionTechnologyView calls
 * initData with the server's record and the contribution at hand; the item works out what the next
 * level still costs and enables its button accordingly. A tap on the item is passed on through
 * onChoose, while the upgrade button sends its own request. The item does not change its level
 * itself but waits for the next initData.
 */
import { LegionRankInfo } from '@/cache/new_world/LegionRankInfo';
import { ask, warnIfRefused } from '@/core/common/ask';
import { shine } from '@/core/common/shine';
import { UIItem } from '@/core/common/UIItem';
import { LEGION_TECH } from '@/core/enum/LegionEnum';
import { Button, Label, ProgressBar, RichText, ref, Sprite } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import type { NationalWarLegionTech } from '@/network/protocol/ProtocolNewWorldLegion';
import { priceOfLegionTech, topOfLegionTech } from '@/rules/legion';
import { gainOfTech } from '@/rules/technology';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import type { TechRow } from '@/static_data/TechJson';
import { INK } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { outOf } from '@/utils/outOf';
import { StringUtil } from '@/utils/StringUtil';

/** Technology of the legion with its level, and the effect and price of the next one. */
export class LegionTechItem extends UIItem {
  private _icon = ref(Sprite, 'sp_icon');
  private _description = ref(Label, 'lb_desc');
  private _level = ref(Label, 'lb_lv');
  private _next = ref(Label, 'lb_next');
  private _need = ref(Label, 'lb_need');
  private _bar = ref(ProgressBar, 'bar');
  private _process = ref(RichText, 'lb_process');
  private _btn = ref(Button, 'btn');

  /** Called with the id of a tapped technology. */
  onChoose: ((id: number) => void) | null = null;

  private _technology: NationalWarLegionTech | null = null;

  initData(technology: NationalWarLegionTech, contribution: number): void {
    const { tech_id, level, exp } = technology;
    // Must be computed before _technology is overwritten. The first fill has nothing to compare
    // with and so never counts as a rise.
    const hasRisen = this._technology !== null && this._technology.level < level;
    this._technology = technology;
    const row = StaticData.instance.tech.getItemById(tech_id);
    if (!row) {
      return;
    }
    const isTop = level >= topOfLegionTech(tech_id);
    const price = priceOfLegionTech(row.Cost[0].increase, level);
    // Only the part not yet paid is needed: with a price of 500 and exp of 200, 300 are missing,
    // so a contribution of 300 enables the button and the bar stands at 0.4.
    const missing = Math.max(0, price - exp);
    const mayRise = !isTop && contribution >= missing;
    showAsyncImage(this._icon, picturePath(row.icon));
    this._description.text = row.name;
    this._level.text = getText('newWorld.tech.level', level);
    this._next.text = gainText(row, level, isTop);
    this._need.text = isTop ? getText('newWorld.tech.max') : getText('newWorld.tech.need', missing);
    this._need.node.color = mayRise || isTop ? INK.sand : INK.loss;
    // At the top level there is no next price to measure against, so the bar is simply full and
    // the figures are left out.
    this._bar.progress = isTop ? 1 : exp / price;
    this._process.text = isTop ? '' : StringUtil.wrapOutline(outOf(exp, price));
    this._btn.node.active = !isTop;
    this._btn.interactable = mayRise;
    if (hasRisen && this.node.activeInScene) {
      shine(this._icon.node);
    }
  }

  onTap(): void {
    if (this._technology) {
      this.onChoose?.(this._technology.tech_id);
    }
  }

  onUpgrade(): void {
    if (this._technology) {
      const { tech_id } = this._technology;
      // An upgrade message is the success, and LegionTechnologyView reacts to it by requesting the
      // list. A technology info message is registered as the refusal of this request.
      ask(
        Protocol.C_2_S_NEWWORLD_UPGRADE_TECHNOLOGY,
        { tech_id },
        Protocol.S_2_C_NEWWORLD_TECHNOLOGY_UPGRADE,
        {
          refusal: Protocol.S_2_C_NEWWORLD_TECHNOLOGY_INFO,
          onRefusal: warnIfRefused('newWorld.tech.poor'),
        },
      );
    }
  }
}

/** Text for the present effect and the next one. */
function gainText({ ident, gain = '', Effect: [effect] }: TechRow, level: number, isTop: boolean) {
  // The legion's level is expressed as its largest number of members, other technologies as a
  // percentage: gains of 0.06 and 0.08 read "+6.0% → +8.0%". Only the first effect of the row is
  // used.
  const amountAt = (level: number) =>
    ident === LEGION_TECH.LEGION_LVL
      ? LegionRankInfo.getMaxMember(level)
      : `+${(100 * gainOfTech(effect, level)).toFixed(1)}%`;
  return isTop
    ? `${gain} ${amountAt(level)}`
    : `${gain} ${amountAt(level)} → ${amountAt(level + 1)}`;
}
