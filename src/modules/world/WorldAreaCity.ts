/*
 * Fills the panel of a city and decides which of its five buttons the player may use. What the
 * table knows is shown at once; the server's answer is then kept in _data, and each later change
 * goes through _refresh, which redraws rows and buttons from it. Until that answer has come _data
 * is null, so the handlers that need it do nothing. Taps either open another screen or send a
 * request, and the answers to those come back through the handlers at the end of the class.
 */
import { Account } from '@/cache/account/Account';
import { CDManager } from '@/cache/role/CDManager';
import { ask } from '@/core/common/ask';
import { tellWhileOff } from '@/core/common/tellWhileOff';
import { EventEnum } from '@/core/enum/EventEnum';
import { CDTimeEnum } from '@/core/enum/GameEnum';
import { COUNTRY_TYPE } from '@/core/enum/TypeEnum';
import { ViewShowType } from '@/core/enum/ViewEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { AudioMgr } from '@/core/manager/AudioMgr';
import { UIManager } from '@/core/manager/UIManager';
import { Label, ref, withCommas } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { StaticData } from '@/static_data/StaticData';
import { CCUtil } from '@/utils/CCUtil';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { getText } from '@/utils/getText';
import { inform, informOf } from '@/utils/inform';
import { levelText } from '@/utils/levelText';
import { warn } from '@/utils/warn';
import { postOf } from './postOf';
import { WorldAreaPanel } from './WorldAreaPanel';

/**
 * These numbers are part of the node names, btn_1 to btn_5, so they must match the prefab.
 */
const [ENTER, MOVE_IN, DEVELOP, ATTACK, DOOR] = [1, 2, 3, 4, 5];
/** Up to this level the guide explains what a player lacks who may not move in yet. */
const GUIDE_LEVEL = 80;
/** Largest number of simultaneous battles for an area. */
const MAX_BATTLES = 2;

/** The panel of a city: the player enters it, moves his own city there, develops it or fights for it. */
export class WorldAreaCity extends WorldAreaPanel {
  private _coolDown = ref(Label, 'bg/cool_down');

  override onLoad(): void {
    this.hear(Protocol.S_2_C_WORLD_AREA_INFO, this._onAreaInfo);
    this.hear(Protocol.S_2_C_CITY_DOOR, this._onDoor);
    this.on(EventEnum.ON_WORLD_DEV_SUCESS, this._onDeveloped);
    this.on(EventEnum.ON_WORLD_MOVE_IN, this._onMoved);
    super.onLoad();
    this._wire(ENTER, 'world.enter', this._enter);
    this._wire(MOVE_IN, 'world.moveIn', this._moveIn);
    this._wire(DEVELOP, 'world.develop', this._develop);
    this._wire(ATTACK, 'world.attack', this._attack);
    this._wire(DOOR, 'world.openDoor', this._turnDoor);
    // The button can be missing from the prefab; _wire and _setButton allow for that too.
    const moveIn = this._button(MOVE_IN);
    if (moveIn) {
      tellWhileOff(moveIn, () => this._sayWhyNot());
    }
    // Only the home city's panel runs the timer. Elsewhere the label stays hidden, as _showPlace
    // has left it.
    if (this._isHome) {
      this.schedule(() => this._showCoolDown(), 1);
    }
  }

  /**
   * Runs at the start and again after each development; the answer arrives in _onAreaInfo.
   */
  protected override _load(): void {
    const { ident } = this._jsonData;
    this.watch(Protocol.C_2_S_WORLD_AREA_INFO, { world_area_id: ident });
  }

  /**
   * Called from the base class's onLoad, before any answer. Entering needs no server data and
   * stays possible; moving in is visible but off, and the other three are hidden until
   * _showButtons has decided on them.
   */
  protected override _showPlace(): void {
    super._showPlace();
    this._coolDown.node.active = false;
    this._setButton(MOVE_IN, true, false);
    for (const hidden of [DEVELOP, ATTACK, DOOR]) {
      this._setButton(hidden, false);
    }
    this._arrange();
  }

  // Display

  private _refresh(): void {
    const { _data: data, _jsonData: row } = this;
    // A development can be reported before the first answer has come.
    if (!data) {
      return;
    }
    const { types } = StaticData.instance;
    // The same order as the options of DEV_DIRECT in DEV_OPTIONS.
    const [business, produce, military] = data.dev_val;
    const nobody = getText('world.nocityfeature');
    // Stands in for an unknown country, an empty corps name, and the level of a corps when the id
    // is 0.
    this._showInfo([
      ['world.SubordinateForces', types.getCountryTypeById(this._country)?.name ?? nobody],
      ['world.level', levelText(row.maxLevel)],
      ['world.corps', data.legion_name || nobody],
      ['world.corpsLevel', data.legion_id ? levelText(data.legion_lvl) : nobody],
      ['world.prosperity', whole(data.prosperity)],
      ['world.weekProsperity', `+${whole(data.week_prosperity)}`],
      ['world.dev.business', whole(business)],
      ['world.dev.produce', whole(produce)],
      ['world.dev.military', whole(military)],
      ['world.door', getText(data.is_open ? 'world.doorOpen' : 'world.doorClosed')],
    ]);
    this._showButtons(data);
  }

  private _showButtons({ legion_id, is_open }: Answers['S_2_C_WORLD_AREA_INFO']): void {
    const { attackable, initCountryType: country } = this._jsonData;
    // Attacking needs a leader whose corps does not hold the city, the door one whose corps does,
    // so the two buttons are never shown together.
    const { isLeader, holds } = postOf(legion_id);
    // Goes by the country in the table, not by _country: what the world data says about the
    // present owner does not change who may move in.
    const isWelcome = [COUNTRY_TYPE.NEUTRAL, Account.get().role.countryId].includes(country);
    this._setButton(MOVE_IN, true, isWelcome && !this._isHome);
    this._setButton(DEVELOP, this._isHome);
    this._setButton(ATTACK, isLeader && !holds && attackable !== 0);
    this._setButton(DOOR, isLeader && holds);
    const door = this._button(DOOR);
    if (door) {
      CCUtil.btnName(door, getText(is_open ? 'world.closeDoor' : 'world.openDoor'));
    }
    // Has to come last, since the widths depend on which buttons are shown.
    this._arrange();
  }

  /**
   * One call for each line of buttons. On a background 372 wide the room is 332: two shown buttons
   * get (332 + 10) / 2 - 10 = 161 each, three get 104, and a single one takes it all.
   */
  private _arrange(): void {
    this._alignButtons(ENTER, ATTACK);
    this._alignButtons(MOVE_IN, DEVELOP, DOOR);
  }

  private _showCoolDown(): void {
    const seconds = CDManager.instance.getCDTime(CDTimeEnum.DEVELOP);
    this._coolDown.node.active = seconds > 0;
    this._coolDown.text = `${getText('world.dev.coolTime')} ${DateTimeUtil.downTime(seconds)}`;
  }

  private get _isHome(): boolean {
    return Account.get().role.worldAreaId === this._jsonData.ident;
  }

  /**
   * The table wins if it names a country. With 0 there, the loaded world data decides, and 0
   * remains if that has no entry either.
   */
  private get _country(): number {
    const { initCountryType, ident } = this._jsonData;
    return initCountryType || (Account.get().role.world.getDataByID(ident)?.countroy ?? 0);
  }

  // Buttons

  private _enter(): void {
    AudioMgr.instance.playSfx('36-Inbound.mp3');
    this._showArea(this._jsonData.ident, 1);
  }

  private _showArea(area: number, page: number): void {
    const { AREA_MAP_VIEW } = ViewModule;
    UIManager.instance.show(AREA_MAP_VIEW, ViewShowType.REPLACE_ALL, undefined, area, page);
  }

  /**
   * The order of the checks matters: home first, then the required campaign instance, and only for
   * those who have not passed it the explanation. Level 80 still gets the guide, level 81 the text
   * from the table. The country is not checked here; for that _showButtons turns the button off.
   */
  private _moveIn(): void {
    const { ident, premiseCampaignId, moveCondition } = this._jsonData;
    const { role } = Account.get();
    AudioMgr.instance.playSfx('35-Settle.mp3');
    if (this._isHome) {
      inform('world.alrealyInTheCity');
    } else if (role.campaign.isPassInstance(premiseCampaignId)) {
      ask(
        Protocol.C_2_S_AREA_MOVECITY,
        {
          area_id_R: role.worldAreaId,
          area_id_D: ident,
        },
        Protocol.S_2_C_MOVEIN_RES,
      );
    } else if (role.level <= GUIDE_LEVEL) {
      UIManager.instance.open(ViewModule.MOVE_CITY_GUIDE_VIEW);
    } else {
      informOf(moveCondition);
    }
  }

  /**
   * Gives the reasons for which _showButtons turns the button off. Before the first answer it is
   * off as well, but then no reason is known and nothing is said.
   */
  private _sayWhyNot(): void {
    if (this._isHome) {
      inform('world.alrealyInTheCity');
    } else if (this._data) {
      inform('world.foreign');
    }
  }

  private _develop(): void {
    AudioMgr.instance.playSfx('34-Develop.mp3');
    if (this._data) {
      // Hands over the panel's own object, not a copy, so anything written into it shows here at
      // the next _refresh.
      UIManager.instance.open(ViewModule.WORLD_DEV, this._data);
    }
  }

  private _attack(): void {
    const { ident } = this._jsonData;
    AudioMgr.instance.playSfx('33-Attack1.mp3');
    // An area without an entry has no battles. One running battle still allows a second; with two
    // the request is not sent.
    const battles = Account.get().role.corpBattle.allCorpBattles.get(ident) ?? 0;
    if (battles >= MAX_BATTLES) {
      warn('corp.battle.text7');
      return;
    }
    this._declareBattle();
  }

  private _turnDoor(): void {
    if (this._data) {
      // opType carries the door's present state, not the wanted one: an open door sends 1.
      const turn = { world_area_id: this._jsonData.ident, opType: this._data.is_open };
      ask(Protocol.C_2_S_CITY_DOOR, turn, Protocol.S_2_C_CITY_DOOR);
    }
  }

  // Answers

  /** The id in the answer has one byte only: whatever comes is meant for this panel. */
  private _onAreaInfo(info: Answers['S_2_C_WORLD_AREA_INFO']): void {
    this._data = info;
    this._refresh();
  }

  private _onDoor({ ret }: Answers['S_2_C_CITY_DOOR']): void {
    if (ret === 0 && this._data) {
      // Of the answer only the result is used, so the state is flipped here, 1 to 0 or 0 to 1.
      // This relies on is_open being one of the two.
      this._data.is_open = 1 - this._data.is_open;
      this._refresh();
    }
  }

  /** The prosperity has risen as well. */
  private _onDeveloped(): void {
    // Redraws from the data at hand first; the new prosperity follows with the answer to _load.
    this._refresh();
    this._load();
  }

  /**
   * Arrives as an event, not through hear. Success leads into the new city, on the page the server
   * names; with any other result the panel stays as it is.
   */
  private _onMoved({ res, area_id, area_page }: Answers['S_2_C_MOVEIN_RES']): void {
    if (res === 0) {
      this._showArea(area_id, area_page);
      inform('battelfailed.dialog.text47');
    }
  }
}

/** Prosperity and development grow by fractions on some servers. */
const whole = (value: number): string => withCommas(Math.floor(value));
