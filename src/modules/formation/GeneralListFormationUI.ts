import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import type { FormationData } from '@/cache/Formation';
import { ask } from '@/core/common/ask';
import type { View } from '@/core/common/View';
import { EventEnum } from '@/core/enum/EventEnum';
import { HEAD_MODULE_TYPE } from '@/core/enum/ItemEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Button, Label, Node, type Point, type PrefabElement, prefabRef, ref } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { Protocol_C2S_FormationGenaralBattle } from '@/network/protocol/ProtocolFormation';
import type { GeneralHolder } from '@/static_data/GeneralData';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { addPanel } from '../general/com/addPanel';
import { GeneralHeadItem } from '../general/com/GeneralHeadItem';
import { isOnGround } from './drillGround';
import { FormationScreen } from './FormationScreen';
import { GeneralFormationGeneralItem, type GeneralPlaceData } from './GeneralFormationGeneralItem';
import type { PlaceData } from './PlaceItem';
import { takeOut } from './takeOut';

const { GENERAL_FORMATION } = HEAD_MODULE_TYPE;

/** The tab of the generals' window on which they get their places in the formations. */
export class GeneralListFormationUI extends FormationScreen<
  FormationData,
  GeneralPlaceData,
  GeneralFormationGeneralItem
> {
  _prefabGeneralList = prefabRef();
  /** A place of the ground. */
  _generalPrefab = prefabRef();
  _btnFormation = ref(Button);

  protected override readonly placeType = GeneralFormationGeneralItem;

  private _nodeGeneralList = ref(Node, 'nodeGeneralList');
  private _lbTitle = ref(Label, 'btnFormation/lbTitle');
  private _btnSelect = ref(Button, 'btnSelect');
  private _btnBeauty = ref(Node, 'btnBeauty');

  /** The screen that has opened the window. */
  private _form: View | undefined;
  private _selectGeneralId = 0;

  override init(form?: View): void {
    this._form = form;
  }

  override start(): void {
    this.on(
      EventEnum.GENERAL_FORMATION_LOCATION_SELECT,
      this._selectFormationLocation,
      GENERAL_FORMATION,
    );
    this.on(EventEnum.GENERAL_LIST_SELECT_HEAD, this._selectGeneralEmitEvent, GENERAL_FORMATION);
    this.on(EventEnum.GENERAL_HEAD_MOVE_ID, this._moveGeneralHeadId);
    for (const change of CHANGES) {
      this.on(change, this._updateFormationInfo);
    }
    this.hear(Protocol.S_2_C_SET_DEFAULTFORMATION_RES, this._onSetDefaultNetBack);
    // The first choice announces itself.
    super.start();
    this._btnBeauty.active = Account.get().role.confidant.confidantsMap.size > 0;
    addPanel(this._prefabGeneralList, this._nodeGeneralList, GENERAL_FORMATION);
  }

  protected override get formations(): ReadonlyMap<number, FormationData> {
    return Account.get().role.formation.formationList;
  }

  protected override get placePrefab(): PrefabElement {
    return this._generalPrefab;
  }

  protected override describePlace(place: PlaceData): GeneralPlaceData {
    return { ...place, general_id: this.formation?.generals.get(place.location) };
  }

  protected override choosePlace(places: readonly number[]): number | undefined {
    return places.includes(this._selectPos) ? this._selectPos : places[0];
  }

  protected override onFormationSelect(): void {
    this._selectPos = 0;
  }

  protected override updateButtons(): void {
    this._updateFormateBtn();
    const { defaultID } = Account.get().role.formation;
    this._btnSelect.interactable = this.formation?.formation_id !== defaultID;
  }

  // Choosing

  private _selectFormationLocation({
    select_com,
  }: {
    select_com: GeneralFormationGeneralItem;
  }): void {
    this.selectPlace(select_com);
    const general = select_com.itemData?.general_id;
    if (general && general !== this._selectGeneralId) {
      this._selectGeneral(general);
      this._chooseInList(general);
    }
  }

  /** Selects his place, too; outside of the formation he is offered a free one: he drives nobody out unasked. */
  private _selectGeneralEmitEvent({ select_node }: { select_node: GeneralHolder }): void {
    const general = select_node.general_data?.id ?? 0;
    this._selectGeneral(general);
    const suits = this._isStanding
      ? ({ itemData }: GeneralFormationGeneralItem) => itemData?.general_id === general
      : ({ isFilled }: GeneralFormationGeneralItem) => !isFilled;
    if (this._selectLocationCom && !suits(this._selectLocationCom)) {
      this._canDoItems.find(suits)?.select();
    }
  }

  private _selectGeneral(id: number): void {
    this._selectGeneralId = id;
    this._updateFormateBtn();
  }

  private get _isStanding(): boolean {
    return this.formation?.generals_pos.has(this._selectGeneralId) ?? false;
  }

  private _updateFormateBtn(): void {
    this._lbTitle.text = getText(`dialog.formation.formation.${this._isStanding ? 'off' : 'on'}`);
  }

  // Putting in and taking out

  _upGeneralEvent(): void {
    if (!this._selectGeneralId) {
      return;
    }
    if (this._isStanding) {
      this._goDown(this._selectGeneralId);
    } else {
      this._putIn(this._selectGeneralId, this._selectPos);
    }
  }

  /** The arena asks first when its own fighter is concerned. */
  private _putIn(genaral_battle_id: number, formation_pos: number): void {
    const formation_id = this.formation?.formation_id;
    if (!formation_id) {
      return;
    }
    const request = { formation_id, genaral_battle_id, formation_pos };
    if (this._form?.viewModule === ViewModule.ARENA_VIEW) {
      EventCenter.instance.emit(EventEnum.GENERAL_FORMATION_UP_WITH_ARENA, [
        request,
        this._goUp,
        this,
      ]);
    } else {
      this._goUp(request);
    }
  }

  private readonly _goUp = (request: Protocol_C2S_FormationGenaralBattle): void => {
    ask(
      Protocol.C_2_S_FORMATION_GENARAL_BATTLE,
      request,
      Protocol.S_2_C_FORMATION_GENARAL_CHANGE_RES,
    );
  };

  private _goDown(general: number): void {
    takeOut(this.formation?.formation_id ?? 0, general);
  }

  // Dragging

  private _moveGeneralHeadId({ general_id, is_list }: { general_id: number; is_list: boolean }) {
    const general = Account.get().role.general.getGeneralById(general_id);
    if (general) {
      if (!is_list) {
        this._chooseInList(general_id);
      }
      this._dragging.begin({
        picture: general.generalIconFile,
        origin: is_list
          ? null
          : this._canDoItems.find(({ general_data }) => general_data === general),
        places: () => this._canDoItems,
        drop: (place, world) => this._drop(general_id, is_list, place, world),
      });
    }
  }

  /** Selects a touched general in the list too, since the button refers to him. */
  private _chooseInList(general_id: number): void {
    const heads = this._nodeGeneralList.getComponentsInChildren(GeneralHeadItem);
    heads.find(({ general_data }) => general_data?.id === general_id)?.headClickEvent();
  }

  private _drop(
    general_id: number,
    is_list: boolean,
    place: GeneralFormationGeneralItem | undefined,
    world: Point,
  ): void {
    if (place?.itemData) {
      this._putIn(general_id, place.itemData.location);
    } else if (!is_list && this._downContainNode(world)) {
      this._goDown(general_id);
    }
  }

  /** Whether a general was carried off the ground, out of the formation; on a closed place he has only missed. */
  private _downContainNode(world: Point): boolean {
    return !isOnGround(this.listNode.toLocal(world));
  }

  // The default formation

  _setDefaultEvent(): void {
    if (this.formation) {
      const { formation_id } = this.formation;
      ask(
        Protocol.C_2_S_SET_DEFAULTFORMATION,
        { formation_id },
        Protocol.S_2_C_SET_DEFAULTFORMATION_RES,
      );
    }
  }

  private _onSetDefaultNetBack({ res }: Answers['S_2_C_SET_DEFAULTFORMATION_RES']): void {
    if (res === ServerRetEnum.SUCCESS) {
      inform('general.soldier.formation.tip.1');
    }
  }

  // The confidants behind the generals

  onBeautyButton(): void {
    UIManager.instance.open(ViewModule.GENERAL_BEAUTY_FORMATION_VIEW);
  }
}

/** After these the ground is drawn anew. */
const CHANGES = [
  EventEnum.GENERAL_FORMATION_GENERAL_CHANGE,
  EventEnum.GENERAL_INSIGHT_NET_BACK,
  EventEnum.GENERAL_BEAUTY_FORMATION_BATTLE,
] as const;
