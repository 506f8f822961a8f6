/*
 * Draws one general's head in a column and tells the overview when it is chosen. The picture loads
 * in its own time, and only when it comes are the name, colour, border and pictured row filled in.
 * A head that was tapped or marked before that has nothing to hand over yet, so the arrival of the
 * picture repeats the tap. Being selected is kept in the visibility of the marker node, not in a
 * field.
 */
import { VexaPath } from '@/config/VexaPath';
import { UIView } from '@/core/common/UIView';
import { loadFor } from '@/core/manager/loadFor';
import { Label, Node, ref, Sprite, SpriteFrame } from '@/engine';
import type { GeneralData } from '@/static_data/GeneralData';
import type { GeneralRow } from '@/static_data/GeneralJson';
import { StaticData } from '@/static_data/StaticData';
import { QUALITY_INK } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';

/** Screen that shows the selected general. */
interface Overview {
  onGeneralAvatarClickCallback(avatar: GeneralLogic): void;
}

/** A general's row with the picture that belongs to it. */
export interface PicturedGeneral extends GeneralRow {
  sp_icon: SpriteFrame;
}

/**
 * The quality number completes the path: 3 gives a name that ends in d1028_3.
 */
const BORDER = `${VexaPath.UI}general/d1028_`;

/** A general in the column of the older overview. */
export class GeneralLogic extends UIView {
  private _name = ref(Label, 'name');
  private _selected = ref(Node, 'avatar_selected');
  private _avatar = ref(Sprite, 'avatar');
  private _border = ref(Sprite, 'border');

  private _general: GeneralData | null = null;
  private _generalJson: PicturedGeneral | null = null;
  private _overview: Overview | null = null;

  get general(): GeneralData | null {
    return this._general;
  }

  /** None until the picture has come. */
  get generalJson(): PicturedGeneral | null {
    return this._generalJson;
  }

  get isSelected(): boolean {
    return this._selected.active;
  }

  override init(general: GeneralData, overview: Overview): void {
    this._general = general;
    this._overview = overview;
    this.node.on('touch-end', this.onTap, this);
    loadFor(this, general.generalIconFile, SpriteFrame, this._onPicture.bind(this), (error) =>
      console.error(error.message),
    );
  }

  setSelected(isSelected: boolean): void {
    this._selected.active = isSelected;
  }

  onTap(): void {
    // Goes through the heads under the same parent, so picking one unmarks the others.
    for (const avatar of this.node.parent?.getComponentsInChildren(GeneralLogic) ?? []) {
      avatar.setSelected(avatar === this);
    }
    this._overview?.onGeneralAvatarClickCallback(this);
  }

  private _onPicture(sp_icon: SpriteFrame): void {
    const row = StaticData.instance.general.getItemById(this._general?.id ?? 0);
    if (!row || !this._general) {
      return;
    }
    const { name, quality_type: quality } = this._general;
    this._generalJson = { ...row, sp_icon };
    this._avatar.spriteFrame = sp_icon;
    this._name.text = name;
    this._name.node.color = QUALITY_INK[quality];
    showAsyncImage(this._border, BORDER + quality);
    // The overview shows nothing for a head without generalJson, so this has to come after the row
    // is set.
    if (this.isSelected) {
      this.onTap();
    }
  }
}
