/*
 * Shows a running battle of two corps as two lanes of armies, with names, soldiers, buffs and
 * countdowns, and at the end its result. onLoad takes the battle, the side and the place from the
 * account's corpBattle, subscribes to events and messages, and draws once. Later messages redraw
 * the parts they concern: the lanes through _initBattleGroupUI, levels and buff icons through
 * _showBuffers, the clocks through _tick. The end arrives as two separate pieces of news, the
 * battle leaving the list and the place being taken, in either order; _showResult joins them.
 * disposeSelf also tells the server that the player has left.
 */
import { Account } from '@/cache/account/Account';
import { CDManager } from '@/cache/role/CDManager';
import { ask } from '@/core/common/ask';
import { pop } from '@/core/common/pop';
import { showModule } from '@/core/common/showModule';
import { triumph } from '@/core/common/triumph';
import { UIView } from '@/core/common/UIView';
import { BattleAttackerEnum, CORP_PLAYER_CHANGE_NUM, INSPIRE_TYPE } from '@/core/enum/BattleEnum';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { CDTimeEnum } from '@/core/enum/GameEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { addCopy, Button, Label, Node, prefabRef, ref } from '@/engine';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type {
  ProtocolCorpBattleAttackerData as Fighter,
  ProtocolCorpBattle,
} from '@/network/protocol/ProtocolWorld';
import { INSPIRATIONS, MAX_SIGN_IN_COUNT } from '@/rules/corpsBattle';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { Formula } from '@/utils/Formula';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { inShort } from '@/utils/inShort';
import { MessageBox } from '@/utils/MessageBox';
import { warn } from '@/utils/warn';
import { CorpBattleIdleArmyView } from './CorpBattleIdleArmyView';
import { placeInLane } from './lanePlaces';

const { CORP_BATTLE_REMAIN_TIME, INSPIRE_COOL_TIME_KEY } = CDTimeEnum;
/**
 * Number of buff icons that _showBuffers sets; a longer buff_type list is cut to this length.
 */
const BUFFS = 4;
/**
 * Opacity, out of 255, of an icon whose buff value is zero or less.
 */
const DULL = 80;
/**
 * Tint of both inspiration buttons while the cool-down runs.
 */
const RESTING = 0x96908a;
const ARMS = ['spear', 'sword'];

/** Screen of a running battle between two corps. */
export class CorpBattleView extends UIView {
  _armyPrefab = prefabRef();

  private _battleGroup = ref(Node, 'battle_group');
  private _names = ref(Node, 'names');
  private _challengeNode = ref(Node, 'corp_challenge_ui');
  private _atkLevel = ref(Label, 'labels/atk_buff');
  private _defLevel = ref(Label, 'labels/def_buff');
  private _coolTime = ref(Label, 'normal/cool_down');
  private _drum = ref(Button, 'normal');
  private _gift = ref(Button, 'gold');
  private _remainTime = ref(Label, 'labels/remain_time');
  private _attackName = ref(Label, 'labels/attack_name');
  private _defenseName = ref(Label, 'labels/defense_name');
  private _place = ref(Label, 'labels/place');
  private _soldiers = ref(Label, 'labels/soldiers');
  private _buffers = ref(Node, 'buffers');
  private _result = ref(Node, 'result_ui');
  private _resultText = ref(Label, 'result_ui/label');

  /** Battle record from the opening of the screen; the list drops finished battles. */
  private _battle: ProtocolCorpBattle | undefined;
  /**
   * Read once in onLoad. It decides which side stands in the near lane and which outcome counts as
   * a win.
   */
  private _isOffense = false;
  /**
   * Goes from false to true at most once, in _onOccupied; until then the result reads as if the
   * place had been held.
   */
  private _isTaken = false;
  /**
   * Armies of the player's own side, in the order of the member list they were last drawn from;
   * _far holds the opponents likewise.
   */
  private _near: CorpBattleIdleArmyView[] = [];
  private _far: CorpBattleIdleArmyView[] = [];
  /** Number of the latest redraw; older ones that still wait for the garrison stop. */
  private _building = 0;

  override onLoad(): void {
    super.onLoad();
    const { corpBattle } = Account.get().role;
    // Battle and side have to be set before the drawing at the end of onLoad, since the lanes, the
    // title and the result all depend on them.
    this._battle = corpBattle.currentBattle;
    this._isOffense = corpBattle.isOffense;
    this._place.text = corpBattle.currentPlace?.name ?? '';
    this.on(EventEnum.ON_DRAFT_SOLDIER, this._onCorpBattleSoldierUpdate);
    this.on(EventEnum.CORP_BATTLE_STATE_UPDATE, this._onBattles);
    this.on(EventEnum.RELOGIN_SUCCESS, this._enterAgain);
    this.hear(Protocol.S_2_C_MUTIL_BATTLE_INSPIRE_REP, this._onReceiveInspire);
    this.hear(Protocol.S_2_C_MUTIL_BATTLER_PLAYER_CHANGE, this._onReceiveCorpBattleChange);
    // The content of this message is not read here: the handler takes no argument and draws the
    // lanes from the account's corpBattle.
    this.hear(Protocol.S_2_C_MUTIL_BATTLER_PVP_ATTACKER_DATA, this._initBattleGroupUI);
    this.hear(Protocol.S_2_C_MUTI_BATTLE_CROPS_OCCUPY, this._onOccupied);
    this.schedule(this._tick, 1);
    // Fills the countdowns at once instead of leaving them unset until the schedule fires for the
    // first time.
    this._tick();
    this._showBuffers();
    this._onCorpBattleSoldierUpdate();
    this._initBattleGroupUI();
  }

  // Lanes

  private async _initBattleGroupUI(): Promise<void> {
    // Each call takes a new number and compares it after its waits. If call 5 still waits when
    // call 6 starts, _building is 6 and call 5 stops, so an older redraw can't muster the same
    // fighters a second time.
    const building = ++this._building;
    const { corpBattle } = Account.get().role;
    const defenders = await corpBattle.getDefenceMembers();
    // A battle without a defending corps id is defended by an NPC corps, whose name has to be
    // fetched; otherwise garrison stays falsy and the title uses the name from the battle record.
    const garrison = this._battle && !this._battle.defence_corp_id && (await corpBattle.npcCorp());
    if (building !== this._building || !this.isValid) {
      return;
    }
    const { offenseMembers } = corpBattle;
    // The player's side is always near: an attacker sees the offense members near and the
    // defenders far, a defender the reverse. The names in sides follow the same order, so both
    // lines have to change together.
    const [near, far] = this._isOffense ? [offenseMembers, defenders] : [defenders, offenseMembers];
    const sides = this._isOffense ? ['attackers', 'defenders'] : ['defenders', 'attackers'];
    this._far = this._line(this._far, far, true, sides[1]);
    this._near = this._line(this._near, near, false, sides[0]);
    this._showTitle(defenders.length, garrison ? garrison.corp.name : undefined);
  }

  /** Moves the known fighters of a lane up, and adds or removes others. */
  private _line(
    former: readonly CorpBattleIdleArmyView[],
    members: readonly Fighter[],
    isFar: boolean,
    side: string,
  ): CorpBattleIdleArmyView[] {
    const { accName } = Account.get().role;
    // A copy, because matched armies are taken out of it below; whatever remains at the end has no
    // member any more.
    const left = [...former];
    const lane = members.map((member, index) => {
      const place = placeInLane(index, isFar);
      // Fighters are recognised by name. Taking the match out of left keeps one army from serving
      // two members.
      const known = left.findIndex(({ memberName }) => memberName === member.attack_name);
      // Used for new armies only. Index 0 gets the spear and index 1 the sword, then they
      // alternate; a known army isn't dressed again when its index changes.
      const men = `${side}/${ARMS[index % 2]}`;
      const [army] = known < 0 ? [this._muster(men, isFar)] : left.splice(known, 1);
      army.show(member, member.attack_name === accName);
      // On an empty lane the armies are put straight in their places. Later they walk there, and
      // the second argument tells walk whether the army is new.
      if (former.length > 0) {
        army.walk(place, known < 0);
      } else {
        army.stand(place);
      }
      return army;
    });
    // Former lane A, B, C and members B, C, D: B and C are reused, D is mustered, and A is left
    // over here and leaves.
    for (const army of left) {
      army.leave();
    }
    return lane;
  }

  private _muster(men: string, isFar: boolean): CorpBattleIdleArmyView {
    const army = addCopy(this._battleGroup, this._armyPrefab, CorpBattleIdleArmyView);
    army.dress(men);
    army.setDefenceStatus(isFar);
    army.liftWords(this._names);
    return army;
  }

  private _showTitle(defenders: number, garrison?: string): void {
    if (this._battle) {
      const { attack_corp_name, defence_corp_name } = this._battle;
      const count = Account.get().role.corpBattle.offenseMembers.length;
      // With three signed-up attackers the label reads the corps name followed by [3/maximum].
      this._attackName.text = `${attack_corp_name}[${count}/${MAX_SIGN_IN_COUNT}]`;
      const name = garrison ?? defence_corp_name;
      this._defenseName.text = `${name}[${defenders}/${MAX_SIGN_IN_COUNT}]`;
    }
  }

  /**
   * Applies one arrival or departure to the member list of the side concerned and starts a redraw.
   * An op that is neither ADD nor DEC changes no list, but the levels further down are still taken
   * over.
   */
  private _onReceiveCorpBattleChange(change: Answers['S_2_C_MUTIL_BATTLER_PLAYER_CHANGE']): void {
    const { corpBattle, accName } = Account.get().role;
    const { op, attacker, attacker_data: member } = change;
    const isOffense = attacker === BattleAttackerEnum.OFFENSE;
    const members = isOffense ? corpBattle.offenseMembers : corpBattle.defenceMembers;
    const place = members.findIndex(({ attack_name }) => attack_name === member.attack_name);
    // One splice serves both cases: for a new name among 5 members it starts at 5, removes nothing
    // and appends; for a name found at index 2 it replaces that entry, so no fighter is listed
    // twice.
    if (op === CORP_PLAYER_CHANGE_NUM.ADD) {
      // Who has just come may be on the list already.
      members.splice(place < 0 ? members.length : place, 1, member);
      this._initBattleGroupUI();
    } else if (op === CORP_PLAYER_CHANGE_NUM.DEC) {
      if (place >= 0) {
        members.splice(place, 1);
      }
      this._initBattleGroupUI();
    }
    // The redraw started above is still waiting at its first await, so this loop reaches the
    // armies of the previous drawing.
    for (const army of this._near) {
      if (army.memberName === member.attack_name) {
        army.updateInspire(member.attack_level, member.defence_level);
      }
    }
    // News about the player's own fighter also updates the stored levels, from which _showBuffers
    // writes the two labels.
    if (member.attack_name === accName && corpBattle.battleData) {
      corpBattle.battleData.attack_lvl = member.attack_level;
      corpBattle.battleData.def_lvl = member.defence_level;
      this._showBuffers();
    }
  }

  // Inspiration

  onGeste(): void {
    // Checked here so that no request goes out without the means; owning exactly the price is
    // enough.
    if (Account.get().role.geste < INSPIRATIONS.geste) {
      warn('kjhd.text9');
    } else {
      this._inspire(INSPIRE_TYPE.GESTE_INSPIRE);
    }
  }

  onGold(): void {
    if (Account.get().role.gold < INSPIRATIONS.gold) {
      warn('kjhd.text8');
    } else {
      this._inspire(INSPIRE_TYPE.GOLDEN_INSPIRE);
    }
  }

  private _inspire(inspire_type: INSPIRE_TYPE): void {
    ask(
      Protocol.C_2_S_REQUEST_MUTIL_BATTLE_INSPIRE,
      { battle_id: this._battleId, inspire_type },
      Protocol.S_2_C_MUTIL_BATTLE_INSPIRE_REP,
    );
  }

  /**
   * Falls back to 0 when there is no battle data, so requests that use it still carry a number.
   */
  private get _battleId(): number {
    return Account.get().role.corpBattle.battleData?.battle_id ?? 0;
  }

  private _onReceiveInspire(answer: Answers['S_2_C_MUTIL_BATTLE_INSPIRE_REP']): void {
    if (answer.ret !== ServerRetEnum.SUCCESS) {
      return;
    }
    inform('dialog.pvp.text15');
    pop(this._atkLevel.node);
    CDManager.instance.removeCD(INSPIRE_COOL_TIME_KEY);
    CDManager.instance.setCD(INSPIRE_COOL_TIME_KEY, answer.cool_time);
    // Shows the new cool-down immediately instead of at the next second.
    this._tick();
    // The answer counts buffs from 1 and the array from 0: a value of 3 takes out index 2, and 0
    // takes out nothing.
    if (answer.buff_type >= 1) {
      Account.get().role.corpBattle.battleData?.buff_type.splice(answer.buff_type - 1, 1);
      this._showBuffers();
    }
  }

  private _showBuffers(): void {
    const { battleData } = Account.get().role.corpBattle;
    // For values 1, 1, 0, 0 the first two icons get full opacity and the last two DULL. Without
    // battle data the loop doesn't run and both levels below read 0.
    for (const [slot, value] of (battleData?.buff_type ?? []).slice(0, BUFFS).entries()) {
      this._buffers.children[slot].opacity = value > 0 ? 255 : DULL;
    }
    this._atkLevel.text = String(battleData?.attack_lvl ?? 0);
    this._defLevel.text = String(battleData?.def_lvl ?? 0);
  }

  // Countdowns

  private readonly _tick = (): void => {
    // Both times come from CDManager, so this method keeps no count of its own and can be called
    // at any moment, as onLoad and _onReceiveInspire do.
    const remain = CDManager.instance.getCDTime(CORP_BATTLE_REMAIN_TIME);
    const cool = CDManager.instance.getCDTime(INSPIRE_COOL_TIME_KEY);
    this._remainTime.text = remain > 0 ? DateTimeUtil.downTime(remain) : '';
    this._coolTime.text =
      cool > 0 ? DateTimeUtil.downTime(cool, undefined, false) : getText('corp.battle.inspire');
    for (const { node } of [this._drum, this._gift]) {
      node.color = cool > 0 ? RESTING : 0xffffff;
      node.find('icon')!.opacity = cool > 0 ? 153 : 255;
    }
  };

  /**
   * The upper limit follows from the level of the camp; without charInfo the present number counts
   * as 0.
   */
  private _onCorpBattleSoldierUpdate(): void {
    const { charInfo, mainCity } = Account.get().role;
    const most = Formula.maxSoldierNum(mainCity.getBuildLevelById(BuildEnum.CAMP));
    this._soldiers.text = `${inShort(charInfo?.soldier_num ?? 0)}/${inShort(most)}`;
  }

  // End of the battle

  /** Notes that the attackers have won, unless the news is about another battle for this place. */
  private _onOccupied(news: Answers['S_2_C_MUTI_BATTLE_CROPS_OCCUPY']): void {
    const { currentPlace } = Account.get().role.corpBattle;
    // Place and attacking corps both have to match. The attacker's name comes from the record kept
    // at opening, which still exists after the battle has left the list.
    const isOther =
      news.world_area_id !== currentPlace?.ident ||
      news.atk_corp_name !== this._battle?.attack_corp_name;
    if (isOther || this._isTaken) {
      return;
    }
    this._isTaken = true;
    // The battle may have left the list before.
    if (this._result.active) {
      // The result was drawn before this news came, with _isTaken still false, so its text has to
      // be written again.
      this._showResult();
    }
  }

  private _onBattles(): void {
    const { corpBattle, crops } = Account.get().role;
    if (!crops.hasCrop) {
      // The battle continues after the player has left the screen.
      this.disposeSelf();
    } else if (this._battle && !corpBattle.currentBattle && !this._result.active) {
      // Being active also marks the battle as over: it keeps this branch from running twice, and
      // onLeave and _onOccupied test it.
      this._result.active = true;
      this._challengeNode.active = false;
      this.unschedule(this._tick);
      for (const disc of [this._drum, this._gift]) {
        disc.interactable = false;
      }
      this._showResult();
    }
  }

  private _showResult(): void {
    // Attackers read won or lost, defenders fallen or held; the first word of each pair applies
    // when the place was taken.
    const [taken, held] = this._isOffense ? ['won', 'lost'] : ['fallen', 'held'];
    const key = `corp.battle.${this._isTaken ? taken : held}`;
    this._resultText.text = getText(key, this._place.text);
    // Equal flags mean that the player's side has won: attackers who took the place (both true) or
    // defenders who kept it (both false).
    if (this._isTaken === this._isOffense) {
      triumph(this._result, getText('corp.battle.triumph'));
    }
  }

  /** Enters the battle again after a lost link, since the server has forgotten its watcher. */
  private _enterAgain(): void {
    Connection.get().send(Protocol.C_2_S_REQUEST_MUTI_BATTLE_ADD, { battle_id: this._battleId });
  }

  // Leaving

  onDraft(): void {
    showModule(MOUDLE_TYPE.MOUDLE_DRAFT);
  }

  onChat(): void {
    UIManager.instance.open(ViewModule.CHAT_VIEW);
  }

  onLeave(): void {
    if (this._result.active) {
      this.disposeSelf();
    } else {
      MessageBox.Show(getText('corp.battle.leave.ask'), '', () => {
        // A battle that has ended during the question shows its result instead.
        if (this.isValid && !this._result.active) {
          this.disposeSelf();
        }
      });
    }
  }

  /**
   * The calls in this class that close the screen all come through here, so the exit request is
   * sent once per call and needn't be repeated by them.
   */
  override disposeSelf(): void {
    Connection.get().send(Protocol.C_2_S_REQUEST_MUTI_BATTLE_EXIT, { battle_id: this._battleId });
    super.disposeSelf();
  }
}
