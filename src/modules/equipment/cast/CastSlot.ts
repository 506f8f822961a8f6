/*
 * Draws one ingredient of a casting in one of three ways: hidden, as an item, or as a currency.
 * Items and currencies end in the same private step, which makes the slot visible again, replaces
 * the picture and switches the marks for met and unmet.
 */
import { UIItem } from '@/core/common/UIItem';
import { ColorConfig } from '@/core/config/ColorConfig';
import { Label, Node, ref, Sprite } from '@/engine';
import type { EquipmentRow } from '@/static_data/EquipmentJson';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { KitSprite, QUALITY_INK } from '@/theme';
import { clearAsyncImage, showAsyncImage } from '@/utils/asyncPictures';

/** Ingredient of a casting: the old item, a material, or money. */
export class CastSlot extends UIItem {
  private _quality = ref(KitSprite, 'icon/quality');
  private _icon = ref(Sprite, 'icon/icon');
  private _name = ref(Label, 'icon/lbName');
  private _getNode = ref(Node, 'icon/getNode');
  private _on = ref(Node, 'enableBar/on');
  private _off = ref(Node, 'enableBar/off');

  showNothing(): void {
    this.node.active = false;
  }

  /** Shows a material; a missing one has no picture. */
  showItem(row: EquipmentRow | null, isMet: boolean, hasSource: boolean): void {
    // An unknown item falls back to quality 0 and an empty name.
    const quality = row?.qualityType ?? 0;
    this._name.text = row?.name ?? '';
    this._name.node.color = QUALITY_INK[quality];
    // An unmet material gets the empty cell and no picture, but keeps its name in the colour of
    // its quality.
    this._quality.part = isMet ? `ui/kit/cells/${quality}` : 'ui/kit/cellEmpty';
    this._show(isMet && row ? picturePath(row.icon) : '', isMet, hasSource);
  }

  showCurrency(kind: number, isMet: boolean): void {
    const row = StaticData.instance.types.getCostTypeById(kind);
    this._name.text = row?.name ?? '';
    this._name.node.color = ColorConfig.WHITE;
    this._quality.part = 'ui/kit/cellEmpty';
    // Unlike a material, a currency keeps its picture when there is too little of it, and it
    // offers no source.
    this._show(picturePath(row?.icon96), isMet, false);
  }

  private _show(picture: string, isMet: boolean, hasSource: boolean): void {
    this.node.active = true;
    // The former picture is removed first, so that it does not linger while the next one loads or
    // when there is none.
    clearAsyncImage(this._icon);
    showAsyncImage(this._icon, picture);
    this._on.active = isMet;
    this._off.active = !isMet;
    this._getNode.active = hasSource;
  }
}
