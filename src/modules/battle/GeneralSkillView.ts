import { VexaPath } from '@/config/VexaPath';
import { UIItem } from '@/core/common/UIItem';
import { BattleSideEnum } from '@/core/enum/BattleEnum';
import { ease, Label, Node, ref, Sprite, stopTweens, tween } from '@/engine';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { playback } from './playback';

/** How far outside its place the stroke begins, and for how long it stays. */
const SLIDE = 500;
const STAY = 0.8;

/** The brush stroke with a general and the name of his skill, at the edge of the side that he fights for. */
export class GeneralSkillView extends UIItem {
  private _left = ref(Node, 'left/band');
  private _right = ref(Node, 'right/band');

  /** A later skill takes the place of an earlier one. */
  show(side: BattleSideEnum, generalId: number, skillName: string): void {
    const general = StaticData.instance.general.getGeneralById(generalId);
    const isLeft = side === BattleSideEnum.LEFT;
    this.hide();
    if (general) {
      const band = isLeft ? this._left : this._right;
      this._fill(band, general.icon, skillName);
      band.active = true;
      band.opacity = 255;
      band.x = isLeft ? -SLIDE : SLIDE;
      tween(band)
        .to(0.18, { x: 0 }, ease.quintOut)
        .delay(STAY * playback.DELAY_SPEED)
        .to(0.2, { opacity: 0 })
        .call(() => this.hide())
        .start();
    }
  }

  hide(): void {
    for (const band of [this._left, this._right]) {
      stopTweens(band);
      band.active = false;
    }
  }

  private _fill(band: Node, icon: string, skillName: string): void {
    const bust = band.find('bust')?.getComponent(Sprite);
    const name = band.find('name')?.getComponent(Label);
    if (bust && name) {
      showAsyncImage(bust, VexaPath.IMAGES_UI + icon);
      name.text = skillName;
    }
  }
}
