/*
 * Shows one general as a tile that can be tapped. A tap marks this tile, clears the marks of the
 * others under the same parent and reports the choice to the screen given to init.
 */
import { UIView } from '@/core/common/UIView';
import { Node, type PointerInput, ref } from '@/engine';
import { GeneralData } from '@/static_data/GeneralData';
import { PersonTileItem } from '../com/PersonTile';

/** The screen that lets the player choose a general. */
interface GeneralChoice {
  chooseGeneral(item: SoldierSkinBoxItemView): void;
}

/** A general to be chosen. */
export class SoldierSkinBoxItemView extends UIView {
  private _normal = ref(Node, 'normal');
  private _selected = ref(Node, 'selected');
  private _tile = ref(PersonTileItem, '');

  private _screen: GeneralChoice | null = null;
  private _general = new GeneralData();

  override init(screen: GeneralChoice, general: GeneralData): void {
    this._screen = screen;
    this._general = general;
    this._tile.show(general.generalIconFile, general.name, general.quality_type);
    this.selected = false;
  }

  override onLoad(): void {
    super.onLoad();
    this.node.on('touch-end', this._onTap, this);
  }

  get general(): GeneralData {
    return this._general;
  }

  get generalId(): number {
    return this._general.id;
  }

  get isSelected(): boolean {
    return this._selected.active;
  }

  /**
   * Exactly one of the two nodes is active afterwards; isSelected reads its answer from there, so
   * no separate flag can disagree.
   */
  set selected(value: boolean) {
    this._selected.active = value;
    this._normal.active = !value;
  }

  choose(): void {
    // The search covers the common parent, so tiles have to be siblings for the old mark to
    // vanish.
    for (const item of this.node.parent?.getComponentsInChildren(SoldierSkinBoxItemView) ?? []) {
      item.selected = item === this;
    }
    this._screen?.chooseGeneral(this);
  }

  private _onTap(event: PointerInput): void {
    event.stopPropagation();
    this.choose();
  }
}
