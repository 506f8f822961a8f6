/*
 * Switches a row between three exclusive faces and fills in the worker's details when the place is
 * taken. The owner of the row sets pos and _flagFrames first, because refreshOccupire reads both,
 * and then calls lock, occupy or refreshOccupire, which all end in _show. A tap is passed on as a
 * global event without arguments, so a listener does not learn from it which row was tapped.
 */
import { EventCenter } from '@/cache/EventCenter';
import { UIItem } from '@/core/common/UIItem';
import { EventEnum } from '@/core/enum/EventEnum';
import { Label, Node, Picture, ref, Sprite } from '@/engine';
import type { NationalWarResOccupier } from '@/network/protocol/ProtocolNewWorld';
import { showAsyncImage } from '@/utils/asyncPictures';
import { Formula } from '@/utils/Formula';
import { getText } from '@/utils/getText';

/** Row for a place on a land: taken, free, or not available to the player. */
export class NewWorldLandOwnerItem extends UIItem {
  /** The flags of the countries, in the order of their ids. */
  _flagFrames: readonly string[] = [];

  private _state1 = ref(Node, 'state_1');
  private _state2 = ref(Node, 'state_2');
  private _state3 = ref(Node, 'state_3');
  private _ownerIcon = ref(Sprite, 'state_1/head/icon');
  private _ownerName = ref(Label, 'state_1/name');
  private _ownerPosition = ref(Label, 'state_1/position');
  private _ownerLevel = ref(Label, 'state_1/level');
  private _ownerFlag = ref(Picture, 'state_1/flag');

  /** Number of the place; 1 is the owner's. */
  pos = 1;

  lock(): void {
    this._show(this._state3);
  }

  occupy(): void {
    this._show(this._state2);
  }

  refreshOccupire(info: NationalWarResOccupier, country_id: number): void {
    const { name, level, img_type, img_id } = info;
    const isOwner = this.pos === 1;
    this._show(this._state1);
    this._ownerName.text = name;
    this._ownerLevel.text = `${getText('area.citylvl')}：${level}`;
    this._ownerPosition.text = getText(`newWorld.redland.land${isOwner ? 'Owner' : 'Follow'}`);
    // Country ids start at 1 and the frames at 0, so country 1 reads frame 0. An id without a
    // frame, such as 0, gives an empty path.
    this._ownerFlag.path = this._flagFrames[country_id - 1] ?? '';
    const portrait = Formula.generalIcon(img_type, img_id);
    if (portrait) {
      showAsyncImage(this._ownerIcon, portrait);
    }
  }

  onOccupy(): void {
    EventCenter.instance.emit(EventEnum.NEW_WORLD_RES_LAND_OCCUPY_CLICK);
  }

  private _show(state: Node): void {
    for (const node of [this._state1, this._state2, this._state3]) {
      node.active = node === state;
    }
  }
}
