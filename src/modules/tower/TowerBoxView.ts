/*
 * Shows the floor of the trials tower that the player may climb next and opens the screens for
 * climbing, rushing and advice. The server's answer sets the current floor, from which the
 * rewards, the plates and the guardian are derived; during a climb an event moves it up by one
 * without asking the server. The guardian and his troops come from a file per floor that is read
 * asynchronously, so a late file is checked against the current floor. The ranking is filled from
 * the same answer.
 */
import { Account } from '@/cache/account/Account';
import { VexaPath } from '@/config/VexaPath';
import { fillInTurns } from '@/core/common/fillInTurns';
import { UIView } from '@/core/common/UIView';
import { writeText } from '@/core/common/writeText';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { VexaCostEnum } from '@/core/enum/VexaCostEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import {
  Button,
  instantiate,
  Label,
  Node,
  type PointerInput,
  prefabRef,
  ref,
  Sprite,
} from '@/engine';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { TrialsTowerRank } from '@/network/protocol/ProtocolTrialsTower';
import { rewardsBelow } from '@/rules/tower';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import type { TowerLayerRow } from '@/static_data/TowerConfig';
import type { TowerFloor, TowerTroopRow } from '@/static_data/TowerFloor';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { warn } from '@/utils/warn';
import { addReward } from './addReward';
import { downwards } from './downwards';
import { placeMark } from './placeMark';
import { readFloor } from './readFloor';
import { TowerAir } from './TowerAir';
import { TowerGuardian } from './TowerGuardian';
import { TowerStrategyView } from './TowerStrategyView';

const { TOWER_MAX_LAYER } = VexaCostEnum;
/** Texts of the countries 1, 2 and 3. */
const COUNTRIES = ['tower.country.su', 'tower.country.wu', 'tower.country.wei'] as const;
/** The first three of the ranking. */
const MEDALS = [0xcc9900, 0xffcc00, 0xffff66] as const;

/** The entrance of the trials tower: the floor to climb next, who guards it, and what it brings. */
export class TowerBoxView extends UIView {
  _rankItem = prefabRef();
  _strategyPanel = prefabRef();

  private _mainBg = ref(Sprite, 'main_bg');
  private _air = ref(TowerAir, 'air');
  private _guardian = ref(TowerGuardian, 'guardian');
  private _plates = ref(Node, 'plates');
  private _floorLabel = ref(Label, 'lb_floor');
  private _story = ref(Label, 'story');
  private _previewRewardNode = ref(Node, 'prview_reward');
  private _rewardBox = ref(Node, 'reward_box');
  private _mapPreview = ref(Sprite, 'map/map_preview');
  private _mapTitle = ref(Label, 'map/title');
  private _enterBtn = ref(Button, 'enter_tower');
  private _refreshBtn = ref(Button, 'refresh_tower');
  private _freeTag = ref(Node, 'refresh_tower/free');
  private _rankList = ref(Node, 'right_bg/rank_list');

  /**
   * The floor to climb next, at most TOWER_MAX_LAYER; 0 until the server has answered.
   */
  private _curLayerId = 0;
  private _curLayerConfig: TowerTroopRow | null = null;
  private _towerConfig: TowerLayerRow | null = null;
  /**
   * Sums over the floors below the current one, by cost type.
   */
  private _allRewards: ReadonlyMap<number, number> = new Map();
  /** Free rushes that the player has left. */
  leftfreeRushNum = 0;
  private _rankSelectItem: Node | null = null;
  /** Panel of the guides; null until it is first opened. */
  private _strategy: TowerStrategyView | null = null;

  override start(): void {
    super.start();
    this.hear(Protocol.S_2_C_LOAD_TRIALS_TOWER_INFO, this._onLoadTrialsTowerInfo);
    this.on(EventEnum.TOWER_ENTER_NEXT_FLOOR, this._enterNextFloor);
    this.on(EventEnum.TOWER_DISABLE_REFRESH_BTN, this._disableRefreshBtn);
    this.onStale(this._load);
    // The rush button stays locked until the answer tells whether a free rush is left.
    this._allowRush(false);
    this._load();
  }

  /** The player may come back from a floor that he has passed. */
  override onRestart(): void {
    this._load();
  }

  /** Who climbs learns the rest when he comes back: his steps are counted here. */
  private _load(): void {
    // While the fight screen is open nothing is sent, and _enterNextFloor keeps the floor up to
    // date instead.
    if (!UIManager.instance.getView(ViewModule.TOWER_FIGHT_VIEW)) {
      Connection.get().send(Protocol.C_2_S_LOAD_TRIALS_TOWER_INFO);
    }
  }

  private _onLoadTrialsTowerInfo(info: Answers['S_2_C_LOAD_TRIALS_TOWER_INFO']): void {
    this.leftfreeRushNum = info.leftfreeRushNum;
    this._allowRush(info.leftfreeRushNum === 1);
    // After the last floor there is no next one, so the entrance goes on showing the top floor.
    this._curLayerId = Math.min(info.curMaxLayerNo + 1, TOWER_MAX_LAYER);
    // Compares the floor already passed, not the current one. With one floor left the current
    // floor is the top as well, but it can still be climbed.
    if (info.curMaxLayerNo >= TOWER_MAX_LAYER) {
      this._enterBtn.interactable = false;
    }
    this._showReward();
    this._showTop10RankList(info.rankInfo);
    this._initPanel();
  }

  /** Moves the entrance up with the player during a climb. */
  private _enterNextFloor(): void {
    // The player was already on the top floor and has passed it, so the entrance closes and the
    // number stays.
    if (this._curLayerId >= TOWER_MAX_LAYER) {
      this._enterBtn.interactable = false;
      return;
    }
    this._curLayerId++;
    // Counted here together with the floor, because no fresh answer is loaded during the climb.
    Account.get().role.towerTierCount++;
    this._showReward();
    this._initPanel();
  }

  // Buttons

  /** Whether there is a floor that the player has not passed. */
  get isClimbable(): boolean {
    // The state of the enter button is the only record of this; it is switched off once the top
    // floor has been passed.
    return this._enterBtn.interactable;
  }

  _enterTower(): void {
    // The floor is still 0 when no answer has come, and there is nothing to enter.
    if (this._curLayerId <= 0) {
      warn('tower.enter.notice');
    } else {
      this._okBtnCallBack();
    }
  }

  /** For the screen of the rushes as well. */
  _okBtnCallBack(): void {
    UIManager.instance.open(ViewModule.TOWER_FIGHT_VIEW, this._curLayerId, 0);
  }

  _refreshTower(): void {
    const { TOWER_REFRESH_VIEW } = ViewModule;
    // Hands over the view itself, so the rush screen can use its methods.
    UIManager.instance.open(TOWER_REFRESH_VIEW, this._curLayerId, this.leftfreeRushNum, this);
  }

  private _disableRefreshBtn(): void {
    this._allowRush(false);
  }

  private _allowRush(isFree: boolean): void {
    this._refreshBtn.interactable = isFree;
    this._freeTag.active = isFree;
  }

  _passTowerReward(): void {
    this._previewRewardNode.active = !this._previewRewardNode.active;
  }

  _openStrategy(): void {
    // The panel is created once and then only shown again.
    if (!this._strategy) {
      const panel = instantiate(this._strategyPanel);
      this._strategy = panel.getComponent(TowerStrategyView);
      this.node.addChild(panel);
    }
    if (this._strategy) {
      // Set at every opening, since the player may have climbed since the last one, and before the
      // panel becomes active.
      this._strategy.layerID = this._curLayerId;
      this._strategy.node.active = true;
    }
  }

  // The floor

  private _showReward(): void {
    const { _curLayerId: floor, _previewRewardNode: preview } = this;
    this._floorLabel.text = getText('tower.total.reward.label1', floor);
    writeText(preview, 'lb_title', getText('tower.total.reward.label4', floor));
    // Done before the row is looked up, so the number and the plates are right even for a floor
    // without a row.
    this._showPlates();
    const row = StaticData.instance.towerConfig.getItemById(floor);
    this._towerConfig = row;
    if (!row) {
      return;
    }
    this._story.text = downwards(row.name);
    showAsyncImage(this._mainBg, picturePath(row.icon).toLowerCase());
    this._fillRewards(preview, (value) => value);
    // Has to run before the totals are read in the next step, because it replaces the whole map.
    this._getAllRewards();
    const { _allRewards: totals, _rewardBox: box } = this;
    // Below floor 1 there is nothing to skip, so the box is hidden there.
    box.active = floor > 1;
    box.find('reward_list')?.destroyChildren();
    if (floor > 1) {
      // The cells follow the cost types of the current floor. A type that the floors below don't
      // give shows 0, and one that only they give gets no cell.
      this._fillRewards(box, (_, costType) => totals.get(costType) ?? 0);
    }
  }

  /** A reward of the present floor for each cell, with the number that belongs to it. */
  private _fillRewards(box: Node, countOf: (value: number, costType: number) => number): void {
    // Both boxes copy the same template, which lies in the preview; without it or without a list
    // no cell is made.
    const template = this._previewRewardNode.find('preview_item');
    const list = box.find('reward_list');
    list?.destroyChildren();
    for (const { costType, value } of this._towerConfig?.Reward ?? []) {
      if (template && list) {
        addReward(list, template, costType, countOf(value, costType));
      }
    }
  }

  /** Shows the rewards of all floors that the player skips. */
  private _getAllRewards(): void {
    const floors = Object.values(StaticData.instance.towerConfig.json);
    const level = Account.get().role.mainCity.getBuildLevelById(BuildEnum.TRIALS_TOWER);
    this._allRewards = rewardsBelow(floors, this._curLayerId, level);
  }

  /** The storeys above and below carry their numbers. */
  private _showPlates(): void {
    for (const plate of this._plates.children) {
      // A plate's name is its distance from the current floor. On floor 1 a plate named -1 would
      // carry 0 and is hidden, as is one above the top floor.
      const floor = this._curLayerId + Number(plate.name);
      plate.active = floor > 0 && floor <= TOWER_MAX_LAYER;
      writeText(plate, 'label', `${floor}${getText('tower.str2')}`);
    }
  }

  // Guardian

  private _initPanel(): void {
    // Remembers which floor the file is for. If floor 7 is asked for and the player reaches 8
    // before it is read, the file for 7 is ignored; so is one that arrives after the view is gone.
    const floor = this._curLayerId;
    readFloor(floor, (error, file) => {
      if (this.isValid && floor === this._curLayerId) {
        this._loadTowerConfig(error, file);
      }
    });
  }

  private _loadTowerConfig(error: Error | null, file: TowerFloor | null): void {
    // On an error, or without a troop, the guardian and formation shown before stay as they are.
    if (error) {
      console.log('Unable to load tower config file');
      return;
    }
    const troop = file?.Troop?.[0];
    if (!file || !troop) {
      return;
    }
    this._curLayerConfig = troop;
    this._air.show(file);
    // Takes the last entry. In a JavaScript object, whole-number keys come first in ascending
    // order, and other keys follow in the order they were added.
    const guardian = Object.values(file.Object).at(-1);
    if (guardian) {
      this._guardian.show(guardian);
    }
    this._showFormation();
  }

  private _showFormation(): void {
    const { name = '', formationId, armys = '' } = this._curLayerConfig ?? {};
    this._mapTitle.text = name;
    const path = `${VexaPath.IMAGES_UI}tower/ui_a_140_${formationId}`;
    showAsyncImage(this._mapPreview, path);
    // Removes the marks of the previous floor, which would otherwise mix with the new ones.
    this._mapPreview.node.destroyChildren();
    const parts = armys.split(',');
    // The list holds pairs of a place and a mark: "3,a,5,b" sets a at 3 and b at 5. A last part
    // without a partner is passed over.
    for (let index = 0; index + 1 < parts.length; index += 2) {
      this._mapPreview.node.addChild(placeMark(Number(parts[index]), parts[index + 1]));
    }
  }

  // The ranking

  private _showTop10RankList(ranks: readonly TrialsTowerRank[]): void {
    this._rankList.destroyChildren();
    // The selected row has just been destroyed with the others, so the next tap must not try to
    // darken it.
    this._rankSelectItem = null;
    fillInTurns(this, ranks, MEDALS.length, (rank) => this._addRank(rank));
  }

  private _addRank({ curPassNo, playerName, countryId }: TrialsTowerRank): void {
    const row = instantiate(this._rankItem);
    // Countries count from 1, so country 1 is at index 0. A number outside 1 to 3 finds nothing
    // and leaves the text blank.
    const country = COUNTRIES[countryId - 1];
    writeText(row, 'level', curPassNo);
    writeText(row, 'role_name', playerName);
    writeText(row, 'country', country ? getText(country) : '');
    // The number of rows already present is the place of this one, so it must be read before the
    // row is added. The first row finds 0 and the first colour; the fourth finds no colour and
    // keeps its own.
    const medal = MEDALS[this._rankList.children.length];
    for (const label of medal ? row.getComponentsInChildren(Label) : []) {
      label.node.color = medal;
    }
    row.on('touch-start', this._rankItemSelect, this);
    this._rankList.addChild(row);
  }

  private _rankItemSelect({ currentTarget: row }: PointerInput): void {
    // Darkens the old row before lighting the new one, so a second tap on the same row leaves it
    // lit.
    this._light(this._rankSelectItem, false);
    this._light(row, true);
    this._rankSelectItem = row;
  }

  private _light(row: Node | null, isLit: boolean): void {
    // Before the first tap there is no selected row, and the call does nothing.
    const ground = row?.find('bg');
    if (ground) {
      ground.active = isLit;
    }
  }
}
