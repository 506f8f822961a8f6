/*
 * Fills a row of the sweep list from a SweepFoe and passes the tap on its button to that foe. The
 * row keeps no counts of its own, so changed counts are seen only after show() runs again. The
 * pause after a fight is the exception, as update() asks the foe for it.
 */
import { UIItem } from '@/core/common/UIItem';
import { Button, Label, Picture, ref } from '@/engine';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import type { SweepFoe } from './SweepFoe';

const USED_UP = 0xff0707;
const LEFT = 0xfeffaa;

/** Shows an enemy in the list, with how often he can still be fought today. */
export class GeneralSweepItem extends UIItem {
  private _face = ref(Picture, 'face/icon');
  private _instanceName = ref(Label, 'lb0');
  private _npcName = ref(Label, 'lb1_lb2/lb1');
  private _counts = ref(Label, 'lb1_lb2/lb2');
  private _itemName = ref(Label, 'lb3');
  private _btn = ref(Button, 'btn');
  private _btnLabel = ref(Label, 'btn/label');

  private _foe: SweepFoe | null = null;

  show(foe: SweepFoe): void {
    // Counts that are not known yet are taken as 0, so such a row reads "(0/0)" in the colour of
    // USED_UP.
    const {
      campaignName,
      npcName,
      npcIcon,
      equipName,
      equipQuality,
      leftTime = 0,
      totalTime = 0,
    } = foe.link;
    const isLeft = leftTime > 0;
    this._foe = foe;
    this._face.path = picturePath(npcIcon);
    this._instanceName.text = campaignName;
    this._npcName.text = npcName;
    this._counts.text = `(${leftTime}/${totalTime})`;
    this._counts.node.color = isLeft ? LEFT : USED_UP;
    this._btnLabel.text = getText(isLeft ? 'dialog.pvp.text1' : 'lk.armydialog.cz');
    this._itemName.text = equipName ?? '';
    this._itemName.node.color = StaticData.instance.types.getQualityColor(equipQuality ?? 0);
  }

  override update(): void {
    // A row without a foe stays tappable, but _onFight then does nothing.
    this._btn.interactable = !this._foe?.isResting;
  }

  _onFight(): void {
    this._foe?.fight();
  }
}
