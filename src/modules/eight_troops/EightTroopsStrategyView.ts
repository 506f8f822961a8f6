/*
 * Shows how many fronts are passed and which effects this has made active. All texts are set once
 * in onLoad, from the EightTroops cache and the static campaign data, so the window does not
 * follow changes made while it is open.
 */
import { EightTroops, EightTroopsNpcType } from '@/cache/EightTroops';
import { View } from '@/core/common/View';
import { Label, RichText, ref, refs } from '@/engine';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { StringUtil } from '@/utils/StringUtil';

/** The colours of an effect and of its condition. */
const ACTIVE = [0xffffff, 0x20ef4c] as const;
const INACTIVE = [0x9e9e9e, 0x9ee2d0] as const;

/** Bonuses of the passed fronts for the player's armies, and those of the next ones. */
export class EightTroopsStrategyView extends View {
  _pass = ref(Label, 'panel/pass_count');
  _tips = refs(RichText);

  private _rings = ref(Label, 'panel/rings');

  override onLoad(): void {
    super.onLoad();
    const { instance: troops } = EightTroops;
    const { mode, frontCount } = troops;
    this._pass.text = frontCount;
    this._rings.text = getText(
      'eightTroops.strategy.rings',
      troops.countIn(EightTroopsNpcType.OUT_FRONT),
      troops.countIn(EightTroopsNpcType.IN_FRONT),
    );
    // Without data for the mode the list is empty, and all tips are hidden.
    const buffs = StaticData.instance.campaign.getShibingByLevel(mode)?.Buffs?.[0].Buff ?? [];
    // Only the number of met conditions is kept, and that many tips from the start are coloured as
    // active. This relies on the buffs being sorted by rising condition: with conditions 2, 4 and
    // 6, four passed fronts give 2, so the first two light up. A buff without a condition counts
    // as met.
    const active = buffs.filter(({ effectCondition = 0 }) => frontCount >= effectCondition).length;
    for (const [index, tip] of this._tips.entries()) {
      const buff = buffs[index];
      tip.node.active = buff !== undefined;
      if (buff) {
        const [effect, condition] = index < active ? ACTIVE : INACTIVE;
        const when = getText('eightTroops.strategy.tips.active');
        tip.text =
          StringUtil.rich(buff.tooltip, effect) +
          StringUtil.rich(`(${buff.effectCondition}${when})`, condition);
      }
    }
  }

  onClose(): void {
    this.disposeSelf();
  }
}
