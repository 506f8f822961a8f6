import { Account } from '@/cache/account/Account';
import { UIView } from '@/core/common/UIView';
import { CommonConfig } from '@/core/config/CommonConfig';
import { EventEnum } from '@/core/enum/EventEnum';
import {
  addCopy,
  type ComponentType,
  instantiate,
  Label,
  Layer,
  Node,
  type PrefabElement,
  prefabRef,
  ref,
} from '@/engine';
import { StaticData } from '@/static_data/StaticData';
import { Dragging } from './Dragging';
import { FROM_BACK, placeAt } from './drillGround';
import { GeneralFormationItem } from './GeneralFormationItem';
import type { PlaceData, PlaceItem } from './PlaceItem';

/** Seconds from one place that turns over to the next. */
const TURN_DELAY = 0.04;

/** Common data of formations for generals and for confidants. */
export interface FormationRecord {
  readonly formation_id: number;
  readonly lvl: number;
}

/** A screen on which the player chooses a formation and who stands on its places. */
export abstract class FormationScreen<
  Formation extends FormationRecord,
  Data extends PlaceData,
  Place extends PlaceItem<Data>,
> extends UIView {
  /** The sign of a formation in the list. */
  _itemPrefab = prefabRef();

  protected _selectFormationCom: GeneralFormationItem | null = null;
  protected _selectLocationCom: Place | null = null;
  /** The place that was chosen last, 0 for none. */
  protected _selectPos = 0;
  protected _dragging = ref(Dragging, '.');
  /** The ground with its places, the middle one at 0, 0. */
  protected listNode = ref(Node, 'stage/formationInfoNode/listNode');

  private _typeLb = ref(Label, 'stage/formationInfoNode/spBg/typeLb');
  private _lvLb = ref(Label, 'stage/formationInfoNode/spBg/lvLb');
  private _upLb = ref(Label, 'stage/formationInfoNode/spBg/upLb');
  private _plates = ref(Layer, 'stage/formationInfoNode/plates');
  private _formationListNode = ref(Node, 'stage/formationListNode/listNode');
  private _infoDescNode = ref(Node, 'stage/infoDescNode');
  private _infoDescLb = ref(Label, 'stage/infoDescNode/lb');

  /**
   * The nine place nodes, reused for each formation. They keep their positions, so that unmoved
   * generals are not animated.
   */
  private readonly _nodePool: Place[] = [];

  override start(): void {
    super.start();
    this.on(EventEnum.GENERAL_FORMATION_ITEM_SELECT_START, this._selectFormationstart);
    this.on(EventEnum.GENERAL_FORMATION_ITEM_SELECT, this._selectFormation);
    this._initFormations();
  }

  override onEnable(): void {
    super.onEnable();
    if (!this._followChoice()) {
      this._updateFormationInfo();
    }
  }

  override onRestart(): void {
    this._followChoice();
  }

  /** Follows a formation selected on another screen, and returns whether it has changed. */
  private _followChoice(): boolean {
    const { selectId } = Account.get().role.formation;
    if (this.formation?.formation_id === selectId) {
      return false;
    }
    this._formationItems.find(({ itemData }) => itemData?.formation_id === selectId)?.selectItem();
    return true;
  }

  /** Every formation that the player has, by its id. */
  protected abstract get formations(): ReadonlyMap<number, Formation>;
  protected abstract get placePrefab(): PrefabElement;
  protected abstract readonly placeType: ComponentType<Place>;
  /** Adds who stands on a place. */
  protected abstract describePlace(place: PlaceData): Data;
  /** The place that is chosen when a formation is drawn anew; its own places are given, the lowest first. */
  protected abstract choosePlace(places: readonly number[]): number | undefined;
  protected abstract updateButtons(): void;

  /** The chosen one as it is now: after a lost link the server tells all of them anew. */
  protected get formation(): Formation | undefined {
    return this.formations.get(this._selectFormationCom?.itemData?.formation_id ?? 0);
  }

  /** The open places, in rising order: on them people can be dropped. */
  protected get _canDoItems(): readonly Place[] {
    return this._nodePool.filter((place) => place.isOpen);
  }

  // Formations

  private _initFormations(): void {
    const { selectId, defaultID } = Account.get().role.formation;
    const wanted = [selectId, defaultID, ...this.formations.keys()];
    const chosen = wanted.find((id) => this.formations.has(id));
    for (const record of this.formations.values()) {
      addCopy(this._formationListNode, this._itemPrefab, GeneralFormationItem).initItem(
        record,
        record.formation_id === chosen,
      );
    }
  }

  private get _formationItems(): GeneralFormationItem[] {
    return this._formationListNode.getComponentsInChildren(GeneralFormationItem);
  }

  /** Explains the formation whose sign is under the finger. */
  private _selectFormationstart({ select_com }: { select_com: GeneralFormationItem }): void {
    if (!this._formationItems.includes(select_com)) {
      return;
    }
    const { formation, tech } = StaticData.instance;
    const row = formation.getItemById(select_com.itemData?.formation_id ?? 0);
    this._infoDescLb.text = tech.getItemById(row?.techId ?? 0)?.desc ?? '';
    this._infoDescNode.active = true;
  }

  private _selectFormation({ select_com }: { select_com: GeneralFormationItem }): void {
    if (!this._formationItems.includes(select_com)) {
      return;
    }
    this._infoDescNode.active = false;
    if (select_com === this._selectFormationCom) {
      return;
    }
    const open = this._canDoItems;
    this._selectFormationCom?.selectStatus(false);
    this._selectFormationCom = select_com;
    this.onFormationSelect();
    this._updateFormationInfo();
    const changed = this._nodePool.filter((place) => place.isOpen !== open.includes(place));
    for (const [index, place] of changed.entries()) {
      place.turnOver(index * TURN_DELAY);
    }
  }

  protected onFormationSelect(): void {}

  protected _updateFormationInfo(): void {
    const { formation } = this;
    const row = StaticData.instance.formation.getItemById(formation?.formation_id ?? 0);
    if (!formation || !row) {
      return;
    }
    const { types, tech } = StaticData.instance;
    const type = types.getFormationById(formation.formation_id);
    const { baseValue = 0, increase = 0 } = tech.getItemById(row.techId)?.Effect[0] ?? {};
    const gain = Math.round(100 * (baseValue + increase * formation.lvl));
    this._typeLb.text = type?.name ?? '';
    this._lvLb.text = formation.lvl;
    this._upLb.text = `${type?.desc ?? ''}${gain}%`;
    this._updatePlaces(formation, row.new_location);
    this.updateButtons();
  }

  // Places

  private _updatePlaces(
    { formation_id, lvl: cur_lvl }: FormationRecord,
    levels: Readonly<Record<number, number>>,
  ): void {
    if (this._nodePool.length === 0) {
      this._makePlaces();
    }
    for (const place of this._nodePool) {
      place.clearData();
    }
    this._selectLocationCom = null;
    const former = this._selectPos;
    const chosen = this.choosePlace(Object.keys(levels).map(Number));
    for (const [index, place] of this._nodePool.entries()) {
      const location = index + 1;
      const data = { limit_lvl: levels[location], cur_lvl, location, formation_id };
      // Only another place chooses who stands on it.
      place.initItem(this.describePlace(data), location === chosen && location !== former);
      if (location === chosen && location === former) {
        place.selectStatus(true);
        this.selectPlace(place);
      }
    }
  }

  private _makePlaces(): void {
    for (let location = 1; location <= CommonConfig.GENERAL_SEAT_COUNT; location++) {
      const node = instantiate(this.placePrefab);
      node.name = `place_${location}`;
      node.position = placeAt(location);
      this.listNode.addChild(node, FROM_BACK.indexOf(location));
      const place = node.getComponent(this.placeType);
      if (place) {
        place.plates = this._plates;
        this._nodePool.push(place);
      }
    }
  }

  /** The chosen place has announced itself. */
  protected selectPlace(place: Place): void {
    const old = this._selectLocationCom;
    this._selectPos = place.itemData?.location ?? 0;
    if (old !== place) {
      old?.selectStatus(false);
      this._selectLocationCom = place;
    }
  }
}
