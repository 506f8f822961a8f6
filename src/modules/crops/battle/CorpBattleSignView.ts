/*
 * Runs the sign-up board for one battle at a time: a tab picks the area, a time picks the battle
 * in it, and `_setBattle` requests its members. `_worldAreaId` and `_currentBattle` together form
 * the `_place` that requests carry and that answers are compared with. Handlers registered in
 * `onLoad` collect the answers in `_members`, from which `_showMembers` rebuilds all tablets.
 * Joining, quitting and removing do not edit that list; they lead to a new request for it.
 */
import { Account } from '@/cache/account/Account';
import { pop } from '@/core/common/pop';
import { UIView } from '@/core/common/UIView';
import { OPERATION_TYPE } from '@/core/enum/BattleEnum';
import { CropsPositionEnum } from '@/core/enum/CropsEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { CORP_BATTLE_TYPE_ENUM } from '@/core/enum/GameEnum';
import {
  addCopy,
  ease,
  instantiate,
  Label,
  Node,
  Picture,
  type PrefabElement,
  prefabRef,
  ref,
  tween,
} from '@/engine';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type {
  ProtocolCorpBattlePlayerInfo as Member,
  ProtocolCorpBattle,
} from '@/network/protocol/ProtocolWorld';
import { MAX_SIGN_IN_COUNT } from '@/rules/corpsBattle';
import { StaticData } from '@/static_data/StaticData';
import { KitButton } from '@/theme';
import { getText } from '@/utils/getText';
import { warn } from '@/utils/warn';
import { CorpBattleCityNameView } from './CorpBattleCityNameView';
import { CorpBattleSettingLimitView } from './CorpBattleSettingLimitView';
import { CorpBattleSignInMemberItemView } from './CorpBattleSignInMemberItemView';
import { CorpBattleTimeItem } from './CorpBattleTimeItem';
import { MemberFacts } from './MemberFacts';
import { type Appointment, join, quit, remove, tellResult } from './signUp';
import { timeOf } from './timeOf';

/** Grid of name tablets: columns, rows, distances and the first place. */
const PEGS = { across: 11, down: 3, x: 51, y: 130, left: -255, top: -66 } as const;
/** Number of different lines of the clerk. */
const WORDS = 6;
/** Largest angle of a swinging tablet, in degrees. */
const SWING = 8;
const TABLETS = 'ui/scenes/corps_muster/';

/** Sign-up board of the corps' battles, with a name tablet for each member who joins. */
export class CorpBattleSignView extends UIView {
  _cityPrefab = prefabRef();
  _memberPrefab = prefabRef();
  _timePrefab = prefabRef();
  _pegPrefab = prefabRef();

  private _cities = ref(Node, 'top/city/view/content');
  private _time = ref(Label, 'time/label');
  private _times = ref(Node, 'select_times');
  private _year = ref(Label, 'labels/year/label');
  private _cityName = ref(Label, 'labels/city_name');
  private _board = ref(Node, 'members/list/view/content');
  private _join = ref(KitButton, 'join');
  private _quit = ref(KitButton, 'quit');
  private _remove = ref(KitButton, 'panel/remove');
  private _limit = ref(Node, 'panel/limit');
  private _portrait = ref(Picture, 'panel/portrait');
  private _flag = ref(Label, 'panel/letter');
  private _facts = ref(MemberFacts, 'panel/facts');
  private _words = ref(Label, 'clerk/words');
  private _limitDialog = ref(CorpBattleSettingLimitView, 'corp_battle_setting_limit_ui');

  private _worldAreaId = 0;
  private _currentBattle: ProtocolCorpBattle | null = null;
  private _members: Member[] = [];
  private _currentMember: Member | null = null;
  private _quitBySelf = false;
  /** Whether the player's tablet is flying to the board. */
  private _isHanging = false;

  override onLoad(): void {
    super.onLoad();
    this.hear(Protocol.S_2_C_LOAD_MEMBER_INFO_FROM_MUTI_BATTLE, this._onLoadSignInMember);
    this.hear(Protocol.S_2_C_HANDLE_JOIN_OR_QUIT_RES, this._onMemberJoinOrQuit);
    this.hear(Protocol.S_2_C_LOAD_SINGLE_MEMBER_FROM_MUTI_BATTLE, ({ member }) =>
      this._showMemberInfo(member),
    );
    this.hear(Protocol.S_2_C_ADD_MEMBER_MUTI_BATTLE, this._onMemberAdd);
    this.hear(Protocol.S_2_C_DEL_MEMBER_MUTI_BATTLE, this._onMemberDel);
    this.hear(Protocol.S_2_C_MUTIL_BATTLE_REMOVE_PLAYER_REP, this._getSignInMembers);
    this.on(EventEnum.CORP_BATTLE_STATE_UPDATE, this._showCities);
    this.on(EventEnum.CROPS_PERSON_INFO_UPDATE, this._showRights);
    this.onStale(this._getSignInMembers);
    this._showCities();
  }

  // Choice of the battle

  private _showCities(): void {
    // An area whose list of battles is empty gets no tab, because `flatMap` drops the empty array.
    const areas = [...Account.get().role.corpBattle.corpBattles].flatMap(([id, battles]) =>
      battles.length > 0 ? id : [],
    );
    this._cities.destroyChildren();
    const tabs = areas.map((id) => {
      const tab = addCopy(this._cities, this._cityPrefab, CorpBattleCityNameView);
      tab.init(id, this);
      return tab;
    });
    // The chosen city stays so as long as there are battles for it.
    const place = Math.max(0, areas.indexOf(this._worldAreaId));
    // `indexOf` gives -1 for a city that is gone, which `max` turns into the first tab. Without
    // tabs nothing is chosen.
    tabs[place]?.choose();
    this._join.interactable = areas.length > 0;
    this._quit.interactable = areas.length > 0;
    this._showRights();
    const { _currentBattle: current } = this;
    // The battle may have ended although its city still has others. Forgetting it also resets
    // `_worldAreaId` to 0, so that `onCitySelected` below gets past its guard and sets the first
    // battle left in that city.
    if (!current || !this._battles.some((battle) => isSameTime(battle, current))) {
      this._forgetBattle();
    }
    if (areas.length > 0) {
      this.onCitySelected(areas[place]);
    }
  }

  private _showRights(): void {
    const isLeader = Account.get().role.crops.positionId === CropsPositionEnum.LEADER;
    this._remove.node.active = isLeader;
    this._limit.active = isLeader;
    // A player who loses the post while the form is open has it closed as well.
    if (!isLeader) {
      this._limitDialog.close();
    }
  }

  /** Removes a battle that is over, or whose corps the player has left. */
  private _forgetBattle(): void {
    this._worldAreaId = 0;
    this._currentBattle = null;
    this._members = [];
    this._choose(null);
    this._times.destroyChildren();
    this._time.text = '';
    this._year.text = '';
    this._flag.text = '';
    // With no members and no battle, this leaves only bare tablets, without a highlighted place.
    this._showMembers();
  }

  onCitySelected(worldAreaId: number): void {
    // `_showCities` calls this after each rebuild of the tabs. Going on for the city already shown
    // would jump back to its first time and load the members again.
    if (worldAreaId === this._worldAreaId) {
      return;
    }
    this._worldAreaId = worldAreaId;
    // Must follow the assignment above, since the getter looks the battles up by `_worldAreaId`.
    const battles = this._battles;
    this._times.destroyChildren();
    for (const battle of battles) {
      addCopy(this._times, this._timePrefab, CorpBattleTimeItem).init(timeOf(battle), () =>
        this._onSetCurrentTime(battle),
      );
    }
    if (battles[0]) {
      this._setBattle(battles[0]);
    }
  }

  private get _battles(): readonly ProtocolCorpBattle[] {
    return Account.get().role.corpBattle.getBattleByCity(this._worldAreaId) ?? [];
  }

  onTimes(): void {
    this._times.active = !this._times.active;
  }

  private _onSetCurrentTime(battle: ProtocolCorpBattle): void {
    this._times.active = false;
    // Picking the time already shown just closes the list and keeps the loaded members and the
    // chosen one.
    if (!this._currentBattle || !isSameTime(battle, this._currentBattle)) {
      this._setBattle(battle);
    }
  }

  private _setBattle(battle: ProtocolCorpBattle): void {
    this._currentBattle = battle;
    // The chosen member belonged to the former battle, so the choice and its details are dropped.
    this._choose(null);
    const row = StaticData.instance.worldMap.getItemById(this._worldAreaId);
    const isCity = Number(row?.type) === CORP_BATTLE_TYPE_ENUM.CITY;
    const kind = getText(isCity ? 'dialog.crop.apply.text3' : 'dialog.crop.apply.text4');
    this._time.text = timeOf(battle);
    this._year.text = `${battle.year}${getText('playerinfo.year.season2')} ${kind}`;
    // Spreading splits by code points, so a character made of two UTF-16 units stays whole. An
    // empty name gives undefined, hence the fallback.
    this._flag.text = [...ownCorpsOf(battle)][0] ?? '';
    this._getSignInMembers();
    this.watch(Protocol.C_2_S_HAS_JOINED_MUTI_BATTLE, this._place);
  }

  /**
   * Built anew at each read, so a request carries the choice of that moment. Without a battle the
   * hour and minute are 0.
   */
  private get _place(): Appointment {
    const { hour = 0, minute = 0 } = this._currentBattle ?? {};
    const corp_id = Account.get().role.crops.cropsId;
    return { corp_id, world_area_id: this._worldAreaId, hour, minute };
  }

  /**
   * Area, hour and minute must all match; the corps is not compared, which is why the type leaves
   * it out.
   */
  private _isShown(place: Omit<Appointment, 'corp_id'>): boolean {
    return place.world_area_id === this._worldAreaId && isSameTime(place, this._place);
  }

  // Sign-ups

  private _getSignInMembers(): void {
    if (this._currentBattle) {
      // Emptied before the request, because answers are added to the list. The board is not
      // redrawn here, so the old tablets stay in view until the first answer arrives.
      this._members = [];
      Connection.get().send(Protocol.C_2_S_LOAD_ALL_MEMBER_INFO_FROM_MUTI_BATTLE, this._place);
    }
  }

  /** Takes a part of the list; one request may have several answers. */
  private _onLoadSignInMember(answer: Answers['S_2_C_LOAD_MEMBER_INFO_FROM_MUTI_BATTLE']): void {
    // The player may have switched to another battle since the request; its members must not mix
    // with those now shown.
    if (!this._isShown(answer)) {
      return;
    }
    // Two reloads in quick succession can bring the same members twice. Those already held are
    // skipped by account, so that nobody gets a second tablet.
    const known = new Set(this._members.map(({ acc_id }) => acc_id));
    this._members.push(...answer.player_info.filter(({ acc_id }) => !known.has(acc_id)));
    this._showMembers();
  }

  private _showMembers(): void {
    const { accId } = Account.get().role;
    const isSigned = this._members.some(({ acc_id }) => acc_id === accId);
    this._join.node.active = !isSigned;
    this._quit.node.active = isSigned;
    const isCalling = this._currentBattle !== null && !isSigned;
    const name = StaticData.instance.worldMap.getWorldName(this._worldAreaId);
    // An empty name is passed through by `&&`, so the count does not appear without a city.
    this._cityName.text = name && `${name}(${this._members.length}/${MAX_SIGN_IN_COUNT})`;
    // The random part gives 0 to 5, so the text keys end in 1 to 6. Each redraw draws a new line.
    this._words.text = getText(
      `corp.battle.${isSigned ? 'signed' : 'call'}${1 + Math.floor(Math.random() * WORDS)}`,
    );
    // `_hang` derives each place from the number of children, so the board has to be emptied
    // first.
    this._board.destroyChildren();
    for (const member of this._members) {
      const node = this._hang(this._memberPrefab);
      // The first five tablets hang at 0, 2, -1, 1 and -2 degrees, then the pattern repeats. As it
      // depends on the place alone, a redraw does not change the tilt.
      node.angle = ((this._board.children.length * 7) % 5) - 2;
      const item = node.getComponent(CorpBattleSignInMemberItemView);
      item?.init(this, member, member.acc_id === accId);
      // The tablets are new after each redraw, so the chosen member is found again by account and
      // marked.
      if (member.acc_id === this._currentMember?.acc_id) {
        item?.selected();
      }
      // The flag is cleared at its first use, so that later redraws hang the player's tablet
      // without a swing.
      if (member.acc_id === accId && this._isHanging) {
        this._isHanging = false;
        swing(node);
      }
    }
    this._fillPegs(isCalling);
  }

  /** Fills the board; the first free place is highlighted for the player. */
  private _fillPegs(isCalling: boolean): void {
    const { across, down, y } = PEGS;
    const count = this._members.length + (isCalling ? 1 : 0);
    // 33 members fill three rows of 11; the free place for the player makes 34, which needs a
    // fourth.
    const rows = Math.max(down, Math.ceil(count / across));
    // Members already take the first places. With 12 of them on three rows, pegs 12 to 32 are
    // added, and peg 12 is the highlighted one if the player is called.
    for (let peg = this._members.length; peg < rows * across; peg++) {
      const isGap = isCalling && peg === this._members.length;
      const picture = this._hang(this._pegPrefab).getComponent(Picture);
      if (picture) {
        picture.path = `${TABLETS}${isGap ? 'gap' : 'tablet/bare'}`;
        picture.node.setSize(isGap ? 90 : 50, isGap ? 168 : 128);
      }
    }
    this._board.height = rows * y + 20;
  }

  private _hang(prefab: PrefabElement): Node {
    const node = instantiate(prefab);
    // Counted before the node is added, so the first tablet gets place 0. Place 13 falls in column
    // 2 of row 1: x is -255 + 2 * 51 = -153, y is -66 - 130 = -196.
    const place = this._board.children.length;
    const { across, left, top, x, y } = PEGS;
    node.x = left + (place % across) * x;
    node.y = top - Math.floor(place / across) * y;
    this._board.addChild(node);
    return node;
  }

  onMemberSelected(chosen: CorpBattleSignInMemberItemView): void {
    for (const item of this._board.getComponentsInChildren(CorpBattleSignInMemberItemView)) {
      item.unSelected();
    }
    chosen.selected();
    // Clears the former portrait and facts at once; those of the new member follow through
    // `_showMemberInfo`.
    this._choose(chosen.member);
    if (chosen.member) {
      const { acc_id } = chosen.member;
      this.watch(Protocol.C_2_S_LOAD_SINGLE_MEMBER_FROM_MUTI_BATTLE, { ...this._place, acc_id });
    }
  }

  /** Selects a member and shows his details. */
  private _choose(member: Member | null): void {
    this._currentMember = member;
    // Off while nobody is chosen, and for the player's own tablet, so that a leader cannot remove
    // himself here.
    this._remove.interactable = member !== null && member.acc_id !== Account.get().role.accId;
    this._facts.clear();
    this._portrait.path = '';
  }

  private _showMemberInfo(
    member: Answers['S_2_C_LOAD_SINGLE_MEMBER_FROM_MUTI_BATTLE']['member'],
  ): void {
    // After quick taps on two tablets the details of the first may still arrive; they are ignored.
    if (member.acc_id === this._currentMember?.acc_id) {
      this._portrait.path = `${TABLETS}member/${member.position_id}`;
      this._facts.show(member);
    }
  }

  // Signing up and withdrawing

  onMemberJoin(): void {
    join(this._place, this._members.length);
  }

  onMemberQuit(): void {
    // Set before the request, so that `_onMemberDel` can tell the player's own withdrawal from a
    // removal, which brings a warning.
    this._quitBySelf = true;
    quit(this._place);
  }

  private _onMemberJoinOrQuit(answer: Answers['S_2_C_HANDLE_JOIN_OR_QUIT_RES']): void {
    if (tellResult(answer)) {
      // Set before the reload, whose answer makes `_showMembers` swing the new tablet. After a
      // withdrawal it becomes false.
      this._isHanging = answer.op_type === OPERATION_TYPE.JOIN;
      this._getSignInMembers();
    } else {
      // A failed request takes the mark back; otherwise a later removal by the leader would pass
      // without a warning.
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
    // The chosen member has left the list, so his details go too and the remove button is switched
    // off.
    if (place.acc_id === this._currentMember?.acc_id) {
      this._choose(null);
    }
    if (place.acc_id === Account.get().role.accId && !this._quitBySelf) {
      warn('dialog.crop.apply.text36');
    }
    this._quitBySelf = false;
  }

  // Leader's settings

  onLeaderRemoveMember(): void {
    const { _currentMember: member } = this;
    // Without a battle `_place` would name the time 0:00, so nothing is sent then.
    if (member && this._currentBattle) {
      remove(this._place, member.acc_id);
    }
  }

  onLimit(): void {
    this._limitDialog.open();
  }
}

/** Lets a new tablet swing and come to rest. */
function swing(tablet: Node): void {
  // The resting angle is read first, as all swings are measured from it. A tablet resting at 2
  // starts at 10, swings to -2, then to 4, and ends at 2.
  const { angle } = tablet;
  tablet.angle = angle + SWING;
  pop(tablet);
  tween(tablet)
    .to(0.25, { angle: angle - SWING / 2 }, ease.sineInOut)
    .to(0.3, { angle: angle + SWING / 4 }, ease.sineInOut)
    .to(0.35, { angle }, ease.sineInOut)
    .start();
}

type Time = Pick<ProtocolCorpBattle, 'hour' | 'minute'>;
/**
 * Tells battles of one area apart by their time alone; callers have to make sure of the area
 * themselves.
 */
const isSameTime = (one: Time, other: Time) =>
  one.hour === other.hour && one.minute === other.minute;

/** Name of the player's corps, which may be on either side. */
function ownCorpsOf(battle: ProtocolCorpBattle): string {
  // If the player's corps is not the attacker, it is taken to be the defender.
  const isAttacker = battle.attack_corp_id === Account.get().role.crops.cropsId;
  return isAttacker ? battle.attack_corp_name : battle.defence_corp_name;
}
