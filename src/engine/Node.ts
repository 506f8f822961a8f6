import { Container } from 'pixi.js';
import type { Component, ComponentClass, ComponentType } from './Component';
import type { NodeEventName, NodeEvents } from './NodeEvents';
import { NodeListeners } from './NodeListeners';
import { type Box, boxUnion, type Point, type Size } from './Point';

/** Values that game code keeps on nodes; a feature adds its own names to this interface. */
export interface NodeData {
  [name: string]: unknown;
}

/**
 * A place in the tree of everything that is shown. Its position is that of its anchor point, relative to
 * its parent's anchor point, with y running up. What it looks like and does is up to its components.
 */
export class Node {
  /** Container with the drawn objects of the components, followed by the children. */
  readonly view = new Container();
  /** Children in drawing order: by `zIndex`, then by the order of adding. */
  readonly children: Node[] = [];
  parent: Node | null = null;
  isValid = true;

  /** Hears touches and lets them reach what lies below as well. */
  letsTouchesThrough = false;
  /** Neither this node nor anything below it hears fingers and the mouse, as if it were not there. */
  ignoresTouches = false;
  /**
   * Whether touches outside of this node are ignored: set for nodes that also clip their picture.
   */
  clipsTouches = false;
  /** Replaces the node's rectangle as the place where it can be touched. */
  touchArea: ((point: Point) => boolean) | null = null;

  /** @internal How many touch and mouse listeners this node has. */
  readonly _own = { touch: 0, mouse: 0 };
  /** @internal The same with all nodes below: the input skips empty branches. */
  readonly _below = { touch: 0, mouse: 0 };

  private readonly _components: Component[] = [];
  private readonly _listeners = new NodeListeners(this);
  private _data: NodeData | null = null;
  private _active = true;
  private _activeInScene = false;
  private _x = 0;
  private _y = 0;
  private _scaleX = 1;
  private _scaleY = 1;
  private _angle = 0;
  private _width = 0;
  private _height = 0;
  private _anchorX = 0.5;
  private _anchorY = 0.5;
  private _zIndex = 0;
  private _opacity = 255;
  private _color = 0xffffff;

  constructor(public name = '') {}

  // Place and looks

  get x(): number {
    return this._x;
  }
  set x(value: number) {
    this._x = value;
    this.view.x = value;
  }

  get y(): number {
    return this._y;
  }
  set y(value: number) {
    this._y = value;
    this.view.y = -value;
  }

  get position(): Point {
    return { x: this._x, y: this._y };
  }
  set position(value: Point) {
    this.setPosition(value.x, value.y);
  }

  setPosition(x: number, y: number): void {
    this._x = x;
    this._y = y;
    this.view.position.set(x, -y);
  }

  get scaleX(): number {
    return this._scaleX;
  }
  set scaleX(value: number) {
    this._scaleX = value;
    this.view.scale.x = value;
  }

  get scaleY(): number {
    return this._scaleY;
  }
  set scaleY(value: number) {
    this._scaleY = value;
    this.view.scale.y = value;
  }

  /** Both scales; reading returns the horizontal one. */
  get scale(): number {
    return this._scaleX;
  }
  set scale(value: number) {
    this.scaleX = value;
    this.scaleY = value;
  }

  /** Degrees, against the clock. */
  get angle(): number {
    return this._angle;
  }
  set angle(value: number) {
    this._angle = value;
    this.view.angle = -value;
  }

  get width(): number {
    return this._width;
  }
  set width(value: number) {
    this.setSize(value, this._height);
  }

  get height(): number {
    return this._height;
  }
  set height(value: number) {
    this.setSize(this._width, value);
  }

  get size(): Size {
    return { width: this._width, height: this._height };
  }

  setSize(width: number, height: number): void {
    if (width !== this._width || height !== this._height) {
      this._width = width;
      this._height = height;
      this._notifyResize();
    }
  }

  get anchorX(): number {
    return this._anchorX;
  }
  get anchorY(): number {
    return this._anchorY;
  }

  /** The point of the node that sits at its position: 0, 0 is the lower left corner, 1, 1 the upper right. */
  setAnchor(x: number, y: number): void {
    if (x !== this._anchorX || y !== this._anchorY) {
      this._anchorX = x;
      this._anchorY = y;
      this._notifyResize();
    }
  }

  /** 0 to 255, for the node and all below it. At 0 nothing is drawn, yet the node keeps its place. */
  get opacity(): number {
    return this._opacity;
  }
  set opacity(value: number) {
    this._opacity = value;
    this.view.alpha = value / 255;
    this.view.renderable = value > 0;
  }

  /** Tints the node's own picture or text, not its children. */
  get color(): number {
    return this._color;
  }
  set color(value: number) {
    if (value !== this._color) {
      this._color = value;
      for (const component of this._components) {
        component.onRecolor?.();
      }
    }
  }

  /** Higher ones are drawn above their siblings. */
  get zIndex(): number {
    return this._zIndex;
  }
  set zIndex(value: number) {
    if (value !== this._zIndex) {
      this._zIndex = value;
      this.parent?._place(this);
      this.parent?._notifyChildrenChange();
    }
  }

  get data(): NodeData {
    this._data ??= {};
    return this._data;
  }

  // Tree

  get active(): boolean {
    return this._active;
  }
  set active(value: boolean) {
    if (value === this._active) {
      return;
    }
    this._active = value;
    this.view.visible = value;
    if (this.parent?._activeInScene) {
      this._setActiveInScene(value);
    }
    this.emit('active-changed', undefined);
    this.parent?._notifyChildrenChange();
  }

  /** Active like all its ancestors, and part of the scene. */
  get activeInScene(): boolean {
    return this._activeInScene;
  }

  addChild(child: Node, zIndex = child._zIndex): void {
    child._zIndex = zIndex;
    if (child.parent !== this) {
      child.removeFromParent();
      child._setParent(this);
      this._countListeners(child._below.touch, child._below.mouse);
    }
    this._place(child);
    if (this._activeInScene && child._active) {
      child._setActiveInScene(true);
    }
    this.emit('child-added', undefined);
    this._notifyChildrenChange();
  }

  /** Takes the node out of the tree; it can be added again. */
  removeFromParent(): void {
    const parent = this.parent;
    if (!parent) {
      return;
    }
    this._setActiveInScene(false);
    if (this.parent !== parent) {
      // A component has moved or removed the node while it fell asleep.
      return;
    }
    parent.children.splice(parent.children.indexOf(this), 1);
    parent.view.removeChild(this.view);
    parent._countListeners(-this._below.touch, -this._below.mouse);
    this._setParent(null);
    parent.emit('child-removed', undefined);
    parent._notifyChildrenChange();
  }

  destroyChildren(): void {
    for (const child of [...this.children]) {
      child.destroy();
    }
  }

  /** Whether this node lies somewhere below another. */
  isBelow(other: Node): boolean {
    for (let node = this.parent; node; node = node.parent) {
      if (node === other) {
        return true;
      }
    }
    return false;
  }

  get siblingIndex(): number {
    return this.parent ? this.parent.children.indexOf(this) : 0;
  }

  /** The child of that name, or further down along "a/b/c". */
  find(path: string): Node | null {
    let node: Node | null = this;
    for (const name of path.split('/')) {
      node = node?.children.find((child) => child.name === name) ?? null;
    }
    return node;
  }

  destroy(): void {
    if (!this.isValid) {
      return;
    }
    this.removeFromParent();
    this._dispose();
  }

  // Components

  addComponent<T extends Component>(type: ComponentClass<T>): T {
    const component = new type();
    component.node = this;
    this._components.push(component);
    component.onAttach?.();
    if (this._activeInScene) {
      component.$load();
      component.$setRunning(component.enabled);
    }
    return component;
  }

  /** Finds by class, a base class included, or by the name of the class. */
  getComponent<T extends Component>(type: ComponentType<T> | string): T | null {
    const found = this._components.find((component): component is T =>
      typeof type === 'string' ? hasClassName(component, type) : component instanceof type,
    );
    return found ?? null;
  }

  /** Components of a type on this node and below it, from the top down. */
  getComponentsInChildren<T extends Component>(type: ComponentType<T>, found: T[] = []): T[] {
    for (const component of this._components) {
      if (component instanceof type) {
        found.push(component);
      }
    }
    for (const child of this.children) {
      child.getComponentsInChildren(type, found);
    }
    return found;
  }

  getComponentInChildren<T extends Component>(type: ComponentType<T>): T | null {
    const own = this.getComponent(type);
    if (own) {
      return own;
    }
    for (const child of this.children) {
      const found = child.getComponentInChildren(type);
      if (found) {
        return found;
      }
    }
    return null;
  }

  get components(): readonly Component[] {
    return this._components;
  }

  // Events

  /**
   * Adds a listener, once for each callback and target. With `capture` it is called before the
   * nodes below.
   */
  on<E extends NodeEventName>(
    event: E,
    callback: (value: NodeEvents[E]) => void,
    target?: object,
    capture = false,
  ): void {
    this._listeners.add(event, callback, target, capture);
  }

  once<E extends NodeEventName>(
    event: E,
    callback: (value: NodeEvents[E]) => void,
    target?: object,
  ): void {
    const single = (value: NodeEvents[E]) => {
      this.off(event, single, target);
      callback.call(target, value);
    };
    this.on(event, single, target);
  }

  /** Removes a listener; without a callback all of the event, or all of the target. */
  off<E extends NodeEventName>(
    event: E,
    callback?: (value: NodeEvents[E]) => void,
    target?: object,
  ): void {
    this._listeners.remove(event, callback, target);
  }

  emit<E extends NodeEventName>(event: E, value: NodeEvents[E], capture = false): void {
    this._listeners.emit(event, value, capture);
  }

  hears(event: NodeEventName): boolean {
    return this._listeners.has(event);
  }

  // Space

  /**
   * Converts a point relative to this node's anchor to the screen, whose origin is the lower left
   * corner.
   */
  toWorld(point: Point = { x: 0, y: 0 }): Point {
    let { x, y } = point;
    for (let node: Node | null = this; node; node = node.parent) {
      x *= node._scaleX;
      y *= node._scaleY;
      if (node._angle !== 0) {
        ({ x, y } = rotate(x, y, node._angle));
      }
      x += node._x;
      y += node._y;
    }
    return { x, y };
  }

  /** Converts a point of the screen to one relative to this node's anchor. */
  toLocal(world: Point): Point {
    return this.fromParent(this.parent ? this.parent.toLocal(world) : world);
  }

  /** Converts a point of the parent's space into this node's. */
  fromParent(point: Point): Point {
    let x = point.x - this._x;
    let y = point.y - this._y;
    if (this._angle !== 0) {
      ({ x, y } = rotate(x, y, -this._angle));
    }
    return { x: x / this._scaleX, y: y / this._scaleY };
  }

  /** Whether a point in this node's own space lies on it. */
  contains(point: Point): boolean {
    if (this.touchArea) {
      return this.touchArea(point);
    }
    const left = -this._width * this._anchorX;
    const bottom = -this._height * this._anchorY;
    return (
      point.x >= left &&
      point.y >= bottom &&
      point.x < left + this._width &&
      point.y < bottom + this._height
    );
  }

  /** The middle of the node in its own space, wherever its anchor is. */
  get middle(): Point {
    return { x: (0.5 - this._anchorX) * this._width, y: (0.5 - this._anchorY) * this._height };
  }

  /** Box of the node's own scaled size in the parent's space, without its children. */
  get box(): Box {
    const width = this._width * Math.abs(this._scaleX);
    const height = this._height * Math.abs(this._scaleY);
    return {
      x: this._x - width * this._anchorX,
      y: this._y - height * this._anchorY,
      width,
      height,
    };
  }

  /** Box of the node's own size on the screen, without its children. */
  get ownWorldBox(): Box {
    const left = -this._width * this._anchorX;
    const bottom = -this._height * this._anchorY;
    const corners = [
      this.toWorld({ x: left, y: bottom }),
      this.toWorld({ x: left + this._width, y: bottom }),
      this.toWorld({ x: left, y: bottom + this._height }),
      this.toWorld({ x: left + this._width, y: bottom + this._height }),
    ];
    const x = Math.min(...corners.map((corner) => corner.x));
    const y = Math.min(...corners.map((corner) => corner.y));
    return {
      x,
      y,
      width: Math.max(...corners.map((corner) => corner.x)) - x,
      height: Math.max(...corners.map((corner) => corner.y)) - y,
    };
  }

  /** The box on the screen that takes in its active children too. */
  get worldBox(): Box {
    return this.children
      .filter((child) => child._active)
      .reduce((box, child) => boxUnion(box, child.worldBox), this.ownWorldBox);
  }

  // Inside the engine

  /** @internal */
  _dropComponent(component: Component): void {
    this._components.splice(this._components.indexOf(component), 1);
  }

  /** @internal The root of the scene is the one node that is active without a parent. */
  _setActiveInScene(value: boolean): void {
    if (!value) {
      this._sleep();
      return;
    }
    const woken: Node[] = [];
    this._wake(woken);
    for (const node of woken) {
      for (const component of [...node._components]) {
        if (node._activeInScene) {
          component.$setRunning(component.enabled);
        }
      }
    }
  }

  /** @internal */
  _countListeners(touch: number, mouse: number): void {
    if (touch === 0 && mouse === 0) {
      return;
    }
    for (let node: Node | null = this; node; node = node.parent) {
      node._below.touch += touch;
      node._below.mouse += mouse;
    }
  }

  private _setParent(parent: Node | null): void {
    this.parent = parent;
    for (const component of this._components) {
      component.onParentChange?.();
    }
  }

  private _wake(woken: Node[]): void {
    if (this._activeInScene || !this.isValid) {
      return;
    }
    this._activeInScene = true;
    woken.push(this);
    for (const component of [...this._components]) {
      component.$load();
    }
    for (const child of [...this.children]) {
      if (child._active && this._activeInScene) {
        child._wake(woken);
      }
    }
  }

  private _sleep(): void {
    if (!this._activeInScene) {
      return;
    }
    this._activeInScene = false;
    for (const component of [...this._components]) {
      component.$setRunning(false);
    }
    for (const child of [...this.children]) {
      child._sleep();
    }
  }

  private _dispose(): void {
    this.isValid = false;
    for (const child of [...this.children]) {
      child._dispose();
    }
    for (const component of [...this._components]) {
      component.$dispose();
    }
    this._listeners.clear();
    // The renderer would keep what it has batched for it.
    this.view.disableRenderGroup();
  }

  private _place(child: Node): void {
    const { children } = this;
    const old = children.indexOf(child);
    if (old >= 0) {
      children.splice(old, 1);
    }
    let index = children.length;
    while (index > 0 && children[index - 1]._zIndex > child._zIndex) {
      index--;
    }
    children.splice(index, 0, child);
    // A list may have hidden it there.
    child.view.culled = false;
    if (index === children.length - 1) {
      this.view.addChild(child.view);
    } else {
      // The components' own looks lie below all children.
      const above = this.view.children.indexOf(children[index + 1].view);
      const held = this.view.children.indexOf(child.view);
      this.view.addChildAt(child.view, held >= 0 && held < above ? above - 1 : above);
    }
  }

  private _notifyResize(): void {
    for (const component of this._components) {
      component.onResize?.();
    }
    if (this._listeners.has('resized')) {
      this.emit('resized', undefined);
    }
    this.parent?._notifyChildrenChange();
  }

  private _notifyChildrenChange(): void {
    for (const component of this._components) {
      component.onChildrenChange?.();
    }
  }
}

function rotate(x: number, y: number, degrees: number): Point {
  const radians = (degrees * Math.PI) / 180;
  const cos = Math.cos(radians);
  const sin = Math.sin(radians);
  return { x: x * cos - y * sin, y: x * sin + y * cos };
}

function hasClassName(component: Component, name: string): boolean {
  for (let type = component.constructor; type.name; type = Object.getPrototypeOf(type)) {
    if (type.name === name) {
      return true;
    }
  }
  return false;
}
