/*
 * Shows a general's head with the marks that suit the panel it serves, and reports taps and drags
 * as events. The module type comes first: it selects the marks in `MARKS`, decides which events
 * are listened to, and is the address under which a selection is sent. `initItem` then stores the
 * general and draws everything from him. After that each event redraws just its own mark from the
 * current role data, so the `_show…` methods take no arguments and can run at any time, also
 * without a general.
 */
import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { VexaPath } from '@/config/VexaPath';
import { SuperListItem } from '@/core/common/SuperListItem';
import { CommonConfig } from '@/core/config/CommonConfig';
import { EventEnum } from '@/core/enum/EventEnum';
import { EQUIP_COUNT_TYPE, EQUIP_ICON_TYPE, HEAD_MODULE_TYPE } from '@/core/enum/ItemEnum';
import { Label, Node, ref, Sprite } from '@/engine';
import type { GeneralData, GeneralHolder } from '@/static_data/GeneralData';
import { KitSprite } from '@/theme';
import { clearAsyncImage, showAsyncImage } from '@/utils/asyncPictures';
import { canTransferSoldiers } from './canTransferSoldiers';

/** Kind of the mark on a head. */
type Mark = 'equipment' | 'formation' | 'drill' | 'mirror' | 'bond' | 'transfer';

const {
  GENERAL_EQUIP,
  GENERAL_EQUIP_EXCHANGE_LEFT,
  GENERAL_EQUIP_EXCHANGE_RIGHT,
  GENERAL_RECRUIT,
  GENERAL_DRILL,
  GENERAL_FORMATION,
  GENERAL_GENERAL,
  BATTLE_PRE_FORMATION,
  GENERAL_BEAUTY_AUTO_SET,
} = HEAD_MODULE_TYPE;

const FIGHTER: readonly Mark[] = ['equipment', 'formation'];
/**
 * A module type that is missing here shows no marks at all, since `_has` then answers false.
 */
const MARKS: Partial<Record<HEAD_MODULE_TYPE, readonly Mark[]>> = {
  [GENERAL_EQUIP]: FIGHTER,
  [GENERAL_EQUIP_EXCHANGE_LEFT]: FIGHTER,
  [GENERAL_EQUIP_EXCHANGE_RIGHT]: FIGHTER,
  [GENERAL_RECRUIT]: ['equipment', 'mirror', 'formation', 'bond'],
  [GENERAL_DRILL]: ['drill', 'mirror'],
  [GENERAL_FORMATION]: FIGHTER,
  [GENERAL_GENERAL]: ['equipment', 'formation', 'transfer', 'bond'],
  [BATTLE_PRE_FORMATION]: FIGHTER,
  [GENERAL_BEAUTY_AUTO_SET]: FIGHTER,
};
/** Lists from which generals are dragged to their places. */
const DRAGGED: readonly HEAD_MODULE_TYPE[] = [
  GENERAL_FORMATION,
  BATTLE_PRE_FORMATION,
  GENERAL_BEAUTY_AUTO_SET,
];

/** A general's head in the lists of all panels; which panel it serves decides what it says and does. */
export class GeneralHeadItem extends SuperListItem implements GeneralHolder {
  private _icon = ref(Sprite, 'spIcon');
  private _quality = ref(KitSprite, 'spQuality');
  private _name = ref(Label, 'lbName');
  private _selected = ref(Node, 'spSelected');
  private _equipStatus = ref(Sprite, 'spEquipStatus');
  private _formation = ref(Node, 'formationSp');
  private _drill = ref(Node, 'spExpire');
  private _mirror = ref(Node, 'mirrorSp');
  private _transferPoint = ref(Node, 'redPoint');
  private _bondPoint = ref(Node, 'swornPoint');

  private _moduleType = HEAD_MODULE_TYPE.NONE;
  private _generalData: GeneralData | null = null;

  /**
   * Read by those who receive the selection event, which carries the head itself and not the
   * general.
   */
  get general_data(): GeneralData | null {
    return this._generalData;
  }

  get generlData(): GeneralData | null {
    return this._generalData;
  }

  /** Whether the general's soldiers can be transferred. */
  get redPoint(): boolean {
    return this._transferPoint.active;
  }

  override setData({ moduleType, data }: HeadRow): void {
    // Has to precede `initItem`, which asks `_has` for each mark and would otherwise judge by the
    // previous type.
    this.setItemMoudleType(moduleType);
    this.initItem(data);
    // The list's last entry stands for nobody, and takes no room.
    this.node.active = this._generalData !== null;
  }

  setItemMoudleType(moduleType: HEAD_MODULE_TYPE): void {
    // List items are filled again and again; the early return keeps the same type from registering
    // its listeners twice.
    if (moduleType === this._moduleType) {
      return;
    }
    this._moduleType = moduleType;
    this._listen();
  }

  initItem(general: GeneralData | null | undefined): void {
    const row = general?.general_json;
    if (!general || !row) {
      return;
    }
    // Stored before the marks are drawn, because they read the general from this field and not
    // from the parameter.
    this._generalData = general;
    this.node.name = String(general.id);
    this._name.text = general.name;
    this._quality.part = `ui/kit/cells/${row.qualityType}`;
    showAsyncImage(this._icon, general.generalIconFile);
    this._showFormation();
    this._showEquipment();
    this._showDrill();
    this._showTransfer();
    this._showBond();
    this._mirror.active = this._has('mirror') && general.mirror_id !== 0;
  }

  clearData(): void {
    this._generalData = null;
    this._name.text = '';
    clearAsyncImage(this._icon);
    for (const mark of [
      this._selected,
      this._equipStatus.node,
      this._formation,
      this._drill,
      this._mirror,
      this._transferPoint,
      this._bondPoint,
    ]) {
      mark.active = false;
    }
  }

  selectStatus(isSelected: boolean): void {
    this._selected.active = isSelected;
  }

  /** A tap, or the same by a list that chooses for the player. */
  headClickEvent(): void {
    // Heads in the formation before a battle are dragged and not selected, and a head already
    // selected does not announce itself again.
    if (this._moduleType === BATTLE_PRE_FORMATION || this._selected.active) {
      return;
    }
    EventCenter.instance.emit(
      EventEnum.GENERAL_LIST_SELECT_HEAD,
      { select_node: this },
      this._moduleType,
    );
    // Comes after the event, so the mark holds even if a listener clears the selection of the
    // heads.
    this.selectStatus(true);
  }

  private _listen(): void {
    for (const event of EQUIPMENT_EVENTS) {
      this.on(event, this._showEquipment);
    }
    this.on(EventEnum.GENERAL_FORMATION_GENERAL_CHANGE, this._showFormation);
    this.on(EventEnum.GENERAL_FORMATION_ITEM_SELECT, this._showFormation);
    this.on(EventEnum.GENERAL_UPDATE_SWORN_RED_POINT, this._showBond);
    // Drill and transfer events matter only where their marks can appear, so other panels do not
    // listen to them.
    if (this._has('drill')) {
      this.on(EventEnum.GENERAL_DRILL_STATUS_EVENT, this._onDrillStatus);
    }
    if (this._has('transfer')) {
      this.on(EventEnum.GENERAL_TRANSFER_REDPOINT_STATUS, this._showTransfer);
      this.on(EventEnum.GENERAL_DRILL_LVL_UP_EVENT, this._showTransfer);
      this.on(EventEnum.GENERAL_UPDATE, this._showTransfer);
    }
    if (DRAGGED.includes(this._moduleType)) {
      this.node.on('touch-start', this._startDrag, this);
    }
  }

  private _startDrag(): void {
    if (this._generalData) {
      EventCenter.instance.emit(EventEnum.GENERAL_HEAD_MOVE_ID, {
        general_id: this._generalData.id,
        is_list: true,
      });
    }
  }

  // Marks

  private _has(mark: Mark): boolean {
    return MARKS[this._moduleType]?.includes(mark) ?? false;
  }

  private _showEquipment(): void {
    const { equipment } = Account.get().role;
    // With no general the lookup uses id 0, and a missing result counts as nothing worn.
    const worn = equipment.getEquipsByGeneralID(this._generalData?.id ?? 0)?.size ?? 0;
    const { EQUIP_COUNT_TYPE_1, EQUIP_COUNT_TYPE_2, EQUIP_COUNT_TYPE_3 } = EQUIP_COUNT_TYPE;
    const isWearing = this._has('equipment') && worn >= EQUIP_COUNT_TYPE_1;
    this._equipStatus.node.active = isWearing;
    if (isWearing) {
      // The picture depends on three thresholds: below the first there is none, from the first the
      // ending is `EQUIP_ICON_TYPE_1`, from the second it is empty, and from the third it is
      // `EQUIP_ICON_TYPE_2`.
      const few = worn < EQUIP_COUNT_TYPE_2 ? EQUIP_ICON_TYPE.EQUIP_ICON_TYPE_1 : '';
      const ending = worn >= EQUIP_COUNT_TYPE_3 ? EQUIP_ICON_TYPE.EQUIP_ICON_TYPE_2 : few;
      const path = VexaPath.GENERAL_EQUIP_STATUS_ICON + ending;
      showAsyncImage(this._equipStatus, path);
    }
  }

  /** Marks the members of the formation that fights; where formations are chosen, of the one on the screen. */
  private _showFormation(): void {
    const { defaultID, selectId, formationList } = Account.get().role.formation;
    const formation = formationList.get(
      this._moduleType === GENERAL_FORMATION ? selectId : defaultID,
    );
    // Places count from 1 here: 0 stands for a general who is not in the formation, as does a
    // missing formation.
    const place = formation?.generals_pos.get(this._generalData?.id ?? 0) ?? 0;
    this._formation.active = this._has('formation') && place > 0;
  }

  private _onDrillStatus({ general_id }: { general_id: number }): void {
    if (general_id === this._generalData?.id) {
      // The event brings only an id, so the general is fetched again to read his present
      // `train_time`.
      this._generalData = Account.get().role.general.getGeneralById(general_id) ?? null;
      this._showDrill();
    }
  }

  private _showDrill(): void {
    const time = this._generalData?.train_time ?? 0;
    // Both 0 and `GENERAL_MAX_VALUE_ID` mean that no drill is running.
    const isDrilling = time !== 0 && time !== CommonConfig.GENERAL_MAX_VALUE_ID;
    this._drill.active = this._has('drill') && isDrilling;
  }

  private _showTransfer(): void {
    // The result lives only in the node's `active` flag, from which `redPoint` reads it. The
    // transfer rule is not evaluated in panels without this mark.
    const general = this._generalData;
    this._transferPoint.active =
      this._has('transfer') && general !== null && canTransferSoldiers(general);
  }

  private _showBond(): void {
    const { showSwornRedPoint } = Account.get().role;
    const hasNews = this._generalData?.hasNewBond ?? false;
    // Needs the role's general switch as well as news of this general's own.
    this._bondPoint.active = this._has('bond') && showSwornRedPoint && hasNews;
  }
}

/** Data of a head in a list. */
export interface HeadRow {
  readonly moduleType: HEAD_MODULE_TYPE;
  readonly data: GeneralData | null;
}

/**
 * Stands below the class that uses it, which works because `_listen` reads it only after the
 * module has been loaded.
 */
const EQUIPMENT_EVENTS = [
  EventEnum.EQUIP_EXCHANGE_EQUIPMENT_DATA,
  EventEnum.EQUIP_INSTALL_EQUIPMENT,
  EventEnum.EQUIP_UNINSTALL_EQUIPMENT,
] as const;
