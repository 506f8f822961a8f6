import { onScreen } from '@/core/common/onScreen';
import { Component, instantiate, type Point, type PrefabElement } from '@/engine';
import { isMarked, JARS } from '@/rules/jars';
import { STANDS } from './shelves';
import { TankJar } from './TankJar';

/** Seconds between two small movements on the shelves. */
const MOVE_INTERVAL = 0.7;
/** Angle by which the neighbours of a struck jar lean away. */
const LEAN_ANGLE = 5;
/** Height of a jar's middle above its feet. */
const MIDDLE = 84;

/** The jars of a level on their shelves. */
export class JarShelves extends Component {
  /** Prefabs by level: the whole jar, and three kinds of shards. */
  _gzItem: readonly PrefabElement[] = [];
  _breakGz: readonly string[] = [];

  /** Hears each touch on a jar. */
  onTouch: ((index: number) => void) | null = null;

  private _jars: TankJar[] = [];
  private _lastStirred = 0;

  get jars(): readonly TankJar[] {
    return this._jars;
  }

  /** Indices of the whole jars. */
  get whole(): number[] {
    return [...this._jars.keys()].filter((index) => this._jars[index].ishit === 0);
  }

  /** Whether all jars are broken. */
  get isCleared(): boolean {
    return this._jars.length > 0 && this.whole.length === 0;
  }

  /** World position at which a jar's prize appears. */
  middleOf(index: number): Point {
    const { x, y } = STANDS[index];
    return this.node.toWorld(onScreen(x, y - MIDDLE));
  }

  override onEnable(): void {
    this.schedule(this._stir, MOVE_INTERVAL);
  }

  override onDisable(): void {
    this.unscheduleAll();
  }

  /** Sets up new jars; the mask names the broken ones. */
  build(level: number, mask: number): void {
    this.clear();
    for (let index = 0; index < JARS; index++) {
      this._jars.push(this._makeJar(level, index, Number(isMarked(mask, index))));
    }
  }

  clear(): void {
    this.node.destroyChildren();
    this._jars = [];
  }

  /** Shows fear on all whole jars. */
  fear(): void {
    for (const index of this.whole) {
      this._jars[index].fear();
    }
  }

  /** Breaks a jar, and lets its neighbours lean away. */
  burst(index: number): void {
    this._jars[index].burst();
    for (const side of [-1, 1]) {
      const neighbour = STANDS[index + side];
      if (neighbour?.shelf === STANDS[index].shelf) {
        this._jars[index + side].shrinkBack(-side * LEAN_ANGLE);
      }
    }
  }

  private _makeJar(level: number, index: number, ishit: number): TankJar {
    const node = instantiate(this._gzItem[level]);
    node.name = `${level}${index}`;
    const { x, y } = STANDS[index];
    node.position = onScreen(x, y);
    this.node.addChild(node);
    const jar = node.getComponent(TankJar) ?? node.addComponent(TankJar);
    jar.initData(index, `${this._breakGz[level]}/${index % 3}`, ishit);
    if (ishit === 0) {
      node.on('touch-start', () => this.onTouch?.(index), this);
      node.on('mouse-enter', () => jar.look(true), this);
      node.on('mouse-leave', () => jar.look(false), this);
    }
    return jar;
  }

  /** Now one hops or rocks, now another, never two neighbours in turn. */
  private readonly _stir = (): void => {
    const idle = this.whole.filter(
      (index) => this._jars[index].isCalm && Math.abs(index - this._lastStirred) > 1,
    );
    if (idle.length > 0) {
      this._lastStirred = idle[Math.floor(Math.random() * idle.length)];
      const jar = this._jars[this._lastStirred];
      if (Math.random() < 0.5) {
        jar.hop();
      } else {
        jar.rock();
      }
    }
  };
}
