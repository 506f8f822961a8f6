/*
 * Lets the player put confidants on the places of a formation by button, drag or double tap, or
 * leave the choice to the server. Each action by hand takes the current placement from _placement,
 * has a function of placements.ts work out a new one, and passes that to _send, which asks the
 * server for the whole placement. The formation itself is not changed here, so without an answer
 * the next action starts again from the old state. The chosen confidant is kept in
 * _selectBeautyId, while the chosen place comes from the base class.
 */
import { Account } from '@/cache/account/Account';
import type { BeautyFormationData } from '@/cache/Formation';
import { ask } from '@/core/common/ask';
import { CommonConfig } from '@/core/config/CommonConfig';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Label, type PrefabElement, prefabRef, ref } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import type { ConfidantData } from '@/static_data/ConfidantData';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { FormationScreen } from '../FormationScreen';
import type { PlaceData } from '../PlaceItem';
import type { GeneralBeautyHeadItem } from './GeneralBeautyHeadItem';
import { type BeautyPlaceData, GeneralFormationBeautyItem } from './GeneralFormationBeautyItem';
import { dropOn, type Placement, placementOf, pressOn, takeFrom } from './placements';

/** The screen on which confidants are placed behind the generals of the formations. */
export class GeneralBeautyFormationUI extends FormationScreen<
  BeautyFormationData,
  BeautyPlaceData,
  GeneralFormationBeautyItem
> {
  /** A place of the ground. */
  _beautyPrefab = prefabRef();

  protected override readonly placeType = GeneralFormationBeautyItem;

  private _lbTitle = ref(Label, 'btnFormate/lbTitle');

  /** The confidant chosen in the list, 0 for none. */
  private _selectBeautyId = 0;

  /**
   * The handlers are registered before super.start(), so events emitted while it runs already
   * reach them.
   */
  override start(): void {
    this.on(EventEnum.GENERAL_BEAUTY_FORMATION_POS_SELECT, (place) => this.selectPlace(place));
    this.on(EventEnum.GENERAL_BEAUTY_FORMATION_BATTLE, this._updateFormationInfo);
    this.on(EventEnum.GENERAL_BEAUTY_SELECT_HEAD, this._selectBeauty);
    this.on(EventEnum.GENERAL_BEAUTY_MOVE_ID, this._moveBeauty);
    this.on(EventEnum.GENERAL_BEAUTY_DOUBLE_UNBATTLE, () =>
      this._send(takeFrom(this._placement, this._selectPos)),
    );
    super.start();
  }

  /** Places the chosen confidant, or takes her off the chosen place. */
  onFormate(): void {
    if (this._selectLocationCom) {
      // With no confidant chosen the id is 0, and placing 0 empties the place.
      this._send(pressOn(this._placement, this._selectBeautyId, this._selectPos));
    }
  }

  /** Leaves it to the server. */
  onAuto(): void {
    if (this.formation) {
      const { formation_id } = this.formation;
      const { C_2_S_AUTO_BOSOM_FRIEND_BATTLE, S_2_C_BOSOM_FRIEND_BATTLE } = Protocol;
      ask(C_2_S_AUTO_BOSOM_FRIEND_BATTLE, { formation_id }, S_2_C_BOSOM_FRIEND_BATTLE);
    }
  }

  onSet(): void {
    UIManager.instance.open(ViewModule.GENERAL_BEAUTY_AUTO_SET_VIEW);
  }

  protected override get formations(): ReadonlyMap<number, BeautyFormationData> {
    // An empty map stands in until the formations have been loaded.
    return Account.get().role.formation.beautyFormationList ?? new Map();
  }

  protected override get placePrefab(): PrefabElement {
    return this._beautyPrefab;
  }

  protected override describePlace(place: PlaceData): BeautyPlaceData {
    return { ...place, beauty_id: this.formation?.beauties.get(place.location) };
  }

  /** The place stays chosen in every formation that has it. */
  protected override choosePlace(places: readonly number[]): number | undefined {
    const last = this._selectPos;
    // Before the first choice last is 0 and the first place is taken. With places 2, 4, 5, 6 and
    // 8, a last place of 5 stays 5, while 1 gives undefined.
    return places.find((place) => place === last || last === 0);
  }

  protected override updateButtons(): void {
    const isStanding = this.formation?.beauties_pos.has(this._selectBeautyId) ?? false;
    this._lbTitle.text = getText(`dialog.formation.formation.${isStanding ? 'off' : 'on'}`);
  }

  private get _placement(): Placement {
    const row = StaticData.instance.formation.getItemById(this.formation?.formation_id ?? 0);
    // Object keys are strings, but the map of confidants is keyed by number, so without the
    // conversion each lookup would miss. The places come from the static row, so empty ones are
    // listed too, with 0.
    const places = Object.keys(row?.new_location ?? {}).map(Number);
    return placementOf(places, this.formation?.beauties ?? new Map());
  }

  private _selectBeauty({ beautyData }: GeneralBeautyHeadItem): void {
    // A head that was cleared has no data and counts as no choice.
    this._selectBeautyId = beautyData?.id ?? 0;
    this.updateButtons();
  }

  private _moveBeauty({
    beauty_data,
    is_foramtion,
  }: {
    beauty_data: ConfidantData;
    is_foramtion: boolean;
  }): void {
    const { id, filePath } = beauty_data;
    // Finds the place she is dragged from; for a drag out of the list, origin stays null.
    const isThere = ({ itemData }: GeneralFormationBeautyItem) => itemData?.beauty_id === id;
    this._dragging.begin({
      picture: filePath,
      origin: is_foramtion ? this._canDoItems.find(isThere) : null,
      places: () => this._canDoItems,
      drop: (place: GeneralFormationBeautyItem | undefined) => {
        // A drop beside the places gives undefined as the place. dropOn then takes her off if she
        // came from a place, and returns null if she came from the list, so nothing is sent.
        const next = dropOn(this._placement, id, place?.itemData?.location, is_foramtion);
        if (next) {
          this._send(next);
        }
      },
    });
  }

  /**
   * The request describes the formation completely, with pos and id for its places and 0 where
   * nobody stands. Leaving out the empty places would not tell the server that someone was taken
   * off.
   */
  private _send(placement: Placement): void {
    if (this.formation) {
      const request = {
        formation_id: this.formation.formation_id,
        num: CommonConfig.FORMATION_POS_MAX_COUNT,
        battle: [...placement].map(([pos, id]) => ({ pos, id })),
      };
      ask(Protocol.C_2_S_BOSOM_FRIEND_BATTLE, request, Protocol.S_2_C_BOSOM_FRIEND_BATTLE);
    }
  }
}
