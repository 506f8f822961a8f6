/*
 * Writes the boosts held in the role's holy battle data into a fixed set of text lines. The panel
 * closes itself at start, and each opening fills the lines anew before it shows them.
 */
import { Account } from '@/cache/account/Account';
import { UIItem } from '@/core/common/UIItem';
import { Node, RichText, ref, refs } from '@/engine';
import { StaticData } from '@/static_data/StaticData';
import { StringUtil } from '@/utils/StringUtil';

const LINE = '<color=#ffffff>{0}</><color=#00ff00>+{1}%</>';

/** Bonuses of the player's armies for beaten guards. */
export class HolyBattleBuffPanel extends UIItem {
  _rtBuff = refs(RichText);

  private _panel = ref(Node);

  override start(): void {
    this.onClickClose();
  }

  onClickOpen(): void {
    this.refresh();
    this._panel.active = true;
  }

  onClickClose(): void {
    this._panel.active = false;
  }

  refresh(): void {
    const effects = Account.get().role.holyBattle.arrFightEffect;
    this._rtBuff.forEach((line, index) => {
      // Lines and effects are paired by index: with 2 effects and 5 lines the last 3 lines are
      // hidden, while effects beyond the last line are not shown.
      const effect = effects[index];
      line.node.active = effect !== undefined;
      if (effect) {
        // A boost type that the table lacks leaves the name empty, but the line still shows its
        // percentage.
        const name = StaticData.instance.types.getBoostTypeData(effect.value1)?.name ?? '';
        line.text = StringUtil.format(LINE, name, effect.value2);
      }
    });
  }
}
