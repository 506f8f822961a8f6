import { shine } from '@/core/common/shine';
import { UIView } from '@/core/common/UIView';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Label, ref, Sprite } from '@/engine';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { effectsOf, rowOf, technologyOf, valueTextOf } from './sealTexts';

/** Shows a seal that the lord has won. */
export class GeneralSealRewardPopView extends UIView {
  private _picture = ref(Sprite, 'panel/sp');
  private _name = ref(Label, 'panel/lbName');
  private _value = ref(Label, 'panel/lb');

  override init(medalId: number): void {
    const [effect] = effectsOf(medalId, 1);
    showAsyncImage(this._picture, picturePath(rowOf(medalId)?.icon));
    if (effect) {
      const technology = technologyOf(effect);
      const name = StaticData.instance.types.getEffectTypeName(effect.effectType);
      this._name.text = name.split(/[(%]/)[0];
      this._value.text = (technology && `${technology}\n`) + valueTextOf(effect);
    }
  }

  override start(): void {
    super.start();
    shine(this._picture.node, '34-Develop');
  }

  onGo(): void {
    this.disposeSelf();
    UIManager.instance.open(ViewModule.COMMON_VIEW, MOUDLE_TYPE.MOUDLE_GENERAL_ARMY_SEAL);
  }
}
