/*
 * Fills a notice with a general's name, his portrait and a sentence about him, and closes when the
 * background is tapped. `init` has to store the id before `start` runs, because `start` draws from
 * it through `updateView`.
 */
import { Account } from '@/cache/account/Account';
import { View } from '@/core/common/View';
import { Label, ref, Sprite } from '@/engine';
import { isChildGeneral } from '@/static_data/GeneralData';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { QUALITY_INK } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';

/** Tells the player that a general is exhausted, and ends the fight. */
export class NewOutOfPowerGeneral extends View {
  private _tips = ref(Label, 'container/tips');
  private _generalName = ref(Label, 'container/generalName');
  private _generalIcon = ref(Sprite, 'container/head/icon');

  private _generalId = 0;

  override init(generalId: number): void {
    this._generalId = generalId;
  }

  override start(): void {
    super.start();
    this.updateView();
  }

  override updateView(): void {
    const { general } = StaticData.instance;
    const row = general.getItemById(this._generalId);
    // An id without a table row leaves the labels and the picture as they are.
    if (!row) {
      return;
    }
    this._generalName.text = row.name;
    this._generalName.node.color = QUALITY_INK[row.qualityType];
    showAsyncImage(this._generalIcon, picturePath(row.icon));
    // The sentence calls a child by the name in the player's own records, while the name label
    // keeps the one from the table. Without such a record the table name serves for both.
    const child = isChildGeneral(row)
      ? Account.get().role.child.getChildDataByGeneralId(this._generalId)
      : undefined;
    this._tips.text = (child?.name ?? row.name) + getText('notice.fighting.text7');
  }

  onBgClick(): void {
    this.disposeSelf();
  }
}
