import { UIItem } from '@/core/common/UIItem';
import { Label, Node, ref } from '@/engine';
import type { NewWorldLegionData } from '@/static_data/NewWorldLegionData';

/** A legion, and its share of the city. */
export class NewWorldOccupancyItem extends UIItem {
  private _ground = ref(Node, 'ground');
  private _name = ref(Label, 'name');
  private _percent = ref(Label, 'percent');

  initData({ name, integral, totalIntegral }: NewWorldLegionData, index: number): void {
    this._ground.active = index % 2 === 0;
    this._name.text = name;
    this._percent.text = totalIntegral ? `${inPercent(integral / totalIntegral)}%` : '0%';
  }
}

/** With one decimal, halves upwards: 1 of 16 is 6.3. */
const inPercent = (share: number): string => (Math.round(share * 1000) / 10).toFixed(1);
