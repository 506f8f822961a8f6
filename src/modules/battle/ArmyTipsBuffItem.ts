import { UIItem } from '@/core/common/UIItem';
import { TypeXmlEnum } from '@/core/enum/TypeXmlEnum';
import { Label, ref, Sprite } from '@/engine';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { buffPicture } from './buffPicture';

/** A buff in the tip over an army. */
export class ArmyTipsBuffItem extends UIItem {
  private _icon = ref(Sprite, 'buff_icon');
  private _name = ref(Label, 'buff_name');
  private _num = ref(Label, 'buff_num');
  private _overlay = ref(Label, 'overlay');

  setBuff(id: number, count: number): void {
    const buff = StaticData.instance.types.getTypeInfoById(id, TypeXmlEnum.BUFF);
    showAsyncImage(this._icon, buffPicture(id));
    this._name.text = buff?.name ?? '';
    this.setCount(count);
  }

  setCount(count: number): void {
    this._num.text = count;
  }

  /** @param extra how often the buff has been laid on, -1 for one that is not counted */
  setOverlay(extra: number): void {
    this._overlay.text = extra > 0 ? `×${extra}` : '';
  }
}
