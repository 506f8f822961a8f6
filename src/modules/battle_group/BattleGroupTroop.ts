import { UIItem } from '@/core/common/UIItem';
import { ActionEnum } from '@/core/enum/ActionEnum';
import { BattleGroupTroopTypeEnum } from '@/core/enum/BattleEnum';
import { instantiate, Label, Node, type PrefabElement, ref } from '@/engine';
import type { BattleUnit } from '@/utils/BattleReport';
import { BattleGroupArmy } from './BattleGroupArmy';

/** How high the name stands over the farthest unit. */
const BANNER = 60;

/** The troop of a member who fights: up to nine units below his name. */
export class BattleGroupTroop extends UIItem {
  _armyPrefab!: PrefabElement;

  // Who fights, set before the troop enters the scene.
  troopName = '';
  battleUnitMap: ReadonlyMap<number, BattleUnit> = new Map();
  troopType = BattleGroupTroopTypeEnum.ATTACK;

  private _banner = ref(Node, 'banner');
  private _playerName = ref(Label, 'banner/player_name');

  private readonly _armyNodeMap = new Map<number, BattleGroupArmy>();

  override start(): void {
    for (const unit of this.battleUnitMap.values()) {
      this._addArmy(unit);
    }
    this._playerName.text = this.troopName;
    this._banner.y = BANNER + Math.max(0, ...this._armies.map(({ node }) => node.y));
  }

  override onDestroy(): void {
    this._armyNodeMap.clear();
    this.battleUnitMap = new Map();
  }

  /** The soldiers that are still on their feet. */
  get soldiers(): number {
    return this._armies.reduce((sum, { soldiers }) => sum + soldiers, 0);
  }

  /** Nobody is left; his banner has fallen. */
  isDead(): boolean {
    return this._armies.every((army) => army.isDead());
  }

  attack(pos: number): void {
    this._armyNodeMap.get(pos)?.playAction(ActionEnum.ATTACK);
  }

  hurt(pos: number, loss: number): void {
    const army = this._armyNodeMap.get(pos);
    army?.playAction(ActionEnum.HIT);
    army?.hurt(loss);
    this._banner.active = !this.isDead();
  }

  /** Brings a beaten unit back with so many soldiers. */
  relive(pos: number, soldiers: number): void {
    this._armyNodeMap.get(pos)?.relive(soldiers);
    this._banner.active = !this.isDead();
  }

  walk(): void {
    this._playAll(ActionEnum.WALK);
  }

  idle(): void {
    this._playAll(ActionEnum.IDLE);
  }

  cheer(): void {
    this._playAll(ActionEnum.CHEER);
  }

  /** Turns round and walks; the name stays readable. */
  goBack(): void {
    this.node.scaleX = -1;
    this._banner.scaleX = -1;
    this.walk();
  }

  private get _armies(): BattleGroupArmy[] {
    return [...this._armyNodeMap.values()];
  }

  private _playAll(action: ActionEnum): void {
    for (const army of this._armies) {
      army.playAction(action);
    }
  }

  /** A unit whose place is not on the board is left out. */
  private _addArmy(unit: BattleUnit): void {
    const place = this.node.find(`pos_${unit.pos}`);
    const node = instantiate(this._armyPrefab);
    const army = node.getComponent(BattleGroupArmy);
    if (!place || !army) {
      return;
    }
    army.battleUnit = unit;
    army.troopType = this.troopType;
    // The defenders' first rank faces the other way.
    const side = this.troopType === BattleGroupTroopTypeEnum.ATTACK ? 1 : -1;
    node.setPosition(place.x * side, place.y * side);
    this.node.addChild(node, -node.y);
    this._armyNodeMap.set(unit.pos, army);
  }
}
