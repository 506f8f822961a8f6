/*
 * Lets a member pick one of his generals and sends the choice. A pick comes in as the
 * GENERAL_LIST_SELECT_HEAD event, and _onSelect is the one place that stores it and fills the
 * panel on the left. Confirming only sends a request with the chosen id; the view stays open until
 * an answer without an error arrives or it is closed by hand. The listeners are registered before
 * the list is filled, so that they are ready for the first, automatic click.
 */
import { Account } from '@/cache/account/Account';
import { CrossBattle } from '@/cache/crossbattle/CrossBattle';
import { fillInTurns } from '@/core/common/fillInTurns';
import { View } from '@/core/common/View';
import { EventEnum } from '@/core/enum/EventEnum';
import { HEAD_MODULE_TYPE } from '@/core/enum/ItemEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { UIManager } from '@/core/manager/UIManager';
import { addCopy, Label, prefabRef, ref, ScrollView, Sprite } from '@/engine';
import { FieldGeneral } from '@/modules/campaign/prefight/FieldGeneral';
import { GeneralHeadItem } from '@/modules/general/com/GeneralHeadItem';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { GeneralData, GeneralHolder } from '@/static_data/GeneralData';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';

/** Number of visible heads. */
const IN_VIEW = 20;

/** Choice of the general whom a member leads in the raid. */
export class SelectGeneralView extends View {
  _generalPrefab = prefabRef();

  private _icon = ref(Sprite, 'board/left/head_bg/icon');
  private _figure = ref(FieldGeneral, 'board/left/picture/view/figure');
  private _name = ref(Label, 'board/left/name_bg/value');
  private _level = ref(Label, 'board/left/level_bg/value');
  private _skill = ref(Label, 'board/left/skill_bg/value');
  private _list = ref(ScrollView, 'board/right/list');

  private _chosen: GeneralHolder | null = null;

  override onLoad(): void {
    super.onLoad();
    const { RAID_GENERAL } = HEAD_MODULE_TYPE;
    this.on(EventEnum.GENERAL_LIST_SELECT_HEAD, this._onSelect, RAID_GENERAL);
    this.hear(Protocol.S_2_C_CROSSBATTLE_SELECTGENERAL_ACK, this._onAnswer);
    this._fill();
  }

  /** Fills the list, with the present general selected. */
  private _fill(): void {
    const { allGenerals } = Account.get().role.general;
    const current = CrossBattle.instance.selfMember()?.general.generalId;
    // When the present general is unknown or not among the player's own, the first of the list
    // takes his place; an empty list gives undefined.
    const first = allGenerals.find(({ id }) => id === current) ?? allGenerals[0];
    fillInTurns(this, allGenerals, IN_VIEW, (general) => this._add(general, general === first));
  }

  private _add(general: GeneralData, isChosen: boolean): void {
    const head = addCopy(this._list.content, this._generalPrefab, GeneralHeadItem);
    head.setItemMoudleType(HEAD_MODULE_TYPE.RAID_GENERAL);
    head.initItem(general);
    // He may have chosen another one while the list was filling.
    if (isChosen && !this._chosen) {
      head.headClickEvent();
    }
  }

  private _onSelect({ select_node }: { select_node: GeneralHolder }): void {
    const { general_data: general } = select_node;
    // A holder without a general changes nothing, and the earlier choice stays in force.
    if (!general) {
      return;
    }
    // The event may bring another kind of holder than a head, so the type is checked before the
    // mark is taken off. This has to come before _chosen is replaced, or the old head would stay
    // marked.
    if (this._chosen instanceof GeneralHeadItem) {
      this._chosen.selectStatus(false);
    }
    this._chosen = select_node;
    this._figure.show(general.generalIconFile);
    showAsyncImage(this._icon, general.generalIconFile);
    this._name.text = general.name;
    this._level.text = general.level;
    this._skill.text = StaticData.instance.skill.getSkillNameById(general.skill_id);
  }

  /** Opens the general's own window, where he can be chosen as well. */
  onGeneralClick(): void {
    UIManager.instance.showMoudle(MOUDLE_TYPE.MOUDLE_GENERAL_GENERAL, undefined, undefined, true);
  }

  onConfirmClick(): void {
    const general = this._chosen?.general_data;
    // Before the first selection there is nobody to send, and the click has no effect.
    if (general) {
      CrossBattle.instance.msg.selectGeneralReq(general.id);
    }
  }

  private _onAnswer({ err_code }: Answers['S_2_C_CROSSBATTLE_SELECTGENERAL_ACK']): void {
    // With another code the view stays open and keeps the choice, so that he can confirm again or
    // take a different general.
    if (err_code === 0) {
      this.disposeSelf();
    }
  }

  onClose(): void {
    this.disposeSelf();
  }
}
