import { Account } from '@/cache/account/Account';
import { AudioMgr } from '@/core/manager/AudioMgr';
import {
  Component,
  instantiate,
  Node,
  type Point,
  type PointerInput,
  prefabRef,
  ref,
} from '@/engine';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import { HuntingAnimalData } from '@/static_data/HuntingAnimalData';
import { StaticData } from '@/static_data/StaticData';
import { type GoneAnimal, HuntingAnimalItem, type HuntingField } from './HuntingAnimalItem';
import { HuntingBow } from './HuntingBow';
import { HuntingFeats } from './HuntingFeats';
import { HuntingShootAni } from './HuntingShootAni';
import { clawSight, raiseMedal } from './huntingNews';

/** Milliseconds until the second animal, and by how much each further one comes sooner. */
const PER_BASE_TIME = 2600;
const APPEAR_REDUCE_TIME = 110;
const SHORTEST_TIME = 1000;
/** Drawing order of the things on the field; animals are ordered by their distance. */
const ITEM_ZINDEX = { LEAPER: 1000, ARROW: 2000, BOW: 3000, NEWS: 4000 } as const;
const ANIMAL = 'HuntingAnimalItem';
const ARROW = 'HuntingShootAni';

/** Distance beside an animal at which an arrow still hits it, for touch screens. */
const NEAR = 12;
const NEAR_FINGER = 26;
/** Initial place of the aim, and its smallest distance from the lower edge. */
const FIRST_AIM = { x: 0, y: -24 };
const LOWEST_AIM = -250;
/** Speed of time while an animal leaps at the hunter, and after the last arrow. */
const SLOW = 0.2;
const FLIGHT = 4;

/** Screen round the field. */
export interface HuntingScreen {
  changeArrowVal(count: number): void;
  say(lines: readonly { content: string }[] | undefined): void;
  /** Called after the last report, when the server ends the hunt. */
  onGameEnd(): void;
}

/** Hunting field, on which animals appear and the player shoots. */
export class HuntingGameLogic extends Component implements HuntingField {
  _animalItemPfb = prefabRef();
  _shootAni = prefabRef();
  _huntingUi: HuntingScreen | null = null;

  private _centerNode = ref(Node, 'aim');
  private _bow = ref(HuntingBow, 'bow');
  private _hint = ref(Node, 'hint');
  private _feats = ref(HuntingFeats, 'feats');

  private _totalAnimals: HuntingAnimalData[] = [];
  private _curAnmIdx = 0;
  private _isLastShown = false;
  private _perAppearTime = PER_BASE_TIME;
  private readonly _animalPool: Node[] = [];
  private readonly _arrowPool: Node[] = [];
  /** Whether animals come and arrows can be shot. */
  private _isRunning = false;
  private _pace = 1;
  private _near = NEAR;

  override onLoad(): void {
    this._bow.node.zIndex = ITEM_ZINDEX.BOW;
    this._centerNode.zIndex = ITEM_ZINDEX.BOW;
    this._feats.node.zIndex = ITEM_ZINDEX.NEWS;
  }

  // A mouse press comes as a touch as well, so only mouse moves are heard.

  override onEnable(): void {
    this.node.on('mouse-move', this._onTouchMove, this);
    this.node.on('touch-move', this._onTouchMove, this);
    this.node.on('touch-start', this._onTouchStart, this);
  }

  override onDisable(): void {
    this.node.off('mouse-move', this._onTouchMove, this);
    this.node.off('touch-move', this._onTouchMove, this);
    this.node.off('touch-start', this._onTouchStart, this);
    this._isRunning = false;
    this.unscheduleAll();
    this._clearAllItems();
  }

  override onDestroy(): void {
    for (const node of [...this._animalPool, ...this._arrowPool]) {
      node.destroy();
    }
  }

  /** Starts the hunt with the animals that the server has sent. */
  startGame(): void {
    this.unscheduleAll();
    this._clearAllItems();
    this._initAnimals();
    this._curAnmIdx = 0;
    this._isLastShown = false;
    this._isRunning = true;
    this._pace = 1;
    this._aimAt(FIRST_AIM);
    this._bow.nock();
    this._hint.active = true;
    this._doAddAnimal();
    if (this._totalAnimals.length === 0) {
      this._doGameEnd();
    }
  }

  // Animals

  private _initAnimals(): void {
    this._totalAnimals = [];
    for (const [index, id] of Account.get().role.hunting.allAnimalIds.entries()) {
      const row = StaticData.instance.huntingJson.getAnimalById(id);
      if (row) {
        const data = new HuntingAnimalData();
        data.praseJson(row);
        data.index = index;
        this._totalAnimals.push(data);
      }
    }
  }

  private readonly _doAddAnimal = (): void => {
    if (this._curAnmIdx >= this._totalAnimals.length) {
      this._curAnmIdx = this._totalAnimals.length - 1;
      return;
    }
    const node = this._createAnimal();
    this.node.addChild(node);
    node.getComponent(HuntingAnimalItem)?.initData(this._totalAnimals[this._curAnmIdx]);
    node.zIndex = -Math.round(node.y);
    this._perAppearTime = Math.max(
      SHORTEST_TIME,
      PER_BASE_TIME - APPEAR_REDUCE_TIME * this._curAnmIdx,
    );
    this._curAnmIdx++;
    this._isLastShown = this._curAnmIdx === this._totalAnimals.length;
    this.scheduleOnce(this._doAddAnimal, this._perAppearTime / 1000);
  };

  /** Reports an animal that has left the field; the server pays for killed ones. */
  _onAnimalDisappear({ isKill, data: { ident, Miss }, node }: GoneAnimal): void {
    if (node.parent) {
      this._delAnimal(node);
    }
    if (isKill) {
      Connection.get().send(Protocol.C_2_S_HUNTING_ANIMAL_KILL, { ident });
    } else {
      Connection.get().send(Protocol.C_2_S_HUNTING_ANIMAL_GETAWAY, { ident });
      this._huntingUi?.say(Miss);
    }
    if (this._checkIsLastAnimal()) {
      this._doGameEnd();
    }
  }

  private _checkIsLastAnimal(): boolean {
    return this._isLastShown && this._items(ANIMAL).length === 0;
  }

  onAnimalDown({ data, isLeaping, node }: HuntingAnimalItem): void {
    if (data) {
      raiseMedal(this.node, node.position);
      this._huntingUi?.say(data.Hit);
    }
    if (isLeaping) {
      this._goOn();
      this._feats.show('killed');
    }
  }

  /** Slows all other animals during a leap. */
  onAnimalLeap({ node }: HuntingAnimalItem): void {
    node.zIndex = ITEM_ZINDEX.LEAPER;
    this._setPace(SLOW);
    void AudioMgr.instance.playSfx('48-Skill_drum');
    this._feats.show('leap');
  }

  onAnimalStrike(): void {
    this._goOn();
    clawSight(this.node);
  }

  /** Restores the speed of the animals after a leap. */
  private _goOn(): void {
    this._setPace(this._isRunning ? 1 : FLIGHT);
  }

  private _setPace(pace: number): void {
    this._pace = pace;
    for (const animal of this._animals) {
      animal.pace = pace;
    }
  }

  private get _animals(): HuntingAnimalItem[] {
    return this._items(ANIMAL).flatMap((node) => node.getComponent(HuntingAnimalItem) ?? []);
  }

  // Arrows

  private _onTouchMove({ location }: PointerInput): void {
    this._aimAt(this.node.toLocal(location));
  }

  private _onTouchStart({ location, touch }: PointerInput): void {
    this._aimAt(this.node.toLocal(location));
    if (this._isRunning && this._bow.isReady) {
      this._near = touch.finger > 0 ? NEAR_FINGER : NEAR;
      this._playShoot();
    }
  }

  private _aimAt({ x, y }: Point): void {
    this._centerNode.setPosition(x, Math.max(LOWEST_AIM, y));
    this._bow.aimAt(this._centerNode.position);
  }

  private _playShoot(): void {
    const { hunting } = Account.get().role;
    if (hunting.arrowVal <= 0) {
      return;
    }
    const arrow = this._createArrow();
    const aim = this._centerNode.position;
    this.node.addChild(arrow, ITEM_ZINDEX.ARROW);
    arrow.setPosition(aim.x + 3, aim.y - 220);
    arrow.getComponent(HuntingShootAni)?.initData((shot) => {
      this._strike(aim);
      this._delArrow(shot);
    });
    void AudioMgr.instance.playSfx('46-Volley');
    hunting.arrowVal--;
    this._hint.active = false;
    this._bow.release(hunting.arrowVal <= 0);
    this._huntingUi?.changeArrowVal(hunting.arrowVal);
    if (hunting.arrowVal <= 0) {
      hunting.arrowVal = 0;
      this._doGameEnd();
    }
  }

  /** Hits every animal at the place of the aim. */
  private _strike(aim: Point): void {
    const struck = this._animals.filter((animal) => animal.isAt(aim, this._near));
    for (const animal of struck) {
      animal.takeArrow();
    }
    if (struck.length > 1) {
      this._feats.show('two');
    }
    if (struck.length > 0) {
      void AudioMgr.instance.playSfx('45-Blow');
    }
    if (!this._isRunning) {
      this._letFlee();
    }
  }

  // End of the hunt

  /** Stops new animals and shots; an arrow in flight can still hit. */
  private _doGameEnd(): void {
    this._isRunning = false;
    this.unschedule(this._doAddAnimal);
    this._huntingUi?.onGameEnd();
  }

  /**
   * Lets the remaining animals escape after the last arrow, including those that have not appeared.
   */
  private _letFlee(): void {
    this._goOn();
    const unseen = this._isLastShown ? [] : this._totalAnimals.slice(this._curAnmIdx);
    this._isLastShown = true;
    for (const { ident } of unseen) {
      Connection.get().send(Protocol.C_2_S_HUNTING_ANIMAL_GETAWAY, { ident });
    }
  }

  // Nodes on the field

  private _items(name: string): Node[] {
    return this.node.children.filter((child) => child.name === name);
  }

  private _clearAllItems(): void {
    for (const animal of this._items(ANIMAL)) {
      this._delAnimal(animal);
    }
    for (const arrow of this._items(ARROW)) {
      this._delArrow(arrow);
    }
  }

  private _createAnimal(): Node {
    const node = this._animalPool.pop() ?? instantiate(this._animalItemPfb);
    const animal = node.getComponent(HuntingAnimalItem);
    if (animal) {
      animal.field = this;
      animal.pace = this._pace;
    }
    return node;
  }

  private _delAnimal(animal: Node): void {
    animal.removeFromParent();
    this._animalPool.push(animal);
  }

  private _createArrow(): Node {
    const arrow = this._arrowPool.pop() ?? instantiate(this._shootAni);
    arrow.scale = 1;
    return arrow;
  }

  private _delArrow(arrow: Node): void {
    arrow.removeFromParent();
    this._arrowPool.push(arrow);
  }
}
