/*
 * Shows a single won seal: init looks up its row and its first effect at level 1, writes that
 * effect into the foot, and hands title, name and picture to the stage. The stage also gets two
 * callbacks, one that opens the seal tab and one that disposes of this view.
 */
import { UIView } from '@/core/common/UIView';
import { WonStage } from '@/core/common/WonStage';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Label, ref } from '@/engine';
import { largePicture } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { effectsOf, rowOf, technologyOf, valueTextOf } from './sealTexts';

const QUALITY = 6;

/** Shows a seal that the lord has won. */
export class GeneralSealRewardPopView extends UIView {
  private _stage = ref(WonStage, 'panel');
  private _effect = ref(Label, 'panel/foot/lbName');
  private _value = ref(Label, 'panel/foot/lb');

  override init(medalId: number): void {
    const row = rowOf(medalId);
    const [effect] = effectsOf(medalId, 1);
    // A seal without effects leaves both labels with the text they already have.
    if (effect) {
      const name = StaticData.instance.types.getEffectTypeName(effect.effectType);
      // Cuts the name at the first bracket or percent sign, so "Attack(%)" becomes "Attack".
      this._effect.text = name.split(/[(%]/)[0];
      this._value.text = technologyOf(effect) + valueTextOf(effect);
    }
    this._stage.present(
      {
        title: getText('1769'),
        name: row?.name ?? '',
        quality: QUALITY,
        picture: largePicture(row?.icon ?? ''),
        signature: 'print',
        onGo: () =>
          UIManager.instance.open(ViewModule.COMMON_VIEW, MOUDLE_TYPE.MOUDLE_GENERAL_ARMY_SEAL),
      },
      () => this.disposeSelf(),
    );
  }
}
