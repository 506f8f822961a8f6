import { VexaPath } from '@/config/VexaPath';
import { pop } from '@/core/common/pop';
import { UIItem } from '@/core/common/UIItem';
import { EventEnum } from '@/core/enum/EventEnum';
import { Label, type PointerInput, ref, Sprite } from '@/engine';
import type { FormationGenaralLoc } from '@/network/protocol/ProtocolCompetition';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { QUALITY_INK } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { FormationGeneralDrag } from './FormationGeneralDrag';
import { showBorder } from './showBorder';

/** General on a place of a formation. */
export type FormationSlot = Pick<FormationGenaralLoc, 'index' | 'general_id'>;

/** A general who has been dropped somewhere, and what puts him on a place. */
export interface DroppedGeneral {
  e: PointerInput;
  fun: (slot: number) => void;
}

/** Place of a formation, one of nine. */
export class FormationItem extends UIItem {
  private _generalBg = ref(Sprite, 'bg');
  private _border = ref(Sprite, 'border');
  private _icon = ref(Sprite, 'icon');
  private _drag = ref(FormationGeneralDrag, 'icon');
  private _generalName = ref(Label, 'name');

  private _alwaysShowBg = false;
  private _index = 0;
  private _callback: ((slot: FormationSlot | null) => void) | null = null;
  /** Undefined before anything has been shown. */
  private _slot: FormationSlot | null | undefined;

  override init(index: number, callback?: (slot: FormationSlot | null) => void): void {
    this._index = index;
    this._callback = callback ?? null;
  }

  override onLoad(): void {
    super.onLoad();
    this.node.on('touch-end', this.onClick, this);
    this.on(EventEnum.CROSSBATTLE_ON_LIST_GENERAL_DRAG, this._onDrop);
  }

  /** Number from 1 to 9, the front rank first. */
  get index(): number {
    return this._index;
  }

  /** An empty place is seen as well. */
  set alwaysShowBg(value: boolean) {
    this._alwaysShowBg = value;
  }

  /** Whether this is the player's own team, whose leader can move the generals. */
  set isOwnTeam(value: boolean) {
    this._drag.isOwnTeam = value;
  }

  onClick(): void {
    this._callback?.(this._slot ?? null);
  }

  /** Shows who stands there; without him the place is empty. */
  refresh(slot?: FormationSlot): void {
    const isNew = this._slot !== undefined && this._slot?.general_id !== slot?.general_id;
    this._slot = slot ?? null;
    this._drag.data = this._slot;
    this._generalBg.node.active = slot !== undefined || this._alwaysShowBg;
    for (const { node } of [this._border, this._icon, this._generalName]) {
      node.active = slot !== undefined;
    }
    const row = slot && StaticData.instance.general.getGeneralById(slot.general_id);
    if (!row) {
      return;
    }
    this._generalName.text = row.name;
    this._generalName.node.color = QUALITY_INK[row.qualityType];
    showAsyncImage(this._icon, picturePath(row.icon));
    const border = `${VexaPath.UI}common/d/d1008_${row.qualityType - 1}`;
    showBorder(this._border, row.qualityType, border);
    // Every member sees whom the leader has just placed.
    if (isNew && this._drag.isOwnTeam) {
      pop(this.node, '35-Settle');
    }
  }

  private _onDrop({ e, fun }: DroppedGeneral): void {
    if (this.node.contains(this.node.toLocal(e.location))) {
      fun(this._index);
    }
  }
}
