import { UIItem } from '@/core/common/UIItem';
import { ActionEnum } from '@/core/enum/ActionEnum';
import { BattleGroupTroopTypeEnum } from '@/core/enum/BattleEnum';
import { ease, instantiate, Label, Node, type PrefabElement, ref, tween } from '@/engine';
import type { BattleUnit } from '@/utils/BattleReport';
import { BattleGroupArmy } from './BattleGroupArmy';
import type { Lord } from './Lord';
import { LordFlag } from './LordFlag';
import { LordPlate } from './LordPlate';

const { ATTACK, DEFENSE } = BattleGroupTroopTypeEnum;

/** Places of a lord's flag and plate from the middle of his troop, beside the bridge. */
const FLAG = { [ATTACK]: { x: -130, y: 12 }, [DEFENSE]: { x: 130, y: 12 } };
const PLATE = { [ATTACK]: { x: -50, y: -80 }, [DEFENSE]: { x: 18, y: 94 } };
const FLAG_FALLS = 0.25;

/** The troop of a member who fights: up to nine units before his flag. */
export class BattleGroupTroop extends UIItem {
  _armyPrefab!: PrefabElement;

  // Fighter, set before the troop enters the scene.
  troopName = '';
  battleUnitMap: ReadonlyMap<number, BattleUnit> = new Map();
  troopType = ATTACK;
  /** Learns how many men he has left. */
  lord: Lord | null = null;

  private _flag = ref(LordFlag, 'flag');
  private _plate = ref(LordPlate, 'plate');
  private _men = ref(Label, 'plate/men');
  private _numbers = ref(Node, 'numbers');

  private readonly _armyNodeMap = new Map<number, BattleGroupArmy>();

  override start(): void {
    for (const unit of this.battleUnitMap.values()) {
      this._addArmy(unit);
    }
    this._flag.node.position = FLAG[this.troopType];
    this._flag.init(this.troopName, this.troopType);
    if (this.lord) {
      this._plate.init(this.lord, this.troopType);
      this._men.text = this.lord.men;
    }
  }

  /** Shows the plate and the numbers above all troops; they follow this one. */
  raise(plates: Node, numbers: Node): void {
    plates.addChild(this._plate.node);
    numbers.addChild(this._numbers);
    this.update();
  }

  override update(): void {
    const { x, y, opacity, parent } = this.node;
    const [left, bottom] = [x + (parent?.x ?? 0), y + (parent?.y ?? 0)];
    const plate = PLATE[this.troopType];
    this._plate.node.setPosition(left + plate.x, bottom + plate.y);
    this._plate.node.opacity = opacity;
    this._numbers.setPosition(left, bottom);
  }

  override onDestroy(): void {
    this._plate.node.destroy();
    this._numbers.destroy();
    this._armyNodeMap.clear();
    this.battleUnitMap = new Map();
  }

  /** The soldiers that are still on their feet. */
  get soldiers(): number {
    return this._armies.reduce((sum, { soldiers }) => sum + soldiers, 0);
  }

  /** Whether all soldiers have fallen. */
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
    this._count();
  }

  /** Restores a beaten unit with a number of soldiers. */
  relive(pos: number, soldiers: number): void {
    this._armyNodeMap.get(pos)?.relive(soldiers);
    this._count();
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

  /** Turns round and walks; the sign on the flag stays readable. The lord's plate is already where he waits. */
  goBack(): void {
    this._plate.node.active = false;
    this.node.scaleX = -1;
    this._flag.node.scaleX = -1;
    this.walk();
  }

  /** The lord is beaten: his flag tips over. */
  fall(): void {
    const angle = this.troopType === ATTACK ? -80 : 80;
    tween(this._flag.node).to(FLAG_FALLS, { angle }, ease.sineIn).start();
  }

  private _count(): void {
    this._men.text = this.soldiers;
    if (this.lord) {
      this.lord.men = this.soldiers;
    }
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
    const side = this.troopType === ATTACK ? 1 : -1;
    node.setPosition(place.x * side, place.y * side);
    this.node.addChild(node, -node.y);
    army.raiseNumbers(this._numbers);
    this._armyNodeMap.set(unit.pos, army);
  }
}
