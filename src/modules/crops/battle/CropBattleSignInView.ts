/*
 * Lets the player pick one of the corps' next battles, lists who has signed up for it and offers
 * joining, quitting and, for the leader, removing members. The choice lives in the selected type
 * item; _current and _place derive the battle and its request key from it. Choosing leads to a
 * request for the members, whose answers fill _entries, while details arrive singly and are kept
 * in _memberDataMap. Answers and notices that name a place are compared with the one on show, as
 * the choice may have changed meanwhile.
 */
import { Account } from '@/cache/account/Account';
import { CropMemberInfo } from '@/cache/crops/CropMemberInfo';
import { ReuseScrollCtl } from '@/core/common/ReuseScrollCtl';
import { CropsPositionEnum } from '@/core/enum/CropsEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { Node, ref } from '@/engine';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { KitButton } from '@/theme';
import { warn } from '@/utils/warn';
import { CropDetailView } from '../CropDetailView';
import { CropsPage } from '../CropsPage';
import { CorpBattleSettingLimitView } from './CorpBattleSettingLimitView';
import { type CropBattleSignInEntry, entryOf } from './CropBattleSignInEntry';
import { CropBattleSignInTypeItem } from './CropBattleSignInTypeItem';
import { type Appointment, join, quit, remove, tellResult } from './signUp';

const CONTENT = 'centerPanel/content';

/** Next battles of the player's corps, with the members who have signed up. */
export class CropBattleSignInView extends CropsPage<CropMemberInfo> {
  protected readonly _menuId = MOUDLE_TYPE.MOUDLE_CORP_BATTLE_SIGN_IN;
  protected readonly _list = ref(ReuseScrollCtl, `${CONTENT}/scrollLimited`);
  protected override readonly _pageSize = 1;

  private _detailPanel = ref(CropDetailView, 'centerPanel/crop_detail_ui');
  private _res = ref(CropBattleSignInTypeItem, 'centerPanel/leftNode/res');
  private _battle = ref(CropBattleSignInTypeItem, 'centerPanel/leftNode/battle');
  private _noWarTip = ref(Node, `${CONTENT}/noWarTip`);
  private _noMemberTip = ref(Node, `${CONTENT}/noMemberTip`);
  private _bottomBar = ref(Node, `${CONTENT}/bottomBar`);
  private _leader = ref(Node, `${CONTENT}/bottomBar/leader`);
  private _remove = ref(KitButton, `${CONTENT}/bottomBar/leader/remove_btn`);
  private _add = ref(Node, `${CONTENT}/bottomBar/add_btn`);
  private _quit = ref(Node, `${CONTENT}/bottomBar/quit_btn`);
  private _limitDialog = ref(CorpBattleSettingLimitView, 'corp_battle_setting_limit_ui');

  /**
   * Kind on show, or null when neither kind has a battle.
   */
  private _selItem: CropBattleSignInTypeItem | null = null;
  /** Member details by account id, kept so that each is requested once. */
  private readonly _memberDataMap = new Map<number, CropMemberInfo>();
  /** Whether the next message begins a new list of members. */
  private _isListNew = true;
  /**
   * Set while the player's own request to quit is under way, so that _onMemberDel doesn't report
   * it as a removal by someone else.
   */
  private _quitBySelf = false;

  override onLoad(): void {
    super.onLoad();
    for (const item of [this._battle, this._res]) {
      item.onChosen = (chosen) => this._choose(chosen);
    }
    this.on(EventEnum.CORP_BATTLE_STATE_UPDATE, this._resetForBattles);
    this.on(EventEnum.SELF_CROPS_INFO_UPDATE, this._updateInfoPanel);
    this.on(EventEnum.CROPS_PERSON_INFO_UPDATE, this._updateState);
    this.onStale(this._askAnew);
    this.hear(Protocol.S_2_C_LOAD_MEMBER_INFO_FROM_MUTI_BATTLE, this._onMembers);
    this.hear(Protocol.S_2_C_LOAD_SINGLE_MEMBER_FROM_MUTI_BATTLE, this._onMember);
    this.hear(Protocol.S_2_C_HANDLE_JOIN_OR_QUIT_RES, this._onMemberJoinOrQuit);
    this.hear(Protocol.S_2_C_ADD_MEMBER_MUTI_BATTLE, this._onMemberAdd);
    this.hear(Protocol.S_2_C_DEL_MEMBER_MUTI_BATTLE, this._onMemberDel);
    // A removal makes the page load the whole list again instead of editing it.
    this.hear(Protocol.S_2_C_MUTIL_BATTLE_REMOVE_PLAYER_REP, this._getSignInMembers);
    this._resetForBattles();
  }

  override onTabShown(): void {
    this._detailPanel.showOwn();
    this.soon(this._getSignInMembers);
  }

  private _updateInfoPanel(): void {
    this._detailPanel.updateData(Account.get().role.crops.selfCropsInfo);
  }

  // Choice of the battle

  /** Takes the battles anew, and keeps the chosen kind and member if possible. */
  private _resetForBattles(): void {
    // _place is computed from the current choice, so it has to be read before setData replaces
    // that choice.
    const { _place: former } = this;
    const entries = [...Account.get().role.corpBattle.corpBattles].flatMap(([id, battles]) =>
      battles.map((battle) => entryOf(id, battle)),
    );
    this._res.setData(entries.filter(({ is_city }) => !is_city));
    this._battle.setData(entries.filter(({ is_city }) => is_city));
    // Order of preference: the kind chosen so far, then cities, then resources. If resources were
    // chosen and have no battle left, the cities are taken; with no battles at all the choice
    // becomes null.
    const kinds = [this._selItem, this._battle, this._res];
    this._choose(kinds.find((kind) => kind?.currentData) ?? null);
    // Compares the former place with the newly chosen one. Only a change drops the members;
    // otherwise the old list stays visible until the new answer replaces it.
    if (!former || !this._isShown(former)) {
      this._entries = null;
    }
    this._reflashList();
  }

  private _choose(item: CropBattleSignInTypeItem | null): void {
    this._selItem = item;
    this._res.selected = item === this._res;
    this._battle.selected = item === this._battle;
    this.soon(this._getSignInMembers);
  }

  private get _current(): CropBattleSignInEntry | null {
    return this._selItem?.currentData ?? null;
  }

  /**
   * Key of the chosen battle as the server requests need it. It is built anew at each read, so
   * places are compared field by field in _isShown and not by identity.
   */
  private get _place(): Appointment | null {
    const { _current: entry } = this;
    if (!entry) {
      return null;
    }
    const { world_area_id, battle_info } = entry;
    const { hour, minute } = battle_info;
    return { corp_id: Account.get().role.crops.cropsId, world_area_id, hour, minute };
  }

  private _isShown(place: Omit<Appointment, 'corp_id'>): boolean {
    const { _place: shown } = this;
    // Without a chosen battle the first comparison already fails, which is why shown needs no
    // further null check below.
    return (
      place.world_area_id === shown?.world_area_id &&
      place.hour === shown.hour &&
      place.minute === shown.minute
    );
  }

  // Sign-ups

  private _getSignInMembers(): void {
    // Does nothing without a battle, so callers needn't check first.
    const { _place: place } = this;
    if (place) {
      // Makes the first answer replace the list, while the following ones add to it.
      this._isListNew = true;
      Connection.get().send(Protocol.C_2_S_LOAD_ALL_MEMBER_INFO_FROM_MUTI_BATTLE, place);
    }
  }

  /** Asks for the details again as well whose answer has been lost with the link. */
  private _askAnew(): void {
    for (const member of this._memberDataMap.values()) {
      // A member whose details were requested but never came has isStartLoad true and isLoaded
      // false; this sets it back to false. Loaded members stay marked and aren't requested again.
      member.isStartLoad = member.isLoaded;
    }
    this._getSignInMembers();
  }

  /** Takes a part of the list; one request may have several answers. */
  private _onMembers(answer: Answers['S_2_C_LOAD_MEMBER_INFO_FROM_MUTI_BATTLE']): void {
    // Drops a late answer for a battle that is no longer selected.
    if (!this._isShown(answer)) {
      return;
    }
    const former = this._isListNew ? [] : (this._entries ?? []);
    const members = answer.player_info.map((member) => this._getMemberInfo(member));
    this._isListNew = false;
    // The Set removes repeats by identity, which works because _getMemberInfo returns the same
    // object for the same account. Parts with 21, 22 and then 22, 23 give 21, 22, 23.
    this._entries = [...new Set([...former, ...members])];
    this._reflashList();
  }

  private _getMemberInfo(
    known: Answers['S_2_C_LOAD_MEMBER_INFO_FROM_MUTI_BATTLE']['player_info'][number],
  ): CropMemberInfo {
    const { acc_id, position_id, name, level } = known;
    // An account already in the map keeps its object, and with it the details loaded earlier.
    const member =
      this._memberDataMap.get(acc_id) ??
      Object.assign(new CropMemberInfo(acc_id), { position_id, name, level });
    this._memberDataMap.set(acc_id, member);
    return member;
  }

  /**
   * Sends one request per id. Without a chosen battle the loop has nothing to go through, so place
   * is never null inside it.
   */
  protected _askFor(ids: number[]): void {
    const { _place: place } = this;
    for (const acc_id of place ? ids : []) {
      Connection.get().send(Protocol.C_2_S_LOAD_SINGLE_MEMBER_FROM_MUTI_BATTLE, {
        ...place!,
        acc_id,
      });
    }
  }

  private _onMember({ member }: Answers['S_2_C_LOAD_SINGLE_MEMBER_FROM_MUTI_BATTLE']): void {
    // Details for an account that isn't in the map are ignored.
    this._memberDataMap.get(member.acc_id)?.parseBattleSignInDetail(member);
    this._reflashList();
  }

  // Buttons

  protected _updateState(): void {
    const { accId, crops } = Account.get().role;
    // The player counts as signed up when found in the loaded list, so the join and quit buttons
    // swap after that list has arrived.
    const isSigned = this._find(accId) !== undefined;
    this._noWarTip.active = this._current === null;
    // An empty list shows the tip, but null, meaning not loaded yet, does not.
    this._noMemberTip.active = this._current !== null && this._entries?.length === 0;
    this._bottomBar.active = this._current !== null;
    this._leader.active = crops.positionId === CropsPositionEnum.LEADER;
    // The limit dialog belongs to the leader; a player who loses that position while it is open
    // has it closed.
    if (!this._leader.active) {
      this._limitDialog.close();
    }
    // Needs a selected member other than the player, who leaves with the quit button instead.
    this._remove.interactable = this._selected !== null && this._selected.acc_id !== accId;
    this._add.active = !isSigned;
    this._quit.active = isSigned;
  }

  onMemberJoin(): void {
    if (this._place) {
      join(this._place, this._entries?.length ?? 0);
    }
  }

  onMemberQuit(): void {
    if (this._place) {
      // Set before the request goes out, so it already holds when the notice of the deletion comes
      // back.
      this._quitBySelf = true;
      quit(this._place);
    }
  }

  private _onMemberJoinOrQuit(answer: Answers['S_2_C_HANDLE_JOIN_OR_QUIT_RES']): void {
    if (tellResult(answer)) {
      this._getSignInMembers();
    } else {
      // A request that failed must not silence the warning for a later removal by someone else.
      this._quitBySelf = false;
    }
  }

  private _onMemberAdd(place: Answers['S_2_C_ADD_MEMBER_MUTI_BATTLE']): void {
    if (this._isShown(place)) {
      this._getSignInMembers();
    }
  }

  private _onMemberDel(place: Answers['S_2_C_DEL_MEMBER_MUTI_BATTLE']): void {
    if (!this._isShown(place)) {
      return;
    }
    this._getSignInMembers();
    // Warns a player who was taken off the list without having asked for it.
    if (place.acc_id === Account.get().role.accId && !this._quitBySelf) {
      warn('dialog.crop.apply.text36');
    }
    this._quitBySelf = false;
  }

  onLeaderRemoveMember(): void {
    const { _place: place, _selected: member } = this;
    if (place && member) {
      remove(place, member.acc_id);
    }
  }

  onSetting(): void {
    this._limitDialog.open();
  }
}
