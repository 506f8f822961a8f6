import { UIItem } from '@/core/common/UIItem';
import { BattleSideEnum } from '@/core/enum/BattleEnum';
import { ease, Label, Node, ref, Sprite, stopTweens, tween } from '@/engine';
import { picturePath } from '@/static_data/picturePath';
import type { SkillRow } from '@/static_data/SkillJson';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { playback } from './playback';

/** Distance from which the stroke slides in, and the seconds it stays; a text needs longer. */
const SLIDE = 500;
const STAY = 0.8;
const READING = 0.4;
/** Distance by which a skill's name moves up for a text below it. */
const ABOVE_WORDS = 16;

/**
 * The brush stroke with a general, the name of his skill and what he calls out, at the edge of the side that he
 * fights for. A great call also shakes the field.
 */
export class GeneralSkillView extends UIItem {
  private _left = ref(Node, 'left/band');
  private _right = ref(Node, 'right/band');
  private _field = ref(Sprite, 'field');

  /** A later skill takes the place of an earlier one. */
  show(side: BattleSideEnum, generalId: number, skill: SkillRow): void {
    const general = StaticData.instance.general.getGeneralById(generalId);
    const isLeft = side === BattleSideEnum.LEFT;
    this.hide();
    if (general) {
      const band = isLeft ? this._left : this._right;
      const stay = (skill.words ? STAY + READING : STAY) * playback.DELAY_SPEED;
      this._fill(band, general.icon, skill);
      band.active = true;
      band.opacity = 255;
      band.x = isLeft ? -SLIDE : SLIDE;
      tween(band)
        .to(0.18, { x: 0 }, ease.quintOut)
        .delay(stay)
        .to(0.2, { opacity: 0 })
        .call(() => this.hide())
        .start();
      if (skill.fieldPicture && playback.IS_EFFECT) {
        this._shake(skill.fieldPicture, isLeft, stay);
      }
    }
  }

  hide(): void {
    for (const node of [this._left, this._right, this._field.node]) {
      stopTweens(node);
      node.active = false;
    }
  }

  private _fill(band: Node, icon: string, { name, words = '' }: SkillRow): void {
    const bust = band.find('bust')?.getComponent(Sprite);
    if (bust) {
      showAsyncImage(bust, picturePath(icon));
    }
    for (const [label, text] of Object.entries({ name, words })) {
      const line = band.find(label)?.getComponent(Label);
      if (line) {
        line.text = text;
      }
    }
    const title = band.find('name');
    if (title) {
      title.y = words ? ABOVE_WORDS : 0;
    }
  }

  private _shake(picture: string, isLeft: boolean, stay: number): void {
    const { node } = this._field;
    showAsyncImage(this._field, picture);
    node.active = true;
    node.opacity = 0;
    node.scaleX = isLeft ? 1 : -1;
    tween(node).to(0.12, { opacity: 255 }).delay(stay).to(0.2, { opacity: 0 }).start();
  }
}
