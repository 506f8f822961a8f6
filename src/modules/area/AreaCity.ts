/*
 * Shows the window of one city and carries out what the player can do there. `init` stores the
 * map's record and sorts the city into own, allied or enemy, which decides the buttons wired in
 * `onLoad`. The details arrive later from the server, so `_redraw` works with and without
 * `_cityData`; both the details and fresh map records lead back to it. Requests are built from the
 * stored area, page and record.
 */
import { Account } from '@/cache/account/Account';
import { VexaPath } from '@/config/VexaPath';
import { ask } from '@/core/common/ask';
import { addFrame } from '@/core/common/CommonFirstUIItem';
import { View } from '@/core/common/View';
import { CropsPositionEnum, CropsStateEnum } from '@/core/enum/CropsEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { AudioMgr } from '@/core/manager/AudioMgr';
import { UIManager } from '@/core/manager/UIManager';
import { Button, Label, Node, prefabRef, ref, refs, Sprite } from '@/engine';
import { writeLetter } from '@/modules/mail/writeLetter';
import { PLACE_ACTIONS } from '@/modules/main_city/menuActions';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { AreaInfo } from '@/network/protocol/ProtocolArea';
import { isPeaceful } from '@/rules/areas';
import { parseColor } from '@/static_data/color';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { CCUtil } from '@/utils/CCUtil';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { Formula } from '@/utils/Formula';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { isSameArea } from '@/utils/isSameArea';
import { MessageBox } from '@/utils/MessageBox';
import { plainText } from '@/utils/plainText';
import { warn, warnOf } from '@/utils/warn';
import { AreaCityType } from './AreaCityType';
import { pictureOfSkin } from './CityShapeItem';
import { canMarch } from './canMarch';
import { protectionLeft, startProtection } from './cityProtection';

const { SELFCITY, ALLYCITY, ENEMYCITY } = AreaCityType;
const MAIL_LEVEL = 80;
/** Level from which lords can conquer each other. */
const CONQUEST_LEVEL = 120;

/** The facts about a city, by the names of their rows. */
const FACTS = {
  name: 'area.mastername',
  level: 'area.citylvl',
  state: 'area.personStatus',
  protect: 'area.protectTime',
  owner: 'area.owner',
} as const;

/** The city of a lord on the area map: who lives there, and what the player can do about it. */
export class AreaCity extends View {
  _commonFirstUI = prefabRef();
  _btns = refs(Button);

  private _bg = ref(Node, 'bg');
  private _info = ref(Node, 'mid_parent/top_info/infoLayout');
  private _enemy = ref(Label, 'mid_parent/left_info/enemy');
  private _city = ref(Sprite, 'mid_parent/left_info/city');
  private _flag = ref(Sprite, 'mid_parent/left_info/flag');
  private _generalIcon = ref(Sprite, 'mid_parent/left_info/generalIcon');
  private _shuchens = ref(Label, 'mid_parent/shuchens_parent/sc_1');

  /**
   * Set by `init`, and replaced in `_renew` when a newer record of the same lord arrives.
   */
  private _data!: AreaInfo;
  private _areaId = 0;
  private _pageId = 0;
  private _cityType = SELFCITY;
  /**
   * Null until the server has answered `_askForDetails`; whoever reads it needs a fallback for
   * that time.
   */
  private _cityData: Answers['S_2_C_AREA_ZONE_INFO'] | null = null;
  private _isCounting = false;

  override init(data: AreaInfo, areaId: number, pageId: number): void {
    const { countryId, accName } = Account.get().role;
    this._data = data;
    this._areaId = areaId;
    this._pageId = pageId;
    // The country decides first; the name is compared only for lords of the player's own country.
    if (data.country_type !== countryId) {
      this._cityType = ENEMYCITY;
    } else {
      this._cityType = data.playerName === accName ? SELFCITY : ALLYCITY;
    }
  }

  override onLoad(): void {
    super.onLoad();
    this.hear(Protocol.S_2_C_AREA_ZONE_INFO, this._onDetails);
    this.hear(Protocol.S_2_C_AREA_REQUEST_PARTLOAD, this._onPage);
    this.hear(Protocol.S_2_C_CONQUER_RES, this._askForDetails);
    this.hear(Protocol.S_2_C_KICK_PLAYER, this._onKicked);
    this.on(EventEnum.ON_CITY_INFO_CHANGE, this._onCityChange);
    this._addFrame();
    // Comes before the first redraw, because `_checkButtons` adjusts the `active` flags that are
    // set here.
    this._wireButtons();
    this._redraw();
  }

  override start(): void {
    // The handlers are registered in `onLoad`, before this request goes out, so the answer finds
    // them. Until then the window shows the map's record.
    this._askForDetails();
  }

  /** Updates the city's look, which another window may have changed. */
  override onRestart(): void {
    this._redraw();
  }

  private _addFrame(): void {
    const frame = addFrame(this._bg, this._commonFirstUI);
    frame.title = getText('area.title');
    frame.closeFun = () => this.disposeSelf();
  }

  private _wireButtons(): void {
    const actions = this._actions();
    this._btns.forEach((button, index) => {
      // Buttons and actions are matched by position, and null hides a button. The lists need the
      // same length: an index past the end would give undefined, which is not null, and leave a
      // visible button without an action.
      const action = actions[index];
      button.node.active = action !== null;
      if (action) {
        CCUtil.btnName(button, getText(action[0]));
        // The target `this` is needed because most actions are methods passed without being bound
        // to the window.
        button.node.on('click', action[1], this);
      }
    });
  }

  /** Labels and actions of the buttons, in their order. */
  private _actions(): readonly (readonly [label: string, run: () => void] | null)[] {
    // Positions matter beyond this list: `_checkButtons` takes the third button for the attack on
    // an enemy and the fourth for the conquest of an ally.
    switch (this._cityType) {
      case SELFCITY:
        return [
          ['area.changeShape', () => UIManager.instance.open(ViewModule.AREA_CITY_CHANGE_SKIN)],
          ['area.changeFlag', this._changeFlag],
          ['area.enter', PLACE_ACTIONS.mainCityBtn],
          null,
          ['area.feudatory', this._showVassals],
        ];
      case ALLYCITY:
        // Whether kicking and conquering are offered is decided once, when the window loads; later
        // redraws do not bring these buttons back.
        return [
          null,
          this._mayKick() ? ['area.kickPlayer', this._askToKick] : null,
          ['area.mail', this._writeMail],
          this._areaId === Account.get().role.worldAreaId ? ['area.conquer', this._conquer] : null,
          null,
        ];
      default:
        return [null, null, ['area.attack', this._attack], null, null];
    }
  }

  // The server

  private _askForDetails(): void {
    this.watch(Protocol.C_2_S_AREA_CITYINFO, {
      world_area_id: this._areaId,
      area_zone_index: this._pageId,
      zone_index: this._data.seq_no,
      player_name: this._data.playerName,
    });
  }

  private _onDetails(details: Answers['S_2_C_AREA_ZONE_INFO']): void {
    this._cityData = details;
    this._redraw();
  }

  /** The map below has asked for its cities again. */
  private _onPage({ area_id, part_id, areaInfos }: Answers['S_2_C_AREA_REQUEST_PARTLOAD']): void {
    this._renew(area_id, part_id, areaInfos);
  }

  private _onCityChange({ area_id, area_page, area_info }: Answers['S_2_C_AREA_ZONE_ADD']): void {
    this._renew(area_id, area_page, [area_info]);
  }

  /** Follows the news of the lord whom the player has chosen. Another one may have moved into his place. */
  private _renew(areaId: number, page: number, cities: readonly AreaInfo[]): void {
    const { seq_no, playerName } = this._data;
    const city = cities.find((one) => one.seq_no === seq_no && one.playerName === playerName);
    // The slot number and the name are not enough: the message may be about another page or area,
    // so both have to match as well.
    if (city && page === this._pageId && isSameArea(areaId, this._areaId)) {
      // The new record goes through `startProtection` before it replaces the old one, since the
      // redraw below asks `protectionLeft` about it.
      startProtection(city);
      this._data = city;
    }
    this._redraw();
  }

  // Drawing

  private _redraw(): void {
    const { _data: city, _cityData: details } = this;
    this._setFact('name', city.playerName);
    // The level from the details wins over the one in the map's record, which serves until they
    // arrive.
    this._setFact('level', details?.charac_lvl ?? city.owner_lvl);
    // `||` instead of `??`, because an empty name also means that the city has no master.
    this._setFact('owner', details?.master_info.majesty_name || getText('area.nobody'));
    this._showState();
    this._showProtection();
    this._shuchens.text = this._vassals.join('、') || getText('area.nobody');
    this._showPictures();
    this._checkButtons();
  }

  private get _vassals(): string[] {
    const entries = this._cityData?.master_info.master_name_infos ?? [];
    // Entries with an empty name are dropped, so they leave no stray separators in the joined
    // text.
    return entries.map(({ feudatory_name }) => feudatory_name).filter(Boolean);
  }

  /**
   * Writes a row only if both of its labels exist. Returns the label of the value, so that
   * `_showState` can colour it, or null if there is none.
   */
  private _setFact(fact: keyof typeof FACTS, value: string | number): Label | null {
    const row = this._info.find(fact);
    const name = row?.find('leftLabel')?.getComponent(Label);
    const label = row?.find('rightLabel')?.getComponent(Label) ?? null;
    if (name && label) {
      name.text = `${getText(FACTS[fact])}：`;
      label.text = value;
    }
    return label;
  }

  private _showState(): void {
    const count = this._data.attackVal;
    // Both ends of a range belong to it, and the first range that contains the count wins. If none
    // does, the row keeps its former text.
    const state = Object.values(StaticData.instance.types.getTypesByKey('AttackCount')).find(
      ({ minAttackCount, maxAttackCount }) => minAttackCount <= count && count <= maxAttackCount,
    );
    const label = state && this._setFact('state', state.name);
    if (label) {
      label.node.color = parseColor(state.color);
    }
  }

  private get _isPeaceful(): boolean {
    return isPeaceful(bandOf(this._areaId));
  }

  /** Once it has counted, the protection ends at zero and not in words. */
  private _showProtection(): void {
    const seconds = protectionLeft(this._data);
    const isShown = this._isCounting || seconds > 0;
    const state = getText(this._isPeaceful ? 'area.peaceful' : 'area.canAttack');
    this._setFact('protect', isShown ? DateTimeUtil.downTime(seconds) : state);
    // The first call that finds time left starts the timer. From then on `_isCounting` keeps the
    // countdown visible and stops further redraws from starting a second timer.
    if (isShown && !this._isCounting) {
      this._isCounting = true;
      this.schedule(() => this._showProtection(), 1);
    }
  }

  private _showPictures(): void {
    const { country_type: country, city_skin } = this._data;
    showAsyncImage(this._city, pictureOfSkin(city_skin));
    // For country 0 no flag is loaded, and the sprite stays as it is.
    if (country !== 0) {
      showAsyncImage(this._flag, `${VexaPath.COMMAND_UI}ui_d_828_${country}`);
    }
    // The zeros only let the destructuring work before the details are there; the `&&` below then
    // skips the portrait.
    const { img_type = 0, img_id = 0 } = this._cityData ?? {};
    const portrait = this._cityData && Formula.generalIcon(img_type, img_id);
    if (portrait) {
      showAsyncImage(this._generalIcon, portrait);
    }
  }

  private _checkButtons(): void {
    const { role } = Account.get();
    const [, , third, fourth] = this._btns;
    if (this._cityType === ALLYCITY) {
      // `&&=` can only hide the button: one without an action stays hidden at any level, and one
      // hidden for a low level stays so while the window is open.
      fourth.node.active &&= role.level >= CONQUEST_LEVEL;
      // A lord who already serves the player cannot be chosen again. Before the details arrive the
      // button can be pressed, but `_conquer` then returns at once.
      fourth.interactable = this._cityData?.master_info.majesty_name !== role.accName;
    } else if (this._cityType === ENEMYCITY) {
      this._enemy.text = getText('area.enemy');
      third.node.active = !this._isPeaceful;
    }
  }

  // Friends

  private _showVassals(): void {
    // The list comes from the details, so it is empty if the player is faster than the server.
    UIManager.instance.open(ViewModule.AREA_VASSALS_VIEW, this._vassals);
  }

  private _changeFlag(): void {
    UIManager.instance.open(ViewModule.AREA_CITY_CHANGE_FLAG, this._data.flagName);
  }

  private _writeMail(): void {
    if (Account.get().role.level < MAIL_LEVEL) {
      // `warnOf` gets finished words, here the number 80 joined to a text, whereas `warn` gets the
      // key of a text.
      warnOf(MAIL_LEVEL + getText('tavern.hint.text2'));
      return;
    }
    writeLetter(this._data.playerName);
  }

  /** Whether the player is an officer of the corps that holds the area, and can remove lords. */
  private _mayKick(): boolean {
    const { cropsId, cropsState, positionId } = Account.get().role.crops;
    // The holder is known from the window of the map. If that is not open, the result is
    // undefined, which equals no real corps id.
    const holder = UIManager.instance.getView(ViewModule.AREA_MAP_VIEW)?.cityData?.legion_id;
    const isLeader = [CropsPositionEnum.LEADER, CropsPositionEnum.DEPUTY_LEADER].includes(
      positionId,
    );
    return cropsState === CropsStateEnum.CROPS && holder === cropsId && isLeader;
  }

  private _askToKick(): void {
    const { playerName: player_name } = this._data;
    // Only the question gets the name through `plainText`; the request below sends it unchanged,
    // as the server has to recognise it.
    const question = getText('area.kick.question', plainText(player_name));
    MessageBox.Show(question, '', () => {
      ask(
        Protocol.C_2_S_KICK_PLAYER,
        { area_id: this._areaId, player_name },
        Protocol.S_2_C_KICK_PLAYER,
      );
    });
  }

  private _onKicked({ ret }: Answers['S_2_C_KICK_PLAYER']): void {
    if (ret === ServerRetEnum.SUCCESS) {
      // The name is taken from the stored record before the window closes. After a refusal the
      // window stays open.
      inform('area.kick.done', this._data.playerName);
      this.disposeSelf();
    } else {
      warn('area.kick.refused');
    }
  }

  private _conquer(): void {
    // The level of the lord, which is checked below, is known only from the details.
    if (!this._cityData) {
      return;
    }
    void AudioMgr.instance.playSfx('33-Attack1.mp3');
    // `canMarch` receives this function too, so it has to be complete in itself. It reads `_data`
    // when it runs and thus sends the newest record.
    const conquer = () => {
      Connection.get().send(Protocol.C_2_S_CONQUER_CHARAC, {
        area_id: this._areaId,
        page_id: this._pageId,
        seq_no: this._data.seq_no,
        player_name: this._data.playerName,
      });
      this.disposeSelf();
    };
    // The lord needs the level as well as the player: 119 is refused, 120 passes.
    if (this._cityData.charac_lvl < CONQUEST_LEVEL) {
      warn('area.error.txt01');
    } else if (canMarch(conquer)) {
      conquer();
    }
  }

  // Enemies

  private _attack(): void {
    const attack = () => {
      const { playerName: attacked_name } = this._data;
      ask(Protocol.C_2_S_REQUEST_BATLE_PVP, { attacked_name }, [
        Protocol.S_2_C_BATTLE_RES,
        Protocol.S_2_C_BATTLE_FAILED,
      ]);
    };
    // Checked at the click, since protection can begin or end while the window is open.
    if (protectionLeft(this._data) > 0) {
      warn('area.protectTime');
    } else if (canMarch(attack)) {
      // Compares the highest levels of the two areas, not the areas themselves: different areas
      // with the same `maxLevel` can fight each other. An area without a row counts as 0.
      if (bandOf(this._areaId) === bandOf(Account.get().role.worldAreaId)) {
        attack();
      } else {
        warn('area.extra.text_1');
      }
    }
  }
}

/** The levels for which an area is. */
const bandOf = (areaId: number): number =>
  StaticData.instance.worldMap.getItemById(areaId)?.maxLevel ?? 0;
