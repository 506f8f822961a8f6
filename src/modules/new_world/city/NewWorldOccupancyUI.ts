/*
 * Lists the legions of a city as rows and puts the banner of the first above them. init has to run
 * before onLoad, which reads the list once to build the rows.
 */
import { UIView } from '@/core/common/UIView';
import { addCopy, Node, prefabRef, ref, ScrollView } from '@/engine';
import { LegionBanner } from '@/modules/new_world/legion/LegionBanner';
import type { NewWorldLegionData } from '@/static_data/NewWorldLegionData';
import { NewWorldOccupancyItem } from './NewWorldOccupancyItem';

/** List of the legions that share a city, with the first one's banner. */
export class NewWorldOccupancyUI extends UIView {
  _infoItemPfb = prefabRef();

  private _banner = ref(LegionBanner, 'panel/banner');
  private _scrollview = ref(ScrollView, 'panel/scrollview');
  private _nobody = ref(Node, 'panel/nobody');
  private _legions: readonly NewWorldLegionData[] = [];

  /**
   * Without an argument the list is empty, and onLoad then shows the "nobody" node in place of the
   * banner.
   */
  override init(legions: readonly NewWorldLegionData[] = []): void {
    this._legions = legions;
  }

  override onLoad(): void {
    super.onLoad();
    const [first] = this._legions;
    this._nobody.active = !first;
    this._banner.node.active = first !== undefined;
    if (first) {
      this._banner.show(first.countryId, first.name);
    }
    // The index becomes the place in the row, so the caller must pass the legions already sorted.
    this._legions.forEach((legion, index) => {
      addCopy(this._scrollview.content, this._infoItemPfb, NewWorldOccupancyItem).initData(
        legion,
        index,
      );
    });
  }
}
