import { UIView } from '@/core/common/UIView';
import { instantiate, Node, prefabRef, ref, ScrollView } from '@/engine';
import type { NewWorldLegionData } from '@/static_data/NewWorldLegionData';
import { NewWorldOccupancyItem } from './NewWorldOccupancyItem';

/** The legions that share a city. */
export class NewWorldOccupancyUI extends UIView {
  _infoItemPfb = prefabRef();

  private _scrollview = ref(ScrollView, 'panel/scrollview');
  private _nobody = ref(Node, 'panel/nobody');
  private _legions: readonly NewWorldLegionData[] = [];

  override init(legions: readonly NewWorldLegionData[] = []): void {
    this._legions = legions;
  }

  override onLoad(): void {
    super.onLoad();
    this._nobody.active = this._legions.length === 0;
    this._legions.forEach((legion, index) => {
      const row = instantiate(this._infoItemPfb);
      row.getComponent(NewWorldOccupancyItem)?.initData(legion, index);
      this._scrollview.content?.addChild(row);
    });
  }
}
