/*
 * Keeps the player's legion record, his post and the mark for new applications in step with the
 * server. Answers reach the handlers registered in the constructor; joining and founding end in
 * `_enter`, departure and dissolution in `_leave`. State is split: the record is held here, while
 * the legion's id, the post and the move time are in `role.newWorld`, so a change of membership
 * has to touch both. `_enter` sets the id and post at once and then requests the record, whose
 * arrival replaces the id and move time and may correct the post.
 */
import { Account } from '@/cache/account/Account';
import { isPlayer } from '@/cache/account/isPlayer';
import { EventCenter } from '@/cache/EventCenter';
import { Model } from '@/cache/Model';
import { ChatMsgType, InviteType } from '@/core/enum/ChatEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { LEGION_MEMBER_TYPE } from '@/core/enum/LegionEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { NEW_WORLD_LEGION_POS } from '@/core/enum/NewWorldEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { escapeMarkup } from '@/engine';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { warn } from '@/utils/warn';
import { LegionMemberInfo } from './LegionMemberInfo';
import { nameWithServer } from './nameWithServer';

const { MODULE_NEWWORLD_LEGION_RANK, MODULE_NEWWORLD_LEGION_INFO, MODULE_NEWWORLD_LEGION_APPLY } =
  MOUDLE_TYPE;

/** The player's legion in the new world. His post in it is a field of `role.newWorld`. */
export class Legion extends Model {
  /**
   * Null until the first record arrives and again after a departure. Each answer replaces the
   * whole object, while flag, name and number of adverts are patched in place between answers.
   */
  legionDetailInfo: Answers['S_2_C_NEWWORLD_LEGION_DETAIL_INFO'] | null = null;

  private _hasNewApply = false;

  constructor() {
    super('Legion');
    this.hear(Protocol.S_2_C_NEWWORLD_LEGION_DETAIL_INFO, this._s2cNewWorldLegionDetailInfo);
    this.hear(Protocol.S_2_C_NEWWORLD_CREATE_LEGION, this._onNewWorldCreateLegion);
    this.hear(
      Protocol.S_2_C_NEWWORLD_APPLY_JOIN_LEGION_INFORM,
      this._onNewWorldApplyJoinLegionInform,
    );
    this.hear(Protocol.S_2_C_NEWWORLD_JOIN_LEGION_INFORM, this._onNewWorldJoinLegionInform);
    this.hear(Protocol.S_2_C_NEWWORLD_BATCH_JOIN_LEGION, this._onNewWorldBatchJoinLegionInform);
    this.hear(Protocol.S_2_C_NEWWORLD_QUIT_LEGION, this._newWorldQuitLegion);
    this.hear(Protocol.S_2_C_NEWWORLD_QUIT_LEGION_INFORM, this._newWorldQuitLegionMsg);
    this.hear(Protocol.S_2_C_NEWWORLD_DISSOLVE_LEGION, this._s2cNewWorldDissolveLegion);
    this.hear(Protocol.S_2_C_NEWWORLD_COMMANDER_CHANGE_INFROM, this._onCommanderChange);
    this.hear(Protocol.S_2_C_NEWWORLD_LEGION_MEMBERS_BEGIN, this._onMembers);
    this.hear(Protocol.S_2_C_NEWWORLD_RECRUITMENT_TALENTS, this._s2cNewwordRecruitmentTalents);
    this.hear(
      Protocol.S_2_C_NEWWORLD_RECRUITMENT_TALENTS_BROADCAST,
      this._s2cNewwordRecruitmentTalentsBroadcast,
    );
    this.on(EventEnum.NEW_WORLD_MY_LEGION_STAT_UPDATE, this._followMembership);
    this.on(EventEnum.ON_COMMON_MENU_CREATE, this._onTabMade);
    // Only the legion's record contains the end of the waiting time after a move.
    this.on(EventEnum.NEW_WORLD_CHANGE_CITY_MSG, this.reqDetailInfo);
  }

  /**
   * Judged by the record and not by `role.newWorld`, so a player who had no record stays outside
   * until the answer to the request in `_enter` is here.
   */
  get isInLegion(): boolean {
    return (this.legionDetailInfo?.id ?? 0) > 0;
  }

  get isLeader(): boolean {
    return newWorld().legionPosition === NEW_WORLD_LEGION_POS.LEADER;
  }

  /** Whether there are applications that the commander has not seen. */
  get hasNewApply(): boolean {
    return this._hasNewApply;
  }
  set hasNewApply(hasNewApply: boolean) {
    // Repeated applications while the mark is already on emit nothing. The field is written before
    // the event because `_tellRedPoint` reads it.
    if (this._hasNewApply !== hasNewApply) {
      this._hasNewApply = hasNewApply;
      this._tellRedPoint();
    }
  }

  reqDetailInfo(): void {
    Connection.get().send(Protocol.C_2_S_NEWWORLD_LEGION_DETAILINFO);
  }

  updateFlag(flag: number): void {
    // Without a record there is nothing to patch. No event is emitted here, so a caller that needs
    // the views redrawn must see to it himself.
    if (this.legionDetailInfo) {
      this.legionDetailInfo.flag = flag;
    }
  }

  updateLegionName(name: string): void {
    if (this.legionDetailInfo) {
      this.legionDetailInfo.legion_name = name;
    }
  }

  // Joining and leaving

  private _s2cNewWorldLegionDetailInfo(info: Answers['S_2_C_NEWWORLD_LEGION_DETAIL_INFO']): void {
    this.legionDetailInfo = info;
    newWorld().myLegionId = info.id;
    newWorld().legionMoveTime = info.move_time;
    // Runs before the event, so that listeners find the record, the id and the post in agreement.
    this._takePost(info);
    EventCenter.instance.emit(EventEnum.NEW_WORLD_LEGION_INFO_UPDATE);
  }

  private _onNewWorldCreateLegion({
    legion_id,
    result,
  }: Answers['S_2_C_NEWWORLD_CREATE_LEGION']): void {
    if (result === 0) {
      this._enter(legion_id, NEW_WORLD_LEGION_POS.LEADER);
    } else {
      warn('new.world.create.legion.fail');
    }
  }

  private _onNewWorldJoinLegionInform(answer: Answers['S_2_C_NEWWORLD_JOIN_LEGION_INFORM']): void {
    // The news also concerns other people's admission. Only the player's own name changes his
    // state; any other name just produces a notice.
    if (isPlayer(answer.name, answer.server_name)) {
      this._enter(answer.legion_id, NEW_WORLD_LEGION_POS.COMMON);
    } else {
      EventCenter.instance.emit(EventEnum.NEW_WORLD_LEGION_NEW_MEMBER_NOTICE);
    }
  }

  private _onNewWorldBatchJoinLegionInform({
    legion_id,
    num,
    member_ary,
  }: Answers['S_2_C_NEWWORLD_BATCH_JOIN_LEGION']): void {
    // Only the first `num` entries count: with `num` 2 and five entries, the last three are
    // ignored.
    const members = member_ary.slice(0, num);
    if (members.some(({ name, server_name }) => isPlayer(name, server_name))) {
      this._enter(legion_id, NEW_WORLD_LEGION_POS.COMMON);
    }
    // Unlike the handler for a single admission, this one gives the notice even if the player
    // himself is among the new members, because others may have joined with him.
    EventCenter.instance.emit(EventEnum.NEW_WORLD_LEGION_NEW_MEMBER_NOTICE);
  }

  /**
   * Id and post are set before the event because `_followMembership` reads `role.newWorld` to
   * choose the tab. The detail record follows later with the server's answer.
   */
  private _enter(id: number, post: NEW_WORLD_LEGION_POS): void {
    newWorld().myLegionId = id;
    newWorld().legionPosition = post;
    EventCenter.instance.emit(EventEnum.NEW_WORLD_MY_LEGION_STAT_UPDATE);
    this.reqDetailInfo();
  }

  /** Handles the player's departure, by his own wish or by the officers'. */
  private _newWorldQuitLegion(): void {
    this._leave();
  }

  private _s2cNewWorldDissolveLegion(): void {
    this._leave();
  }

  /** Makes the player a member of his country only. */
  private _leave(): void {
    // Outside a legion the id is that of the country, not 0, so a comparison of `myLegionId` with
    // 0 does not tell whether he has a legion.
    newWorld().myLegionId = Account.get().role.countryId;
    newWorld().legionPosition = NEW_WORLD_LEGION_POS.COMMON;
    this.legionDetailInfo = null;
    // Goes through the setter, so that a mark still shown on the applications tab is switched off.
    this.hasNewApply = false;
    EventCenter.instance.emit(EventEnum.NEW_WORLD_MY_LEGION_STAT_UPDATE);
  }

  /** Reopens an open legion window, since members and strangers see different tabs. */
  private _followMembership(): void {
    const ui = UIManager.instance;
    if (ui.getView(ViewModule.COMMON_VIEW, MODULE_NEWWORLD_LEGION_RANK)) {
      // The open window is closed first, then opened at the tab that suits the new state: the
      // legion's details for members, the list of legions for others.
      ui.hide(ViewModule.COMMON_VIEW, MODULE_NEWWORLD_LEGION_RANK);
      ui.showMoudle(
        newWorld().hasLegion ? MODULE_NEWWORLD_LEGION_INFO : MODULE_NEWWORLD_LEGION_RANK,
      );
    }
  }

  // Posts

  private _onCommanderChange(answer: Answers['S_2_C_NEWWORLD_COMMANDER_CHANGE_INFROM']): void {
    if (answer.legion_id !== newWorld().myLegionId) {
      return;
    }
    if (isPlayer(answer.name, answer.server_name)) {
      newWorld().legionPosition = NEW_WORLD_LEGION_POS.LEADER;
    } else if (this.isLeader) {
      // Only a former leader is demoted here. A deputy keeps his post when somebody else takes
      // command, until the record or the list of members says otherwise.
      newWorld().legionPosition = NEW_WORLD_LEGION_POS.COMMON;
    }
    this.reqDetailInfo();
  }

  /** Updates the player's post if the record names him among the officers. */
  private _takePost(info: Answers['S_2_C_NEWWORLD_LEGION_DETAIL_INFO']): void {
    const { LEADER, DEPUTY } = NEW_WORLD_LEGION_POS;
    const officers = [
      [LEADER, info.commander_name, info.commander_server_name],
      [DEPUTY, info.sub_commander_1_name, info.sub_commander_1_server_name],
      [DEPUTY, info.sub_commander_2_name, info.sub_commander_2_server_name],
    ] as const;
    // The commander is listed first and `find` stops at the first match, so command outranks a
    // deputy's entry. Without a match the post stays as it was.
    const own = officers.find(([, name, server]) => isPlayer(name, server));
    if (own) {
      newWorld().legionPosition = own[0];
    }
  }

  /** Updates the player's post, of which only the list of members tells whether he has lost it. */
  private _onMembers({ member_ary }: Answers['S_2_C_NEWWORLD_LEGION_MEMBERS_BEGIN']): void {
    // The raw entries are converted only to use `isOwn`; the objects are not kept. If the player
    // is not in the list, his post is left alone.
    const own = member_ary
      .map((member) => LegionMemberInfo.from(member))
      .find(({ isOwn }) => isOwn);
    if (own) {
      newWorld().legionPosition = POSTS[own.position];
    }
  }

  // News about others

  private _onNewWorldApplyJoinLegionInform(): void {
    // Only the leader gets the mark, but the event below goes out for everybody, so that an open
    // list can be refreshed.
    if (this.isLeader) {
      this.hasNewApply = true;
    }
    EventCenter.instance.emit(EventEnum.NEW_WORLD_LEGION_APPLY_UPDATE);
  }

  private _newWorldQuitLegionMsg(answer: Answers['S_2_C_NEWWORLD_QUIT_LEGION_INFORM']): void {
    // Only shows a message; the player's own state changes in `_newWorldQuitLegion`. Note the
    // order of arguments: `isPlayer` takes the name first, `nameWithServer` the server first. If
    // `is_kick` is 1, the player reads label1 and the others label3 with the name; if it is 0,
    // label0 is used for both.
    const isOwn = isPlayer(answer.name, answer.server_name);
    const who = isOwn ? '' : nameWithServer(answer.server_name, answer.name);
    const expulsion = isOwn ? 'newWorld.legion.exit.label1' : 'newWorld.legion.exit.label3';
    inform(answer.is_kick > 0 ? expulsion : 'newWorld.legion.exit.label0', who);
  }

  private _onTabMade(menuId: number): void {
    // A tab created after the mark was set has missed the event, so the state is sent again. A
    // mark that is off needs no repetition.
    if (menuId === MODULE_NEWWORLD_LEGION_APPLY && this._hasNewApply) {
      this._tellRedPoint();
    }
  }

  private _tellRedPoint(): void {
    EventCenter.instance.emit(EventEnum.ON_COMMON_MENU_REDPOINT_STATE_CHANGE, {
      menu_id: MODULE_NEWWORLD_LEGION_APPLY,
      is_show: this._hasNewApply,
    });
  }

  // Adverts

  private _s2cNewwordRecruitmentTalents({
    result,
    num,
  }: Answers['S_2_C_NEWWORLD_RECRUITMENT_TALENTS']): void {
    // 1 and 2 are refusals with their own texts, and further codes pass silently. Only 0 changes
    // the record, taking the server's count instead of adding to the local one.
    if (result === 1) {
      warn('new.world.legion.info.label38');
    } else if (result === 2) {
      warn('new.world.legion.info.label39');
    } else if (result === 0) {
      inform('new.world.legion.recruit');
      if (this.legionDetailInfo) {
        this.legionDetailInfo.recruit_num = num;
        EventCenter.instance.emit(EventEnum.NEW_WORLD_LEGION_INFO_UPDATE);
      }
    }
  }

  /** Adds an advert to the chat, with a link that looks up the legion. */
  private _s2cNewwordRecruitmentTalentsBroadcast({
    legion_name,
  }: Answers['S_2_C_NEWWORLD_RECRUITMENT_TALENTS_BROADCAST']): void {
    // The name goes into the visible text and into the `param` attribute. Unescaped, markup
    // characters in it could end a tag or the attribute early.
    const name = escapeMarkup(legion_name);
    const param = `${InviteType.REDLAND_LEGION_ADV},${name}`;
    const link = getText('redland.legion.adv.link');
    const s_content =
      `<color=#00FFB4>${name}${getText('redland.legion.chat.adv')}</c>` +
      `<color=#00FF00><on click="_chatItemClick" param="${param}">${link}</on></c>`;
    const msg_type = ChatMsgType.CHAT_REDLAND_WORLD;
    // Appended before the event, so that a chat view that redraws on it already finds the message.
    Account.get().role.chatMgr.appendMsg({ msg_type, s_content });
    EventCenter.instance.emit(EventEnum.ON_CHAT_MESSAGE);
  }
}

/** Numbers of the posts in the new world. */
const POSTS = {
  [LEGION_MEMBER_TYPE.NORMAL]: NEW_WORLD_LEGION_POS.COMMON,
  [LEGION_MEMBER_TYPE.COMMANDER]: NEW_WORLD_LEGION_POS.LEADER,
  [LEGION_MEMBER_TYPE.DEPUTY_COMMANDER]: NEW_WORLD_LEGION_POS.DEPUTY,
};

/**
 * Looks the role up at each call, so no reference to an earlier one is kept. As a constant below
 * the class it can be used only after the module has loaded, hence in methods but not in static
 * initialisers.
 */
const newWorld = () => Account.get().role.newWorld;
