/*
 * Runs the battlefield screen of one city, turning server messages and model events into changes
 * of the title, flags, armies, wall and news, and button presses into requests. onLoad copies the
 * current state from the newWorld model, and start registers the handlers. The first city data to
 * reach _onCity starts the countdown of a fighting player, and until it is over the fight, switch
 * and history buttons do nothing. _isWatchWar and _isBeaten decide whether the view stays open
 * once the player's troop is no longer in the city.
 */
import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { CDManager } from '@/cache/role/CDManager';
import { playMusicIn } from '@/core/common/playMusicIn';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import {
  CountryWarCdEnum,
  CountryWarCdTimeEnum,
  NewWorldAutoFightEnum,
  TroopsStateEnum,
} from '@/core/enum/NewWorldEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { ease, Label, Node, ProgressBar, ref, setGrey, stopTweens, tween } from '@/engine';
import { retreat } from '@/modules/new_world/bars/retreat';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { MAX_LIFE } from '@/rules/newWorld';
import { StaticData } from '@/static_data/StaticData';
import { KitSprite } from '@/theme';
import type { KitPath } from '@/theme/kit';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { MessageBox } from '@/utils/MessageBox';
import { warn } from '@/utils/warn';
import { CountryWarBattleManager } from './CountryWarBattleManager';
import { CountryWarWall } from './CountryWarWall';
import type { CityPlayers } from './forcesIn';
import { SiegeFlags } from './SiegeFlags';
import { SiegeTitle } from './SiegeTitle';
import { WarCall } from './WarCall';
import type { WarReport } from './WarLords';
import { WarNews } from './WarNews';

const { NEW_WORLD_COUNTRY_WAR } = NewWorldAutoFightEnum;
const { ATTACK, DEFENSE } = TroopsStateEnum;

/** Number of consecutive victories that is announced, and its multiples. */
const STREAK = 5;
/** Rise of the wall's gain, and the seconds in which it fades. */
const GAIN = { rise: 20, seconds: 1 };

/** Battlefield of a city, for players who fight there or watch. */
export class NewWorldCountryWarVew extends UIView {
  /** Pictures of the switch: on, off. */
  _switchIconAry: readonly KitPath[] = [];

  private _battleGroup = ref(CountryWarBattleManager, 'battle_group_ui');
  private _wall = ref(CountryWarWall, 'wall');
  private _flags = ref(SiegeFlags, 'bg');
  private _title = ref(SiegeTitle, 'title');
  private _call = ref(WarCall, 'title/start_eff');
  private _news = ref(WarNews, 'news');
  private _addDef = ref(Node, 'add_def');
  private _addDefTxt = ref(Label, 'add_def/value_label');
  private _fightFunc = ref(Node, 'fight_func');
  private _hpBar = ref(ProgressBar, 'fight_func/fight_info/bar');
  private _hpTxt = ref(Label, 'fight_func/fight_info/label');
  private _autoMask = ref(Node, 'fight_func/auto_mask');
  private _onOffBtn = ref(KitSprite, 'fight_func/on_off_btn');
  private _tick = ref(Node, 'fight_func/on_off_btn/tick');
  private _fightHistoryBtn = ref(Node, 'fight_history_btn');
  private _retreatBtn = ref(Node, 'retreat_btn');

  private _cityId = 0;
  /**
   * Set by init for a spectator, and by _onWarStatus for everybody once the war is over.
   */
  private _isWatchWar = false;
  /** Whether the player's troop has lost too often and has gone home, while he still watches. */
  private _isBeaten = false;
  /**
   * War state at the last check, kept so that _onWarStatus can recognise the moment at which the
   * fighting ends.
   */
  private _isWar = false;
  private _cityPlayerInfo: CityPlayers | null = null;
  private readonly _maxHp = MAX_LIFE;
  private _curHp = 0;
  /** Strength of the wall, as sent last. */
  private _defence = 0;
  /** Latest conquest of any city, and the legion with the most merits for one, until they meet. */
  private _conquest: Answers['S_2_C_NEWWORLD_ATTACK_CITY_SUC'] | null = null;
  /**
   * Null means that no legion message is waiting. _joinNews tests for null and not for a falsy
   * name, so a blank name still completes the pair.
   */
  private _victor: string | null = null;
  /** Report of the war, shown when the player leaves the field. */
  private _report: WarReport | null = null;

  /** @param isWatchWar Whether the player only watches. */
  override init(cityId: number, isWatchWar = false): void {
    this._cityId = cityId;
    this._isWatchWar = isWatchWar;
  }

  override isMeantBy(cityId: unknown): boolean {
    return cityId === this._cityId;
  }

  override onLoad(): void {
    super.onLoad();
    const { newWorld } = Account.get().role;
    playMusicIn(this, 'zhandou');
    // These fields need their real values before the first events come: with _isWar left false the
    // end of the war would go unnoticed, and with _defence left at 0 the wall's first gain would
    // not be shown.
    this._isWar = newWorld.isWarFighting;
    this._defence = newWorld.getCityInfo(this._cityId)?.curDefend ?? 0;
    // A player who arrives without life counts as beaten from the start, so _onMove neither
    // announces a rout nor closes the view.
    this._isBeaten = newWorld.curlife <= 0;
    this._showHp(newWorld.curlife);
    this._showAuto();
  }

  override start(): void {
    super.start();
    this.watch(Protocol.C_2_S_NEWWORLD_ENTER_CITY, { city_id: this._cityId });
    this.on(EventEnum.NEW_WORLD_CITY_PLAYER_REFRESH, this._onCity);
    this.on(EventEnum.NEW_WORLD_ATTACK_RETURN, ({ data }) => this._onAttack(data));
    this.on(EventEnum.NEW_WORLD_DEFENSE_RETURN, ({ data }) => this._onResult(data));
    this.on(EventEnum.NEW_WORLD_ATTACK_WALL, ({ data }) => this._onAttackWall(data));
    this.on(EventEnum.NEW_WORLD_BATTLE_PLAYER_UPDATE, this._onEnemies);
    this.on(EventEnum.NEW_WORLD_MOVE_STATUS, this._onMove);
    this.on(EventEnum.NEW_WORLD_AUTO_FIGHT_STATE, this._showAuto);
    this.on(EventEnum.NEW_WORLD_CITY_DEFEND_REFRESH, this._onDefence);
    this.on(EventEnum.NEW_WORLD_COUNTRY_WAR_STATUS, this._onWarStatus);
    this.hear(Protocol.S_2_C_NEWWORLD_BATTLE_RESULT, this._onBattleResult);
    this.hear(Protocol.S_2_C_NEWWORLD_CITY_BATTLE_RESULT, ({ legion_name }) => {
      this._victor = legion_name;
      this._joinNews();
    });
    this.hear(Protocol.S_2_C_NEWWORLD_ATTACK_CITY_SUC, (conquest) => {
      // The wall of the fallen city restarts from 0, and since _onDefence shows gains only above
      // 0, its next rise is not announced as a repair.
      if (conquest.cityId === this._cityId) {
        this._defence = 0;
      }
      // Conquests of other cities are kept too, because pairing them uses up their legion's name
      // before it can be joined to this city.
      this._conquest = conquest;
      this._joinNews();
    });
    this.hear(Protocol.S_2_C_NEWWORLD_WAR_COUNTRY_REPORT_INFO, (report) => {
      this._report = report;
    });
  }

  override disposeSelf(): void {
    super.disposeSelf();
    // The report is passed on only after the base class has done its own closing, and nothing is
    // shown if none has come.
    if (this._report) {
      Account.get().role.newWorld.showWarReport(this._report);
    }
  }

  override onDestroy(): void {
    super.onDestroy();
    // Sent for spectators as well as fighters, however the view came to be destroyed.
    Connection.get().send(Protocol.C_2_S_NEWWORLD_CITY_LEAVE);
  }

  // The city

  private _onCity(): void {
    const city = Account.get().role.newWorld.getCityPlayerInfo(this._cityId);
    if (!city) {
      console.log('nobody has told of the city', this._cityId);
      return;
    }
    this._cityPlayerInfo = city;
    this._showTitle();
    if (this._isWatchWar) {
      this._grayBtn(true);
    } else {
      // Every refresh of the city comes through here; begin ignores repeated calls. For a
      // spectator it is not called, so isOver stays false and the buttons that ask for it remain
      // without effect.
      this._call.begin();
    }
    this._wall.cityId = city.city_id;
  }

  /** Shows the title; before the city is known, only the player's own lives. */
  private _showTitle(): void {
    const city = this._cityPlayerInfo;
    if (city) {
      this._title.show(city);
      this._flags.show(city);
      this._battleGroup.showArmyIdle(city);
      // Set anew with each redraw, so buttons that were grey because of a count of 0 come back
      // when the count rises.
      this._grayBtn(this._isWatchWar || city.count === 0);
    }
  }

  private _grayBtn(isGray: boolean): void {
    for (const node of [this._fightFunc, this._fightHistoryBtn, this._retreatBtn]) {
      setGrey(node, isGray);
      node.ignoresTouches = isGray;
    }
  }

  private _onBattleResult(news: Answers['S_2_C_NEWWORLD_BATTLE_RESULT']): void {
    this._battleGroup.addFights(news.battle_result_ary);
  }

  private _onDefence(): void {
    // A city that the model does not know reads as strength 0, and that becomes the value for the
    // next comparison.
    const { curDefend = 0 } = Account.get().role.newWorld.getCityInfo(this._cityId) ?? {};
    // Only a rise of a standing wall is shown: 300 to 350 gives +50, while damage or a rise from 0
    // just updates the stored strength.
    if (this._defence > 0 && curDefend > this._defence) {
      this._showAddDef(curDefend - this._defence);
    }
    this._defence = curDefend;
  }

  _showAddDef(value: number, show = true): void {
    const { node } = this._addDefTxt;
    this._addDef.active = show;
    this._addDefTxt.text = `+${value}`;
    // A second gain may come while the first still fades. Without the stop and the reset the label
    // would start half faded, and the callback of the first tween would hide it too early.
    stopTweens(node);
    Object.assign(node, { y: 0, opacity: 255 });
    tween(node)
      .to(GAIN.seconds, { y: GAIN.rise, opacity: 0 }, ease.sineIn)
      .call(() => {
        this._addDef.active = false;
      })
      .start();
  }

  /**
   * Joins the two messages about a conquest: one names the legion, the other the city, in either
   * order. Several cities may fall at once, and not every conquest has a legion.
   */
  private _joinNews(): void {
    if (this._conquest && this._victor !== null) {
      this._tellConquest();
    } else {
      // With only one half at hand the telling is put off, which leaves the other message time to
      // arrive.
      this.soon(this._tellConquest);
    }
  }

  private _tellConquest(): void {
    const { _conquest: conquest, _victor: victor } = this;
    // Both halves are cleared before the city is checked, so that a legion which took another city
    // is not named with the next conquest.
    this._conquest = null;
    this._victor = null;
    // This also covers a run that finds no conquest, since undefined never equals the city's id.
    if (conquest?.cityId !== this._cityId) {
      return;
    }
    const { redLandMap, types } = StaticData.instance;
    const country = types.getCountryTypeById(conquest.countryId)?.name ?? '';
    const city = redLandMap.getCityName(conquest.cityId);
    const line = victor
      ? getText('newWorld.city.taken.legion', country, victor, city)
      : getText('newWorld.city.taken', country, city);
    const isOwn = conquest.countryId === Account.get().role.countryId;
    this._news.tell(getText('newWorld.war.broken'), line, isOwn);
  }

  // The war

  private _onWarStatus(): void {
    const wasWar = this._isWar;
    this._isWar = Account.get().role.newWorld.isWarFighting;
    // Only the step from fighting to not fighting goes on; a repeated status or the start of a war
    // just updates _isWar.
    if (!wasWar || this._isWar) {
      return;
    }
    // Making the player a spectator first keeps _onMove from closing the view when his troop
    // leaves. Closing is left to the callback given to the news.
    this._isWatchWar = true;
    this._battleGroup.end();
    this._grayBtn(true);
    const line = getText('newWorld.war.over');
    this._news.tell(getText('newWorld.war.recall'), line, true, () => this.disposeSelf());
  }

  /** Closes the field after the player has called his troop back. */
  private _onMove(): void {
    const { curlife } = Account.get().role.newWorld;
    this._showHp(curlife);
    // Defeat is checked before the position, because _isBeaten set here exempts the player from
    // the closing below. The flag is not reset in this class, so a rout is told once.
    if (curlife <= 0 && !this._isBeaten && !this._isWatchWar) {
      this._isBeaten = true;
      this._news.tell(getText('newWorld.war.routed'), getText('newWorld.war.routed.line'), false);
    }
    if (!this._isHere && !this._isWatchWar && !this._isBeaten) {
      this.disposeSelf();
    }
  }

  private get _isHere(): boolean {
    const { curCityId, isMarching } = Account.get().role.newWorld;
    // A marching troop counts as away even while curCityId still names this city.
    return curCityId === this._cityId && !isMarching;
  }

  // The player's fights

  onFight(): void {
    const { newWorld } = Account.get().role;
    if (!this._call.isOver) {
      return;
    }
    // The checks go from life to cooldown to place, and only the first one that fails is reported.
    if (this._curHp <= 0) {
      warn('newWorld.war.beaten');
    } else if (CDManager.instance.getCDTime(CountryWarCdEnum.ATTACK_CD) > 0) {
      warn('newWorld.war.rests');
    } else if (!this._isHere) {
      warn('newWorld.war.away');
    } else {
      newWorld.reqAttackTeam();
    }
  }

  /** Opens the list of enemies. Without any it attacks the wall, unless the city is the own country's. */
  private _onEnemies(): void {
    const { newWorld, countryId } = Account.get().role;
    if (!this._cityPlayerInfo) {
      return;
    }
    // Enemies come first, even in a city of the player's own country; the owner matters only when
    // the list is empty.
    if (newWorld.battlePlayerAry.length > 0) {
      UIManager.instance.open(ViewModule.NEW_WORLD_ENEMY_INFO_VIEW, this._curHp);
    } else if (this._cityPlayerInfo.country_id !== countryId) {
      // The cooldown starts with the request and not with the answer, so another press in the
      // meantime is stopped by the check in onFight.
      CDManager.instance.updateCD(CountryWarCdEnum.ATTACK_CD, CountryWarCdTimeEnum.ATTACK_CD);
      newWorld.reqAttackWall();
    } else {
      inform('newWorld.war.quiet');
    }
  }

  private _onAttack(answer: Answers['S_2_C_NEWWORLD_ATTACK_ENEMY_TEAM']): void {
    // Only the first entry is told, and the answer must hold at least one, as taking apart an
    // empty list would throw.
    const [{ is_atk, is_win, name }] = answer.history;
    // The model reports fights that the player has not started himself.
    if (!Account.get().role.newWorld.isAutoFight) {
      inform(is_atk && is_win ? 'newworld.countrywar.info3' : 'newworld.countrywar.info4', name);
    }
    this._onResult(answer);
  }

  private _onAttackWall({ life }: Answers['S_2_C_NEWWORLD_ATTACK_WALL']): void {
    this._showHp(life);
    this._battleGroup.stormWall();
  }

  private _onResult({ life, win_num }: { life: number; win_num: number }): void {
    this._showHp(life);
    this._showTitle();
    // Zero needs its own test because 0 % 5 is 0 as well. Streaks of 5, 10 and 15 are announced,
    // one of 7 is not.
    if (win_num !== 0 && win_num % STREAK === 0) {
      const streak = getText('newworld.countrywar.enemyinfo38', win_num);
      inform('newworld.countrywar.enemyinfo38', win_num);
      UIManager.instance.ShowLanternTxt(streak);
    }
    // Sent after _showHp, which sets _curHp, so listeners get the life left by this very fight.
    EventCenter.instance.emit(EventEnum.NEW_WORLD_FIGHT_HP_UPDATE, { hp: this._curHp });
  }

  private _showHp(life: number): void {
    this._curHp = life;
    this._hpTxt.text = `${life}/${this._maxHp}`;
    // The plain share of the maximum; life is not limited here, so callers pass values from 0 to
    // _maxHp.
    this._hpBar.progress = life / this._maxHp;
  }

  // Automatic fights

  onSwitch(): void {
    if (this._call.isOver) {
      const { newWorld } = Account.get().role;
      // Only asks for the opposite state. The picture, tick and mask follow in _showAuto, when the
      // model reports the change.
      newWorld.autoFight(!newWorld.isAutoFight, NEW_WORLD_COUNTRY_WAR);
    }
  }

  /** Ends the automatic fight; this covers the fight button while it runs. */
  onAutoMask(): void {
    if (this._call.isOver) {
      MessageBox.Show(getText('newWorld.war.auto.end'), '', () =>
        Account.get().role.newWorld.autoFight(false, NEW_WORLD_COUNTRY_WAR),
      );
    }
  }

  private _showAuto(): void {
    const { isAutoFight } = Account.get().role.newWorld;
    this._onOffBtn.part = this._switchIconAry[isAutoFight ? 0 : 1];
    this._tick.active = isAutoFight;
    this._autoMask.active = isAutoFight;
  }

  // Other buttons

  onHistory(): void {
    if (this._call.isOver) {
      // While the city is still unknown the comparison fails, and the attack list is opened.
      const isOwn = this._cityPlayerInfo?.country_id === Account.get().role.countryId;
      UIManager.instance.open(ViewModule.NEW_WORLD_FIGHT_HISTORY_VIEW, isOwn ? DEFENSE : ATTACK);
    }
  }

  onRetreat(): void {
    // Unlike the other buttons this one does not wait for the countdown. Once the troop has left,
    // _onMove closes the view.
    retreat();
  }
}
