/*
 * Shows the state of one lord on his portrait. After init has bound the lord, his bar and his
 * team's colour, update redraws only when his state differs from the one last shown, so setting
 * him back to waiting also clears the grey and the seal.
 */
import { UIItem } from '@/core/common/UIItem';
import { BattleGroupTroopTypeEnum } from '@/core/enum/BattleEnum';
import { ease, Node, ref, Sprite, stopTweens, tween } from '@/engine';
import { picturePath } from '@/static_data/picturePath';
import { showAsyncImage } from '@/utils/asyncPictures';
import type { Lord } from './Lord';
import { LordBar } from './LordBar';

const GREY = 0x6a6460;

/** A member in the row of his team: who fights carries swords, who is beaten a seal; the others are the reserves. */
export class LordHead extends UIItem {
  private _blue = ref(Node, 'portrait/blue');
  private _red = ref(Node, 'portrait/red');
  private _icon = ref(Sprite, 'portrait/icon');
  private _ring = ref(Node, 'ring');
  private _bar = ref(LordBar, 'bar');
  private _fights = ref(Node, 'fights');
  private _beaten = ref(Node, 'beaten');

  private _lord: Lord | null = null;
  /**
   * Waiting is not drawn at the start, so the nodes must come with swords and seal hidden.
   */
  private _shown: Lord['state'] = 'waits';

  override init(lord: Lord, team: BattleGroupTroopTypeEnum): void {
    this._lord = lord;
    this._bar.init(lord);
    this._blue.active = team === BattleGroupTroopTypeEnum.ATTACK;
    this._red.active = !this._blue.active;
    // A lord without a battle has no general and gets the helmet. His battles must be told before
    // this, as the picture is chosen only here.
    const { general } = lord;
    showAsyncImage(this._icon, general ? picturePath(general.icon) : 'ui/sign/helmet');
  }

  override update(): void {
    if (this._lord && this._lord.state !== this._shown) {
      this._shown = this._lord.state;
      this._showState(this._shown);
    }
  }

  private _showState(state: Lord['state']): void {
    const isBeaten = state === 'beaten';
    this._fights.active = state === 'fights';
    this._beaten.active = isBeaten;
    for (const part of [this._blue, this._red, this._icon.node, this._ring]) {
      part.color = isBeaten ? GREY : 0xffffff;
    }
    if (isBeaten) {
      // An older stamp is stopped first, lest two tweens set the scale at once.
      stopTweens(this._beaten);
      this._beaten.scale = 1.6;
      tween(this._beaten).to(0.16, { scale: 1 }, ease.sineIn).start();
    }
  }
}
