import { UIView } from '@/core/common/UIView';
import { Label, refs } from '@/engine';
import { StaticData } from '@/static_data/StaticData';

/** The first of the texts in the language table. */
const FIRST_TEXT = 60_150;

/** The rules of the holy battle. */
export class HolyBattleExplainView extends UIView {
  _lblTips = refs(Label);

  override start(): void {
    super.start();
    this.inFrame(1, () => {
      this._lblTips.forEach((tip, index) => {
        tip.text = StaticData.instance.localText.getLangById(FIRST_TEXT + index);
      });
    });
  }

  onClickClose(): void {
    this.disposeSelf();
  }
}
