/*
 * Shows one kind of gift in a cell and reports a tap with an event that carries the cell itself. A
 * listener can then read the gift through the getters and mark the cell through showSel. Until
 * initData has run, the getters answer with an empty name or 0.
 */
import { EventCenter } from '@/cache/EventCenter';
import { UIItem } from '@/core/common/UIItem';
import { EventEnum } from '@/core/enum/EventEnum';
import { Label, Node, ref, Sprite } from '@/engine';
import type { FamousData } from '@/static_data/FamousData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { inShort } from '@/utils/inShort';

/** A kind of gift, and how many of it the player has. */
export class ConfidantFamousPanelItem extends UIItem {
  private _numLb = ref(Label, 'gift/numLb');
  private _icon = ref(Sprite, 'gift/icon');
  private _selIcon = ref(Node, 'gift/selIcon');
  private _name = ref(Label, 'name');

  private _data: FamousData | null = null;

  get famousData(): FamousData | null {
    return this._data;
  }
  get famousName(): string {
    return this._data?.name ?? '';
  }
  get count(): number {
    return this._data?.count ?? 0;
  }
  get ident(): number {
    return this._data?.ident ?? 0;
  }

  override onLoad(): void {
    super.onLoad();
    // The mark is hidden at load, so a showSel(true) made before onLoad would be undone here.
    this.showSel(false);
    this.node.on('click', () =>
      EventCenter.instance.emit(EventEnum.CONFIDANT_FAMOUS_PANEL_SEL, this),
    );
  }

  initData(gift: FamousData): void {
    this._data = gift;
    this._numLb.text = inShort(gift.count, 1);
    this._name.text = gift.name;
    showAsyncImage(this._icon, gift.icon);
  }

  showSel(isShown: boolean): void {
    this._selIcon.active = isShown;
  }
}
