/*
 * Keeps the number of the current page within its limits and announces each turn by an event. The
 * first page is announced from start too, so a listener can load it in the same way as later ones.
 */
import { EventCenter } from '@/cache/EventCenter';
import { View } from '@/core/common/View';
import { EventEnum } from '@/core/enum/EventEnum';
import { Label, Node, ref } from '@/engine';
import { LAND_PAGES } from '@/rules/lands';
import { getText } from '@/utils/getText';

const DIM = 90;

/** Page control of the resource lands. */
export class NewWorldPageView extends View {
  private _page = ref(Label, 'page');
  private _left = ref(Node, 'left');
  private _right = ref(Node, 'right');

  private _pageID = 1;
  private readonly _minPage = 1;
  private readonly _maxPage = LAND_PAGES;

  get page(): number {
    return this._pageID;
  }

  override start(): void {
    this._turnTo(this._pageID);
  }

  onLeft(): void {
    if (this._pageID > this._minPage) {
      this._turnTo(this._pageID - 1);
    }
  }

  onRight(): void {
    if (this._pageID < this._maxPage) {
      this._turnTo(this._pageID + 1);
    }
  }

  private _turnTo(page: number): void {
    this._pageID = page;
    this._page.text = page + getText('vassalage7');
    // On page 1 the left arrow has opacity 90 and the right one 255. Dimming is only for the eye;
    // onLeft and onRight check the limits themselves.
    this._left.opacity = page > this._minPage ? 255 : DIM;
    this._right.opacity = page < this._maxPage ? 255 : DIM;
    EventCenter.instance.emit(EventEnum.NEW_WORLD_RES_LAND_PAGE_CHANGE, page);
  }
}
