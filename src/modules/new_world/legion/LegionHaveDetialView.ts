/*
 * Lists the cities handed over by the opener, or a notice when there are none. The cities are
 * stored first and drawn once at the start, with one template row for the scroll. No request is
 * sent, so a later change doesn't reach an open list.
 */
import { ReuseScrollCtl, ScrollReuseData } from '@/core/common/ReuseScrollCtl';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { instantiate, Node, prefabRef, ref } from '@/engine';
import type { NationalWarLegionOccupyInfo } from '@/network/protocol/ProtocolNewWorldWar';
import { LegionOccupyItem } from './LegionOccupyItem';

/** Cities in which the player's legion has a share. */
export class LegionHaveDetialView extends UIView {
  _occItem = prefabRef();

  private _scroll = ref(ReuseScrollCtl, 'container/scroll');
  private _nothing = ref(Node, 'container/nothing');

  private _cities: readonly NationalWarLegionOccupyInfo[] = [];

  /**
   * Must run before the start, which reads the cities once. Opening without an argument gives the
   * empty list.
   */
  override init(cities: readonly NationalWarLegionOccupyInfo[] = []): void {
    this._cities = cities;
  }

  override start(): void {
    super.start();
    // The cities belong to one legion, so the list closes when the player's status changes.
    this.on(EventEnum.NEW_WORLD_MY_LEGION_STAT_UPDATE, this.disposeSelf);
    this._nothing.active = this._cities.length === 0;
    const data = new ScrollReuseData(this._cities, fillRow);
    data.subItem = instantiate(this._occItem);
    this._scroll.createScroll(data);
  }
}

function fillRow(node: Node, city: NationalWarLegionOccupyInfo): void {
  node.getComponent(LegionOccupyItem)?.initData(city);
}
