import { isPlayer } from '@/cache/account/isPlayer';
import { EventCenter } from '@/cache/EventCenter';
import { VexaPath } from '@/config/VexaPath';
import { UIItem } from '@/core/common/UIItem';
import { ActionEnum } from '@/core/enum/ActionEnum';
import { BattleSideEnum } from '@/core/enum/BattleEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import {
  ease,
  instantiate,
  Node,
  PageText,
  Picture,
  type Point,
  prefabRef,
  ref,
  stopTweens,
  tween,
} from '@/engine';
import type { NationalWarBattlePlayerSimple } from '@/network/protocol/ProtocolNewWorld';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { CountryWarArmy } from './CountryWarArmy';
import { playOnce } from './playOnce';

const PLACES = [1, 2, 3, 4, 5, 6, 7, 8, 9];
/** Places of the default formation, for one that the tables do not have. */
const USUAL = [2, 4, 5, 6, 8];
const PLATE = { z: 100, scale: 0.8 };
const ARROWS = { x: 60, y: 60, z: 150 };
/** Seconds of a march, of a charge each way, and of the pause after either. */
const MARCH = 0.6;
const CHARGE = 0.3;
const HALT = 0.2;
const STAMP = { scale: 1.6, seconds: 0.16 };
const [LOST, WON] = [0, 1];

/** Troop of a player in a lane. It only plays the movements that the lane asks for. */
export class CountryWarTroop extends UIItem {
  _armyPrefab = prefabRef();
  /** Seals by country id, from 1. */
  _counctyIconAry: readonly string[] = [];
  /** Pictures for a lost and for a won fight. */
  _resultIconAry: readonly string[] = [];

  /** Mark below the player's own troop. */
  private _own = ref(Node, 'own');
  private _troopItem = ref(Node, 'troop_item_node');
  private _countryIcon = ref(Picture, 'troop_item_node/plate/country_icon');
  private _resultIcon = ref(Picture, 'troop_item_node/plate/result_icon');
  private _troopName = ref(PageText, 'troop_item_node/troop_name');
  private _winNum = ref(PageText, 'troop_item_node/win_num');

  private _side = BattleSideEnum.NONE;
  private _teamIndex = 0;
  private _posAry: readonly Point[] = [];
  private _armyAry: readonly CountryWarArmy[] = [];
  private _startPos: Point = { x: 0, y: 0 };
  private _endPos: Point = { x: 0, y: 0 };
  private _atkPos: Point = { x: 0, y: 0 };
  private _hitPos: Point = { x: 0, y: 0 };
  private _isWin = false;

  override onLoad(): void {
    super.onLoad();
    const markers = PLACES.map((place) => this.node.find(`country_war_army_${place}`)!);
    // The first rank is the one nearest to the enemy.
    const ahead = this._side === BattleSideEnum.LEFT ? 1 : -1;
    this._posAry = markers.map(({ x, y }) => ({ x: x * ahead, y }));
    for (const marker of markers) {
      marker.destroy();
    }
    this._armyAry = this._posAry.map((place) => this._muster(place));
    this._troopItem.zIndex = PLATE.z;
    this._troopItem.scale = PLATE.scale;
  }

  private _muster({ x, y }: Point): CountryWarArmy {
    const node = instantiate(this._armyPrefab);
    node.setPosition(x, y);
    // Nearer ranks are drawn in front.
    this.node.addChild(node, Math.round(-y / 10));
    const army = node.getComponent(CountryWarArmy)!;
    army.flipX = this._side === BattleSideEnum.LEFT;
    return army;
  }

  // Settings of the lane

  /** Waiting place. */
  set startPos(place: Point) {
    this._startPos = place;
  }

  /** End of the march. */
  set endPos(place: Point) {
    this._endPos = place;
  }
  get endPos(): Point {
    return this._endPos;
  }

  /** Target of a charge. */
  set atkPos(place: Point) {
    this._atkPos = place;
  }

  /** Place to which a blow throws the troop back. */
  set hitPos(place: Point) {
    this._hitPos = place;
  }

  /** Side of the troop, set before it enters the scene. */
  set side(side: BattleSideEnum) {
    this._side = side;
  }

  /** Index of the lane. */
  set teamIndex(index: number) {
    this._teamIndex = index;
  }

  /** Whether the troop wins its fight. */
  get isWin(): boolean {
    return this._isWin;
  }

  // Player

  setBattlePlayerSimple(player: NationalWarBattlePlayerSimple, win = false): void {
    this.setFormation(player.formation_id);
    this._isWin = win;
    this._own.active = isPlayer(player.name, player.server_name);
    this._countryIcon.path = this._counctyIconAry[player.country_id - 1] ?? '';
    this._troopName.text = player.name;
    this._winNum.node.active = player.win_num > 0;
    this._winNum.text = player.win_num + getText('battle.label.liansheng1');
  }

  setFormation(formationId: number): void {
    const { formation } = StaticData.instance;
    const places = formation.json[formationId] ? formation.getFormationIndex(formationId) : USUAL;
    this.node.active = true;
    this._armyAry.forEach(({ node }, index) => {
      node.active = places.includes(index + 1);
    });
    const isLeft = this._side === BattleSideEnum.LEFT;
    const file = isLeft ? 'battle_group/tz_atk_2' : 'battle_group/tz_def_4';
    for (const army of this._armyAry) {
      army.load(VexaPath.EFFECT + file);
    }
  }

  /** Returns to the waiting place, hidden, without the result of its fight. */
  reset(): void {
    stopTweens(this.node);
    this.node.opacity = 255;
    this.node.active = false;
    this.node.position = this._startPos;
    this._resultIcon.path = '';
  }

  // Movements

  walk(end: Point, callback: () => void): void {
    tween(this.node).to(MARCH, end).delay(HALT).call(callback).start();
  }

  /** Plays a charge and the way back. */
  attack(callback: () => void): void {
    this._lunge(this._atkPos).delay(HALT).call(callback).start();
  }

  /** Plays a hit and the recovery. */
  hit(): void {
    this._lunge(this._hitPos).start();
  }

  /** Plays an attack on the wall and the exit. */
  atkWall(callback: () => void): void {
    this._playAll(ActionEnum.ATTACK);
    playOnce(this.node, 'new_world/wall_atk', ARROWS, ARROWS);
    EventCenter.instance.emit(EventEnum.NEW_WORLD_WALL_HIT, { team_index: this._teamIndex });
    tween(this.node).delay(0.8).to(0.5, { opacity: 0 }).call(callback).start();
  }

  fail(): void {
    stopTweens(this.node);
    this._stamp(LOST);
    tween(this.node).to(0.3, { opacity: 0 }).start();
  }

  success(callback: () => void): void {
    stopTweens(this.node);
    this._stamp(WON);
    tween(this.node).delay(0.7).to(0.4, { opacity: 0 }).call(callback).start();
  }

  private _lunge(goal: Point) {
    const { x, y } = this.node;
    stopTweens(this.node);
    this._playAll(ActionEnum.ATTACK);
    return tween(this.node).to(CHARGE, goal).to(CHARGE, { x, y });
  }

  private _stamp(result: number): void {
    const { node } = this._resultIcon;
    this._resultIcon.path = this._resultIconAry[result] ?? '';
    stopTweens(node);
    node.scale = STAMP.scale;
    tween(node).to(STAMP.seconds, { scale: 1 }, ease.sineIn).start();
  }

  private _playAll(action: ActionEnum): void {
    for (const army of this._armyAry) {
      if (army.node.active) {
        army.playAction(action);
      }
    }
  }
}
