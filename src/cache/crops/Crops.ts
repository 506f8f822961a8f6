/*
 * Keeps the player's membership in a corps up to date: its id, his post and state, the ids of its
 * members and the terms of automatic admission. The constructor binds server messages to handlers,
 * which change these fields and tell listeners through `EventCenter`. Much hangs on `cropsId`,
 * declared in the base class: joining and leaving set it before their events go out, so that
 * listeners find the new membership. The base class reads lists and pages, and comes back through
 * `_recordOf` and `_takeNews` for the player's own corps. `_countedId` decides when the member
 * list has to be requested again.
 */
import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { CDManager } from '@/cache/role/CDManager';
import {
  CropsApplyExitEnum,
  CropsPositionEnum,
  type CropsRightEnum,
  CropsStateEnum,
} from '@/core/enum/CropsEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { CDTimeEnum } from '@/core/enum/GameEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { StaticData } from '@/static_data/StaticData';
import { inform } from '@/utils/inform';
import { warn } from '@/utils/warn';
import { CropAutoApproveSetting } from './CropAutoApproveSetting';
import { CropInfo } from './CropInfo';
import type { CropMemberInfo } from './CropMemberInfo';
import { CropsList } from './CropsList';

const { MOUDLE_CROP_WORLD } = MOUDLE_TYPE;

/** The player's corps, and all others. */
export class Crops extends CropsList {
  cropsState = CropsStateEnum.NONE;
  /** Corps to which the player has applied; 0 until the server has named it. */
  appliedId = 0;
  /** Post of the player; it keeps its value when he leaves. */
  positionId = CropsPositionEnum.PU_TONG;
  cropsLevel = 1;
  selfCropsMemberInfo: CropMemberInfo | null = null;
  /**
   * Parsed again in place, so whoever holds this object sees the new conditions.
   */
  readonly autoJoinSetting = new CropAutoApproveSetting();
  /** Contribution of the player today. */
  preDayMoneyContribute = 0;
  preDayGoldContribute = 0;
  /** Ids of the corps' members named so far. */
  cropsMemberIdAry: readonly number[] = [];

  /** Corps whose member list has been requested. */
  private _countedId = 0;
  /**
   * Last record taken for the player's corps. Leaving doesn't clear it, so it has to be read
   * through the getter, which compares its id with `cropsId`.
   */
  private _selfCropsInfo: CropInfo | null = null;

  /**
   * The base constructor binds `_onDisbandCrops` and finds the override below because that is a
   * prototype method; an arrow field would not exist yet at that moment.
   */
  constructor() {
    super('Crops');
    this.hear(Protocol.S_2_C_PER_DAY_CONTRIBUTE, this._onPreDayContribute);
    this.hear(Protocol.S_2_C_LOAD_CROPS_PERSON_INFO, this._onLoadCropsPersonInfo);
    this.hear(Protocol.S_2_C_ADVANCE_POSITION, this._onAdvancePosition);
    this.hear(Protocol.S_2_C_TRANSFER_CROPS_POSITION, this._onTransferPosition);
    this.hear(Protocol.S_2_C_LOAD_ALL_CROPS_MEMBER_ID, this._onLoadMemberIds);
    this.hear(Protocol.S_2_C_FIRE_MEMBER, this._onFireMember);
    this.hear(Protocol.S_2_C_APPLY_EXIT_CROPS, this._onApplyExitCrops);
    this.hear(Protocol.S_2_C_CROPS_AUTO_JION_SETTING, this._onCropsAutoJoinSetting);
    this.hear(Protocol.S_2_C_CONFIRM_APPLY, this._onConfirmApply);
    this.hear(Protocol.S_2_C_EXIT_CROPS, this._onExitCrops);
    this.hear(Protocol.S_2_C_CREATE_CROPS, this._onCreateCrops);
    this.on(EventEnum.CROP_HAS_LEGION_STAT_CHANGED, this._updateForLegionStatChanged);
    this.on(EventEnum.ROLE_LOAD, this._onRoleLoad);
  }

  /**
   * `cropsId` is -1 at first and 0 after leaving; both mean no corps.
   */
  get hasCrop(): boolean {
    return this.cropsId > 0;
  }

  /** Record of the player's present corps. */
  get selfCropsInfo(): CropInfo | null {
    // A record of an earlier corps doesn't count: when the player goes from corps 7 to 8, the
    // stored 7 differs from 8, and the result is null until a record of 8 is set.
    const { _selfCropsInfo: record } = this;
    return this.hasCrop && record?.crops_id === this.cropsId ? record : null;
  }

  /**
   * Emits even if the same record is set again, since its fields may have been changed in place.
   */
  set selfCropsInfo(record: CropInfo | null) {
    this._selfCropsInfo = record;
    EventCenter.instance.emit(EventEnum.SELF_CROPS_INFO_UPDATE);
  }

  /** Whether the player's post allows something. */
  mayDo(right: CropsRightEnum): boolean {
    // The post outlives the membership, so without the first test a former leader would keep his
    // rights.
    return this.hasCrop && StaticData.instance.types.isLegionRight(this.positionId, right);
  }

  /**
   * The answer is a page with one corps, which goes through `_takeNews` into `selfCropsInfo`.
   */
  requestMyCropsInfo(): void {
    if (this.hasCrop) {
      Connection.get().send(Protocol.C_2_S_LOAD_CROPS_INFO_PER_PAGE, {
        crops_id_list: [this.cropsId],
      });
    }
  }

  /**
   * `cropsId` and `_countedId` stay, so that `_onRoleLoad` can still repeat the request for the
   * members.
   */
  override clear(): void {
    super.clear();
    this.cropsMemberIdAry = [];
  }

  /**
   * The name from the list and the details from a page meet in one record of the own corps,
   * whichever comes first: the kept one, else the listed one, else a new one. Other corps get a
   * new record on each call.
   */
  protected _recordOf(id: number): CropInfo {
    const isOwn = this.hasCrop && id === this.cropsId;
    const listed = () => this.cropsIdNameAry.find(({ crops_id }) => crops_id === id);
    return (isOwn && (this.selfCropsInfo ?? listed())) || new CropInfo(id);
  }

  protected _takeNews(record: CropInfo): void {
    if (this.hasCrop && record.crops_id === this.cropsId) {
      this.selfCropsInfo = record;
    }
  }

  // Player's post and rights

  private _onPreDayContribute(answer: Answers['S_2_C_PER_DAY_CONTRIBUTE']): void {
    this.preDayMoneyContribute = answer.contribute;
    this.preDayGoldContribute = answer.gold_contribute;
  }

  private _onLoadCropsPersonInfo(info: Answers['S_2_C_LOAD_CROPS_PERSON_INFO']): void {
    this.cropsState = info.crops_state;
    this.positionId = info.position_id;
    this.cropsLevel = info.crops_level;
    // Asks when the corps is another than at the last request: with 0 counted and `cropsId` 7 a
    // request goes out, while the next such message finds 7 equal to 7 and sends nothing.
    if (this._countedId !== this.cropsId) {
      this._askMembers();
    }
    EventCenter.instance.emit(EventEnum.CROPS_PERSON_INFO_UPDATE);
  }

  private _askMembers(): void {
    // Noted before the answer comes, so that further messages in the meantime don't repeat the
    // request.
    this._countedId = this.cropsId;
    if (this.hasCrop) {
      Connection.get().send(Protocol.C_2_S_LOAD_CROPS_MEMBER_ID, {});
    } else {
      this.cropsMemberIdAry = [];
    }
  }

  private _onAdvancePosition({ acc_id, position_id }: Answers['S_2_C_ADVANCE_POSITION']): void {
    this._appoint(acc_id, position_id);
  }

  private _onTransferPosition(answer: Answers['S_2_C_TRANSFER_CROPS_POSITION']): void {
    // `recver_position_id` is the post that `acc_id` gets for handing over the lead; the receiver
    // himself becomes leader.
    this._appoint(answer.acc_id, answer.recver_position_id);
    this._appoint(answer.recver_acc_id, CropsPositionEnum.LEADER);
    // The leader's name is part of the details, which are now out of date.
    this.requestMyCropsInfo();
  }

  /** Takes the player's new post from the news for all members; some servers send no other. */
  private _appoint(member: number, post: number): void {
    if (member === Account.get().role.accId && post !== this.positionId) {
      this.positionId = post;
      EventCenter.instance.emit(EventEnum.CROPS_PERSON_INFO_UPDATE);
    }
  }

  private _onLoadMemberIds({ crops_member_id }: Answers['S_2_C_LOAD_ALL_CROPS_MEMBER_ID']): void {
    this.cropsMemberIdAry = crops_member_id;
  }

  private _onFireMember({ member_id }: Answers['S_2_C_FIRE_MEMBER']): void {
    this.cropsMemberIdAry = this.cropsMemberIdAry.filter((id) => id !== member_id);
    this.requestMyCropsInfo();
  }

  private _onCropsAutoJoinSetting({ setting_str }: Answers['S_2_C_CROPS_AUTO_JION_SETTING']): void {
    this.autoJoinSetting.parseSettingStr(setting_str);
    EventCenter.instance.emit(EventEnum.CROPS_AUTO_JOIN_UPDATE);
  }

  // Joining and leaving

  private _onCreateCrops(answer: Answers['S_2_C_CREATE_CROPS']): void {
    // Corps founded by others are told here too, and must not change the player's own.
    if (answer.crops_leader_name !== Account.get().role.accName) {
      return;
    }
    const { crops_id, crops_name, crops_leader_name, level, country_id } = answer;
    const { world_rank, current_num, max_num, declare_content, board_content } = answer;
    const record = Object.assign(new CropInfo(crops_id), {
      ...{ crops_name, crops_leader_name, crops_level: level, country_id, world_rank },
      ...{ current_num, max_num, declare_content, board_content },
    });
    this.cropsLevel = level;
    this.cropsState = CropsStateEnum.CROPS;
    // The id has to stand before `selfCropsInfo` is set: the setter emits at once, and the getter
    // hands out the record only if its id equals `cropsId`.
    this.cropsId = crops_id;
    this.setCropsInfo(record);
    this.selfCropsInfo = record;
    EventCenter.instance.emit(EventEnum.CORP_BATTLE_STATE_UPDATE);
    EventCenter.instance.emit(EventEnum.CROP_ADD_CROP, record);
    EventCenter.instance.emit(EventEnum.CROP_HAS_LEGION_STAT_CHANGED);
  }

  private _onConfirmApply({ acc_id, crops_id }: Answers['S_2_C_CONFIRM_APPLY']): void {
    if (this.hasCrop) {
      // For a member this is news of a newcomer. The set keeps a repeated message from counting
      // twice: [5, 6] and another 6 stay [5, 6].
      this.cropsMemberIdAry = [...new Set([...this.cropsMemberIdAry, acc_id])];
      this.requestMyCropsInfo();
      return;
    }
    if (acc_id !== Account.get().role.accId) {
      return;
    }
    // The members are not requested here: `_countedId` still differs from the new id, so the next
    // personal info does it.
    this.cropsId = crops_id;
    EventCenter.instance.emit(EventEnum.CORP_BATTLE_STATE_UPDATE);
    // A window with the tabs for strangers has to be built anew.
    if (corpsWindow()) {
      UIManager.instance.hide(ViewModule.COMMON_VIEW, MOUDLE_CROP_WORLD);
      UIManager.instance.showMoudle(MOUDLE_CROP_WORLD);
    }
  }

  private _onApplyExitCrops(answer: Answers['S_2_C_APPLY_EXIT_CROPS']): void {
    if (answer.result !== 0) {
      console.log('the application to a corps goes on', answer.result);
      return;
    }
    if (answer.member_id === Account.get().role.accId) {
      this.cropsState = CropsStateEnum.NONE;
      EventCenter.instance.emit(EventEnum.CROPS_STATE_UPDATE);
    }
    if (answer.exit_type === CropsApplyExitEnum.APPLYING_SELF_EXIT) {
      inform('dialog.cg.text23');
    }
  }

  private _onExitCrops({ result, e_type, refresh_time }: Answers['S_2_C_EXIT_CROPS']): void {
    if (result !== 0) {
      return;
    }
    const { newWorld } = Account.get().role;
    this.cropsId = 0;
    this.cropsState = CropsStateEnum.NONE;
    this.cropsMemberIdAry = [];
    // Lets a return to the same corps request its members again; with 7 still counted, the list
    // emptied above would stay empty.
    this._countedId = 0;
    // Without a text both conditions become -1, which means no automatic admission.
    this.autoJoinSetting.parseSettingStr();
    CDManager.instance.setCD(CDTimeEnum.JOIN_CORPS, refresh_time);
    EventCenter.instance.emit(EventEnum.CORP_BATTLE_STATE_UPDATE);
    // The player goes on into the new world, so the method ends before the event that changes the
    // tabs.
    if (newWorld.isJionNewWorld) {
      newWorld.isJionNewWorld = false;
      inform('dialog.cg.text9');
      Connection.get().send(Protocol.C_2_S_NEWWORLD_ENTER);
      return;
    }
    if (e_type === 0) {
      inform('dialog.cg.text9');
    } else {
      warn('dialog.cg.text10');
    }
    EventCenter.instance.emit(EventEnum.CROP_HAS_LEGION_STAT_CHANGED);
  }

  private _updateForLegionStatChanged(): void {
    this._showTabs();
  }

  /**
   * Repeats the question for the player's corps, since the news may have been lost with the link.
   */
  private _onRoleLoad(): void {
    // Without an earlier request there is nothing to repeat. If the corps is gone by now,
    // `_askMembers` empties the list and sends nothing.
    if (this._countedId > 0) {
      this._askMembers();
    }
    this._showTabs(corpsWindow()?.defaultId);
  }

  /** Shows the tabs for a member or a stranger, the wanted one first. */
  private _showTabs(wanted: number = MOUDLE_CROP_WORLD): void {
    const menus = StaticData.instance.mainCityDialogConfig.getMenus(MOUDLE_CROP_WORLD);
    // The open tab may be missing from the menus once the player has joined or left; the main one
    // then takes its place.
    const selected = menus.includes(wanted) ? wanted : MOUDLE_CROP_WORLD;
    corpsWindow()?.updateHeadMenu(selected, menus);
  }

  protected override _onDisbandCrops(answer: Answers['S_2_C_DISBAND_CROPS']): void {
    super._onDisbandCrops(answer);
    // If the news of leaving came first, `cropsId` is 0 by now: no second notice appears, and the
    // `refresh_time` set there isn't overwritten with 0.
    if (this.hasCrop && answer.crops_id === this.cropsId) {
      // A leader disbands his corps by leaving it; that news may come first.
      const e_type = Number(this.positionId !== CropsPositionEnum.LEADER);
      this._onExitCrops({ result: 0, e_type, refresh_time: 0 });
    }
  }
}

/**
 * Looked up on each call, since the window may have been closed or built anew in between.
 */
const corpsWindow = () => UIManager.instance.getView(ViewModule.COMMON_VIEW, MOUDLE_CROP_WORLD);
