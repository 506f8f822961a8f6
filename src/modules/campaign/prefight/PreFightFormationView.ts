/*
 * Builds a board with the player's armies on the left and the enemy's on the right, and lets
 * generals be moved between places before the attack. Opening stores the data, and the board is
 * built once the background picture has loaded or failed. After that, the chosen formation id
 * decides which places are open and who stands on them. Moving a general only sends a request; the
 * board is redrawn when a change event arrives. Armies of the player are recycled through a pool.
 * The attack button leads to the team screen or to the request that suits the type of campaign.
 */
import { Account } from '@/cache/account/Account';
import type { FormationData } from '@/cache/Formation';
import { VexaConfig } from '@/config/VexaConfig';
import { UIView } from '@/core/common/UIView';
import { CommonConfig } from '@/core/config/CommonConfig';
import { AttackLogicEnum, CampaignTypeEnum, NpcTypeEnum } from '@/core/enum/CampaignEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { InteractionStateEnum } from '@/core/enum/GameEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { AudioMgr } from '@/core/manager/AudioMgr';
import { UIManager } from '@/core/manager/UIManager';
import { instantiate, Label, Layer, Node, prefabRef, ref, ScrollView, Sprite } from '@/engine';
import { Entrance } from '@/modules/battle/Entrance';
import { takeOut } from '@/modules/formation/takeOut';
import { seatAt } from '@/modules/pre_fight/boardSeats';
import { CopyFormationList } from '@/modules/pre_fight/CopyFormationList';
import { CopyGeneralList } from '@/modules/pre_fight/CopyGeneralList';
import { FormationArmy } from '@/modules/pre_fight/FormationArmy';
import { FormationCell } from '@/modules/pre_fight/FormationCell';
import { FormationEnemyInfo } from '@/modules/pre_fight/FormationEnemyInfo';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { ordersForAttack } from '@/rules/campaignFights';
import type { MapObjectRow, MapTroopRow } from '@/static_data/InstanceMap';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { informOf } from '@/utils/inform';
import { warn } from '@/utils/warn';
import { AttackLogic } from '../AttackLogic';
import type { FightPlace } from './FightPlace';
import {
  ATTACK_SOUND,
  fight,
  fightElite,
  fightFront,
  fightHard,
  isReportWanted,
  refreshAchievements,
} from './fightRequests';
import { GeneralCarrier } from './GeneralCarrier';
import { isUsedUp } from './waysToFight';

const { HARD, SKILL_ACTIVITY, SHI_BING, ELITE } = CampaignTypeEnum;
/** Level from which confidants stand behind the generals. */
const BEAUTY_LEVEL = 140;
/**
 * Seats are counted from 1, as in the names of the markers and in the formation tables.
 */
const SEATS = Array.from({ length: CommonConfig.GENERAL_SEAT_COUNT }, (_, index) => index + 1);
const LAND = 'ui/scenes/prefight/land';
/** An army stands a little above the middle of its place. */
const ARMY_Y = 10;
const ARMY_SCALE = 1.16;
/** Farther armies stand behind nearer ones: above the lowest file, in pixels. */
const BOARD_DEPTH = 400;
/** Seconds until a place appears, for each pixel from the middle. */
const DELAY_PER_PIXEL = 0.0004;
/** Seconds until the list of generals opens. */
const LIST_DELAY = 0.5;
/** Drawing order above the ground with its armies. */
const NODE_INDEX = { FORMATION_LIST: 20, GENERAL_LIST: 21, FIGHT_BTN: 22 };

type Armies = Map<number, FormationArmy>;

/** The player's formation against the enemy's: here he puts his generals into place before he attacks. */
export class PreFightFormationView extends UIView {
  _cellPrefab = prefabRef();
  _armyPrefab = prefabRef();
  _enemyPrefab = prefabRef();

  private _bg = ref(Sprite, 'bg');
  private _board = ref(Node, 'board');
  /** Draws the names of all armies above their men. */
  private _plates = ref(Layer, 'plates');
  private _carrier = ref(GeneralCarrier, '.');
  private _powerLb = ref(Label, 'power_label');
  private _beautyBtn = ref(Node, 'beauty_btn');
  private _fightBtn = ref(Node, 'fight_btn');
  private _cost = ref(Node, 'fight_btn/cost');
  private _costLb = ref(Label, 'fight_btn/cost/value');
  private _formationList = ref(CopyFormationList, 'formation_list_ui');
  private _generalList = ref(CopyGeneralList, 'general_list_ui');
  private _heads = ref(ScrollView, 'general_list_ui/svList');

  private _campaignObj!: FightPlace;
  private _npcInfo!: MapObjectRow;
  private _troopInfo!: MapTroopRow;
  /**
   * Server data of this enemy. It may be missing at opening and is replaced by each later answer
   * about him.
   */
  private _data: Answers['S_2_C_INSTANCE_NPCINFO'] | null = null;

  /**
   * The formation shown and edited here. It starts as the player's default and changes with the
   * list of formations.
   */
  private _curFormationId = 0;
  /** Cells by place, 1 to 9. */
  private readonly _leftCellMap = new Map<number, FormationCell>();
  private readonly _rightCellMap = new Map<number, FormationCell>();
  /**
   * Armies now standing on the board, by seat. Empty seats have no entry.
   */
  private readonly _leftArmyMap: Armies = new Map();
  private readonly _rightArmyMap: Armies = new Map();
  /**
   * Armies taken off the board and kept for the next seat that needs one. They have no parent
   * while they wait here.
   */
  private readonly _leftArmyPool: FormationArmy[] = [];
  /** The generals for whom the player's armies were last drawn, by their seats. */
  private readonly _seated = new Map<number, number>();
  /** The player's open places, in the order of the seats. */
  private _canDoItems: readonly FormationCell[] = [];

  override init(
    place: FightPlace,
    npc: MapObjectRow,
    troop: MapTroopRow,
    data: Answers['S_2_C_INSTANCE_NPCINFO'] | null = null,
  ): void {
    this._campaignObj = place;
    this._npcInfo = npc;
    this._troopInfo = troop;
    this._data = data;
  }

  override start(): void {
    super.start();
    this.hear(Protocol.S_2_C_INSTANCE_NPCINFO, this._onInstanceNpcInfo);
    const orders = ordersForAttack(this._campaignObj.type);
    this._cost.active = orders > 0;
    this._costLb.text = orders;
    this._curFormationId = Account.get().role.formation.defaultID;
    this._beautyBtn.active = Account.get().role.level >= BEAUTY_LEVEL;
    UIManager.instance.showLoadingRing();
    // The board is not built yet when start ends. Until _onloadBg runs, the loading ring stays up
    // and the maps of cells are empty.
    this.scheduleOnce(() => this._showBg());
  }

  override onDestroy(): void {
    super.onDestroy();
    // Needed when the view is closed before the land has loaded; otherwise the ring would remain.
    UIManager.instance.hideLoadingRing();
    // Armies in the pool hang on no parent, so they do not go down with this view and have to be
    // destroyed one by one.
    for (const army of this._leftArmyPool) {
      army.node.destroy();
    }
  }

  /** The screen below asks after every fight. */
  private _onInstanceNpcInfo(info: Answers['S_2_C_INSTANCE_NPCINFO']): void {
    const isHere = info.instance_id === this._campaignObj.ident;
    // The id is text or number in the map data but a number in the answer, so it is converted
    // before comparing. Answers about other enemies are ignored.
    if (isHere && info.npc_id === Number(this._npcInfo.ident)) {
      this._data = info;
    }
  }

  // Building

  private _showBg(): void {
    const build = () => this._onloadBg();
    // The same function serves success and failure, so a missing picture does not keep the board
    // from being built.
    showAsyncImage(this._bg, LAND, build, build);
  }

  private _onloadBg(): void {
    UIManager.instance.hideLoadingRing();
    // These handlers work on the cells and armies, so they are attached only now that the board is
    // about to be built.
    this.on(EventEnum.GENERAL_FORMATION_GENERAL_CHANGE, this._changeGernalUpdate);
    this.on(EventEnum.GENERAL_UPDATE, this._onGeneralUpdate);
    this.on(EventEnum.GENERAL_BEAUTY_FORMATION_BATTLE, this._updateFormationInfo);
    // The order matters: the cells must exist before they can be opened or closed, and before
    // armies can be placed at their positions.
    this._initFormationCell();
    this._setFromation();
    this._setFromationGenerals();
    this._showEnemyInfo();
    this._formationList.node.zIndex = NODE_INDEX.FORMATION_LIST;
    this._formationList.changeFormationCallback = (id) => this._changeFormation(id);
    this._generalList.node.zIndex = NODE_INDEX.GENERAL_LIST;
    this._fightBtn.zIndex = NODE_INDEX.FIGHT_BTN;
    this._carrier.begin({
      // Passed as a function because _setFromation replaces the array whenever the formation
      // changes.
      places: () => this._canDoItems,
      makeRoom: () => this._generalList.closeListUI(),
      // Decides whether a movement scrolls the list of heads. It must be flat enough and the list
      // must have room to scroll. With a straightness of 2, moving 30 across and 10 down counts
      // (30 >= 20), while 15 across and 10 down does not.
      scrolls: ({ x, y }) => {
        const { straightness, maxOffset } = this._heads;
        return Math.abs(x) >= Math.abs(y) * straightness && maxOffset.x > 0;
      },
      drop: (general, cell) => this._drop(general, cell),
    });
    this._enter();
  }

  /** Cells and the enemy's armies take the places that the prefab marks by "l_1" to "l_9" and "r_1" to "r_9". */
  private _initFormationCell(): void {
    const enemy = StaticData.instance.formation.getItemById(this._troopInfo.formationId);
    for (const seat of SEATS) {
      this._addCell(this._leftCellMap, `l_${seat}`, seat);
      const right = this._addCell(this._rightCellMap, `r_${seat}`, seat);
      // Only the cell is mirrored. The army is added to the board and not to the cell, so it does
      // not inherit the flip.
      right.scaleX = -1;
      // The enemy's cells open wherever his formation has a place. Without a known formation the
      // right side stays empty.
      if (enemy?.new_location[seat] !== undefined) {
        this._addEnemy(seat, right);
      }
    }
  }

  private _addCell(cells: Map<number, FormationCell>, name: string, seat: number): Node {
    const node = instantiate(this._cellPrefab);
    const mark = this._board.find(name);
    const cell = node.getComponent(FormationCell);
    // The marker only lends its position and is then removed. A seat without a marker gets no
    // entry in the map, and later steps pass it over.
    if (mark && cell) {
      cell.seat = seat;
      node.position = mark.position;
      mark.destroy();
      this._board.addChild(node);
      cells.set(seat, cell);
    }
    return node;
  }

  private _addEnemy(seat: number, cell: Node): void {
    const opened = cell.getComponent(FormationCell);
    const army = instantiate(this._armyPrefab).getComponent(FormationArmy);
    const troop = this._getArmyInfo(seat);
    // The cell opens even if no troop stands on this seat, because the place belongs to the
    // enemy's formation either way.
    if (opened) {
      opened.state = InteractionStateEnum.ENABLE;
    }
    if (army && troop) {
      this._place(army, seat, cell);
      army.updateEnemySoliers(troop.generalId, troop.soldierId);
      this._rightArmyMap.set(seat, army);
    }
  }

  private _getArmyInfo(seat: number): MapTroopRow['Army'][number] | undefined {
    // Troops carry their seat in location; their index in the list says nothing about where they
    // stand.
    return this._troopInfo.Army.find(({ location }) => location === seat);
  }

  /** Stands an army on a cell. Nearer ones are larger, and stand before the others. */
  private _place(army: FormationArmy, seat: number, cell: Node): void {
    const { node } = army;
    army.plates = this._plates;
    node.setPosition(cell.x, cell.y + ARMY_Y);
    army.size = seatAt(seat).scale * ARMY_SCALE;
    // The drawing order falls as the height rises. A cell at y 120 gives 280, one at y -60 gives
    // 460, so the lower army is drawn over the higher one.
    this._board.addChild(node, Math.round(BOARD_DEPTH - cell.y));
  }

  private _showEnemyInfo(): void {
    const node = instantiate(this._enemyPrefab);
    const panel = node.getComponent(FormationEnemyInfo);
    if (panel) {
      // The panel gets its data before its node joins the tree.
      panel.campaignInfo = this._campaignObj;
      panel.troopInfo = this._troopInfo;
      this.node.addChild(node);
    }
  }

  /** The land comes closer, then places and troops appear from the middle outwards. */
  private _enter(): void {
    const entrance = new Entrance();
    entrance.bring(this._bg.node, { y: 0 }, 0, 0.35);
    for (const node of this._board.children) {
      // The distance counts to both sides alike: a node at x 300 or -300 waits 0.1 + 300 * 0.0004
      // = 0.22 seconds. Cells and armies are all children of the board by now, so both fade in.
      entrance.bring(node, { opacity: 0 }, 0.1 + Math.abs(node.x) * DELAY_PER_PIXEL, 0.2);
    }
    // Opens the list through the handler of its arrow button, after most of the entrance has had
    // time to play.
    this.scheduleOnce(() => this._generalList._onArrowBtn(), LIST_DELAY);
  }

  // The player's side

  private get _formation(): FormationData | undefined {
    // Looked up at each use, so it follows both a new formation id and new data in the account. It
    // is undefined if the account has no such formation.
    return Account.get().role.formation.formationList.get(this._curFormationId);
  }

  private _setFromation(): void {
    const places = StaticData.instance.formation.getItemById(this._curFormationId)?.new_location;
    const level = this._formation?.lvl ?? 0;
    for (const [seat, cell] of this._leftCellMap) {
      const needed = places?.[seat] ?? 0;
      // The table gives the formation level a place needs; 0 or a missing entry means that the
      // formation does not use the place. With 20 needed, level 18 leaves it closed and level 20
      // opens it.
      const isOpen = needed !== 0 && level >= needed;
      cell.state = isOpen ? InteractionStateEnum.ENABLE : InteractionStateEnum.NORMAL;
      // _drop sends this id as the target position.
      cell.locationId = seat;
    }
    this._canDoItems = [...this._leftCellMap.values()].filter(
      ({ state }) => state === InteractionStateEnum.ENABLE,
    );
  }

  private _setFromationGenerals(): void {
    for (const seat of SEATS) {
      // Each army goes back to the pool just before the seat is filled again, so changing the
      // formation mostly reuses the armies already made.
      this._takeArmy(seat);
      this._standArmy(seat, this._formation?.generals.get(seat) ?? 0);
    }
    this._showPower();
  }

  /** Updates changed places only, after a change here or on another screen. */
  private _changeGernalUpdate(): void {
    for (const seat of SEATS) {
      const general = this._formation?.generals.get(seat) ?? 0;
      const army = this._leftArmyMap.get(seat);
      // If a general moves from seat 2 to seat 5, this loop first frees the army of seat 2 and
      // then stands it on seat 5.
      if (!general) {
        this._takeArmy(seat);
      } else if (!army) {
        this._standArmy(seat, general);
      } else if (this._seated.get(seat) !== general) {
        // The army can stay where it is; only the general on it is another one.
        this._fill(army, seat, general);
      }
    }
  }

  private _standArmy(seat: number, general: number): void {
    const cell = this._leftCellMap.get(seat);
    // For an empty seat, general 0, no army is taken from the pool, since it would be lost to the
    // next seat.
    const army = general ? this._getleftArmyPoolNode() : null;
    if (cell && army) {
      army.node.name = `left_army_${seat}`;
      this._place(army, seat, cell.node);
      this._leftArmyMap.set(seat, army);
      this._fill(army, seat, general);
    }
  }

  private _fill(army: FormationArmy, seat: number, general: number): void {
    // Remembered so that _changeGernalUpdate can tell a changed seat from an unchanged one, and
    // _onGeneralUpdate knows whom to redraw.
    this._seated.set(seat, general);
    army.updatGeneralSoliers(general);
  }

  private _takeArmy(seat: number): void {
    const army = this._leftArmyMap.get(seat);
    if (army) {
      // Cleared before it enters the pool, so that it carries nothing over to its next seat. It is
      // removed from the board but not destroyed.
      army.clearData();
      army.node.removeFromParent();
      this._leftArmyMap.delete(seat);
      this._seated.delete(seat);
      this._leftArmyPool.push(army);
    }
  }

  private _getleftArmyPoolNode(): FormationArmy | null {
    // A new army is made only when the pool is empty, so their number is bounded by the most seats
    // filled at once.
    return this._leftArmyPool.pop() ?? instantiate(this._armyPrefab).getComponent(FormationArmy);
  }

  private _onGeneralUpdate(): void {
    for (const [seat, army] of this._leftArmyMap) {
      // The seats have not changed here, but the data of the generals may have, so every standing
      // army is drawn again.
      army.updatGeneralSoliers(this._seated.get(seat) ?? 0);
    }
  }

  private _updateFormationInfo(): void {
    this._showPower();
  }

  private _showPower(): void {
    const power = Account.get().role.general.fightForceAttrs?.allPowerVal ?? 0;
    this._powerLb.text = power;
  }

  private _changeFormation(id: number): void {
    // The id must change first, because both steps below read the formation through it.
    this._curFormationId = id;
    informOf(StaticData.instance.types.getFormationById(id)?.desc ?? '');
    this._setFromation();
    this._setFromationGenerals();
  }

  private _drop(genaral_battle_id: number, cell?: FormationCell): void {
    const formation_id = this._curFormationId;
    if (cell) {
      // Nothing is moved on the board here. _changeGernalUpdate draws the new order once the
      // change is announced.
      const request = { formation_id, genaral_battle_id, formation_pos: cell.locationId };
      Connection.get().send(Protocol.C_2_S_FORMATION_GENARAL_BATTLE, request);
    } else if (!this._carrier.isFromList) {
      takeOut(formation_id, genaral_battle_id);
    }
  }

  // Buttons

  _onBeautyBtn(): void {
    UIManager.instance.open(ViewModule.GENERAL_BEAUTY_FORMATION_VIEW);
  }

  _onFightBtn(): void {
    const { type, ident } = this._campaignObj;
    // These enemies are met with a team. The team screen takes over and this view closes, so the
    // checks below do not apply to them.
    if (this._npcInfo.type >= NpcTypeEnum.CROPS) {
      UIManager.instance.open(ViewModule.TROOP_TEAM_VIEW, ident, this._npcInfo, this._data);
      this.disposeSelf();
      return;
    }
    if (isUsedUp(this._npcInfo, this._data)) {
      warn('resource.occupyNoTimes');
      return;
    }
    AttackLogic.instance.attacklogic(
      AttackLogicEnum.CD,
      type,
      () => this.isValid && this._attack(),
    );
  }

  private _attack(): void {
    AudioMgr.instance.playSfx(ATTACK_SOUND);
    const { ident, type } = this._campaignObj;
    const foe = { instance_id: ident, npc_id: Number(this._npcInfo.ident) };
    if (type === SHI_BING) {
      // A missing number of fronts counts as 0.
      fightFront(foe, this._npcInfo.fronts ?? 0);
      return;
    }
    if (this._campaignObj.type === ELITE) {
      // Elite fights are asked for by chapter alone, without an enemy id. The second argument
      // follows the player's setting for skipping reports.
      fightElite(ident, !VexaConfig.IS_FILTER_REPORT);
      return;
    }
    if (type === HARD || type === SKILL_ACTIVITY) {
      fightHard(foe, false);
    } else {
      fight(foe, isReportWanted(foe.npc_id));
    }
    refreshAchievements();
  }
}
