import { UIItem } from '@/core/common/UIItem';
import { Label, Picture, ProgressBar, ref } from '@/engine';
import type { NewWorldLegionData } from '@/static_data/NewWorldLegionData';

/** Number of rows with a medal. */
const MEDALS = 3;

/** Row of a legion with its share of the city. */
export class NewWorldOccupancyItem extends UIItem {
  private _medal = ref(Picture, 'medal');
  private _place = ref(Label, 'place');
  private _name = ref(Label, 'name');
  private _share = ref(ProgressBar, 'share');
  private _percent = ref(Label, 'percent');

  initData({ name, integral, totalIntegral }: NewWorldLegionData, index: number): void {
    const place = index + 1;
    const share = totalIntegral ? integral / totalIntegral : 0;
    this._medal.path = place <= MEDALS ? `ui/scenes/rank/medal/${place}` : '';
    this._place.text = place <= MEDALS ? '' : place;
    this._name.text = name;
    this._share.progress = share;
    this._percent.text = totalIntegral ? `${inPercent(share)}%` : '0%';
  }
}

/** Percentage with one decimal, halves rounded up: 1/16 is 6.3. */
const inPercent = (share: number): string => (Math.round(share * 1000) / 10).toFixed(1);
