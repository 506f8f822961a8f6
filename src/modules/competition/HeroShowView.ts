/*
 * Lets the player pick a hero from the heads of the ranking. onLoad gives the heads their seats,
 * which are also the indexes in Competition.heros and, as long as each copy has a toggle, in
 * _toggles; refresh relies on this match. The chosen seat is kept in _curTag and sent out as an
 * event on closing.
 */
import { Competition } from '@/cache/competition/Competition';
import { EventCenter } from '@/cache/EventCenter';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { instantiate, Node, prefabRef, refs, Toggle } from '@/engine';
import { HeroShowItem } from './HeroShowItem';

/** The champion and who fought him in the final have places of their own. */
const FIXED = 2;

/** List of the sixteen best players, the best on top. */
export class HeroShowView extends UIView {
  _itemPfb = prefabRef();
  /** The rows below the first two. */
  _layouts = refs(Node);
  _toggles = refs(Toggle);

  private _curTag: number | null = null;

  override onLoad(): void {
    super.onLoad();
    for (const [seat, toggle] of this._toggles.entries()) {
      this._itemOf(toggle)?.init(0, seat, this.onHeroClick);
    }
    let seat = FIXED;
    for (const [level, layout] of this._layouts.entries()) {
      // Rows double in length: level 0 takes seats 2 and 3, level 1 seats 4 to 7, level 2 seats 8
      // to 15.
      for (let count = 2 ** (level + 1); count > 0; count--) {
        const node = instantiate(this._itemPfb);
        layout.addChild(node);
        node.getComponent(HeroShowItem)?.init(level, seat++, this.onHeroClick);
        const toggle = node.getComponent(Toggle);
        if (toggle) {
          this._toggles.push(toggle);
        }
      }
    }
  }

  override start(): void {
    super.start();
    this.refresh();
  }

  private _itemOf({ node }: Toggle): HeroShowItem | null {
    return node.getComponent(HeroShowItem);
  }

  refresh(): void {
    for (const [seat, hero] of Competition.instance.heros.entries()) {
      const toggle = this._toggles[seat];
      if (toggle && hero.nameLen > 0) {
        this._itemOf(toggle)?.refresh(hero);
      }
    }
  }

  /**
   * An arrow function, because it is handed over as a bare callback and still needs the view as
   * its this.
   */
  readonly onHeroClick = (toggle: Toggle, seat: number): void => {
    if (!toggle.isChecked) {
      this._curTag = null;
      return;
    }
    const hadOne = this._curTag !== null;
    this._curTag = seat;
    if (hadOne) {
      for (const [index, other] of this._toggles.entries()) {
        if (index !== seat) {
          // The handler, if run for these, would find them unchecked and set _curTag back to null.
          other.setSilently(false);
        }
      }
    }
  };

  onClose(): void {
    // Compared with null, since seat 0 is a valid choice.
    if (this._curTag !== null) {
      EventCenter.instance.emit(EventEnum.COMPETITION_ON_HERO_SELECT, this._curTag);
    }
    this.disposeSelf();
  }
}
