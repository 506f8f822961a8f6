/*
 * Shows one way to more fight power as a list row and keeps its entry, so that onGo can hand it to
 * takeWay.
 */
import { VexaPath } from '@/config/VexaPath';
import { SuperListItem } from '@/core/common/SuperListItem';
import { Label, ProgressBar, ref, Sprite } from '@/engine';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { type RankPowerEntry, takeWay } from './RankPowerList';

/** Way to more fight power, with the player's progress and a button that leads there. */
export class RankPowerItem extends SuperListItem {
  private _icon = ref(Sprite, 'icon');
  private _title = ref(Label, 'title');
  private _rate = ref(Label, 'rate');
  private _bar = ref(ProgressBar, 'bar');

  private _way: RankPowerEntry | null = null;

  override setData(way: RankPowerEntry): void {
    this._way = way;
    showAsyncImage(this._icon, `${VexaPath.IMAGES_UI}power_up/${way.icon}`);
    this._title.text = getText(way.title);
    this._rate.text = getText('power.up.rate', way.rate);
    // The bar runs from 0 to 1 while the rate is a percentage: 45 gives 0.45.
    this._bar.progress = way.rate / 100;
  }

  onGo(): void {
    // Until setData has run there is no way to take, and the tap does nothing.
    if (this._way) {
      takeWay(this._way);
    }
  }
}
