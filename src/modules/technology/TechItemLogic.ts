/*
 * Draws one technology in the list with its icon, name and level, and answers questions about its
 * price and limits. The owning screen hands over itself and the data through init, and calls init
 * again after a level change to redraw the entry. A tap marks this entry as the only selected one
 * and then reports it to the screen. Before init the getters fall back to 0, null or false.
 */
import type { TechInfo } from '@/cache/technology/TechInfo';
import { UIView } from '@/core/common/UIView';
import { writeText } from '@/core/common/writeText';
import { Node, ref, Sprite } from '@/engine';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { toInt } from '@/static_data/toInt';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { isNavy, upCostOf } from './upCost';

/** The screen whose list a technology stands in. */
interface TechScreen {
  onTechItemSelected(item: TechItemLogic): void;
}

/** A technology in the list. */
export class TechItemLogic extends UIView {
  private _icon = ref(Sprite, 'tech');
  private _selected = ref(Node, 'selected');

  private _screen: TechScreen | null = null;
  private _data: TechInfo | null = null;

  override init(screen: TechScreen, data: TechInfo): void {
    this._screen = screen;
    this._data = data;
    // The entry is initialised again after each level gained; without taking the old handler off
    // first, one tap could be handled several times.
    this.node.off('touch-end', this.onTechItemClick, this);
    this.node.on('touch-end', this.onTechItemClick, this);
    writeText(this.node, 'name', data.techInfo?.name ?? '');
    writeText(this.node, 'level', data.techLevel + getText('lk.tech.text1'));
    showAsyncImage(this._icon, iconOf(data));
  }

  get data(): TechInfo | null {
    return this._data;
  }

  get techId(): number {
    return this._data?.techId ?? 0;
  }

  get techLevel(): number {
    return this._data?.techLevel ?? 0;
  }

  get isNavyTech(): boolean {
    return this._data !== null && isNavy(this._data);
  }

  /** Levels of the building for each further level of the technology. */
  get buildLevelIncrease(): number {
    return toInt(this._data?.techInfo?.LevelLimit[0]?.increase ?? 0);
  }

  /**
   * The navy is priced by the role's own navy level, not by the level held in this entry.
   */
  get upCost(): number {
    return this._data ? upCostOf(this._data) : 0;
  }

  get isMaxLevel(): boolean {
    return StaticData.instance.tech.isMaxLevel(this.techId, this.techLevel);
  }

  get isSelected(): boolean {
    return this._selected.active;
  }

  setSelected(state = true): void {
    this._selected.active = state;
  }

  onTechItemClick(): void {
    // Clears the mark on the siblings too. The screen also calls this directly to select an entry
    // without a tap.
    for (const item of this.node.parent?.getComponentsInChildren(TechItemLogic) ?? []) {
      item.setSelected(item === this);
    }
    this._screen?.onTechItemSelected(this);
  }
}

export const iconOf = ({ techInfo }: TechInfo): string => picturePath(techInfo?.icon);
