/*
 * Fills the panel of one fighter. `init` writes the names and the picture and ends with
 * `showBlood`, which works alone and can be called again when the blood has changed. The number
 * and the bar jump to the new state at once, while the trail follows later.
 */
import { UIItem } from '@/core/common/UIItem';
import { ease, Label, Node, ref, Sprite, stopTweens, tween, withCommas } from '@/engine';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { QUALITY_INK } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import type { Duelist } from '@/utils/ChallengeBattleReport';
import { getText } from '@/utils/getText';
import { outOf } from '@/utils/outOf';

/** The bar of somebody who has not lost any blood. */
export const FULL_BAR = 258;
/**
 * Seconds the trail takes to reach the new width, after its pause of 0.15.
 */
const DRAIN = 0.5;

/** Panel of a duelist with his lord and his remaining health. */
export class DuelistPanel extends UIItem {
  private _name = ref(Label, 'name');
  private _general = ref(Label, 'general');
  private _avatar = ref(Sprite, 'avatar');
  private _bar = ref(Node, 'blood');
  private _trail = ref(Node, 'trail');
  private _bloodText = ref(Label, 'blood_text');

  override init(duelist: Duelist): void {
    const { playerName, playerLevel, generalId, generalName, generalLevel, hurt } = duelist;
    this._name.text = `${playerName}Lv${playerLevel}`;
    this._general.text =
      generalId > 0
        ? `${generalName} Lv${generalLevel} ${getText('athletics.choose.text3')} ${withCommas(hurt)}`
        : getText('duel.nobody');
    const row = generalId > 0 ? StaticData.instance.general.getItemById(generalId) : undefined;
    if (row) {
      this._general.node.color = QUALITY_INK[row.qualityType];
      showAsyncImage(this._avatar, picturePath(row.icon));
    }
    this.showBlood(duelist);
  }

  showBlood({ blood, bloodFlow }: Duelist): void {
    const left = Math.max(0, blood);
    // With 750 of 1,000 left the bar is 258 × 750 / 1000 = 193.5 wide. A `bloodFlow` of 0 gives an
    // empty bar instead of a division by zero.
    const width = bloodFlow > 0 ? (FULL_BAR * left) / bloodFlow : 0;
    this._bloodText.text = outOf(left, bloodFlow);
    this._bar.width = width;
    // A new blow may come while the trail still moves; without this two tweens would pull at one
    // width.
    stopTweens(this._trail);
    tween(this._trail).delay(0.15).to(DRAIN, { width }, ease.sineOut).start();
  }
}
