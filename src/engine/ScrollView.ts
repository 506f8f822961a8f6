import { Component } from './Component';
import { hideUnseen } from './hideUnseen';
import { Layout } from './Layout';
import type { Node } from './Node';
import type { NodeEventName } from './NodeEvents';
import { distance, type Point } from './Point';
import type { PointerInput } from './PointerInput';
import { screen } from './Screen';
import { ScrollAxis } from './ScrollAxis';

/**
 * Distance from which on a movement scrolls; below it a touch is a tap. For a finger it is a share
 * of its width.
 */
const SLOP = 8;
const FINGER_SLOP = 0.2;
/** A tap on content that runs faster only stops it. */
const TAP_SPEED = 80;
const WHEEL_SECONDS = 0.15;

const TOUCHES = ['touch-start', 'touch-move', 'touch-end', 'touch-cancel'] as const;

type EndEvent = Extract<NodeEventName, `scroll-to-${string}`>;
/** 0: cannot scroll that way; 1: is at its end there, and only bounces; 2: has room. */
type Fitness = 0 | 1 | 2;

/**
 * Moves a large content behind a small view. On its node stands a masked child "view", in it "content":
 *
 *     <node name="list" size={[400, 500]}>
 *       <ScrollView />
 *       <node name="view" size="full"><Mask />
 *         <node name="content" anchor={[0.5, 1]} size={[400, 0]}><Layout fits />…</node>
 *       </node>
 *     </node>
 *
 * Content that fits does not scroll. When a finger begins to scroll, what it has touched gets a cancel marked
 * `simulate`; one that moves across the list instead stays with what it has touched.
 */
export class ScrollView extends Component {
  horizontal = false;
  vertical = true;
  /** Runs on when the finger lets go. */
  inertia = true;
  /** Can be drawn beyond its ends, and springs back. */
  bounces = true;
  /** A finger scrolls if it goes this many times as far along the list as across it; more where rows can be carried off. */
  straightness = 1;

  protected readonly across = new ScrollAxis();
  protected readonly down = new ScrollAxis();

  private _contentPath = 'view/content';
  private _content: Node | null = null;
  /**
   * Distance from the anchors of content and view to their upper left corners, as measured last.
   */
  private _contentCorner: Point = { x: 0, y: 0 };
  private _viewCorner: Point = { x: 0, y: 0 };
  private _isFitted = false;

  private _state: 'resting' | 'held' | 'running' = 'resting';
  private _touch: number | null = null;
  private _touchStart: Point = { x: 0, y: 0 };
  private _touchLast: Point = { x: 0, y: 0 };
  private readonly _endsReached = new Set<EndEvent>(['scroll-to-left', 'scroll-to-top']);

  /** Moved node, found by its path, which a prefab can change. */
  get content(): Node | null {
    this._content ??= this.node.find(this._contentPath);
    return this._content;
  }
  set content(value: Node | string | null) {
    if (typeof value === 'string') {
      this._contentPath = value;
      return;
    }
    const { isRunning } = this;
    if (isRunning) {
      this._leaveContent();
    }
    this._content = value;
    if (isRunning) {
      this._joinContent();
    }
  }

  override onEnable(): void {
    const { node } = this;
    node.on('touch-start', this._onTouchStart, this, true);
    node.on('touch-move', this._onTouchMove, this, true);
    node.on('touch-end', this._onTouchEnd, this, true);
    node.on('touch-cancel', this._onTouchEnd, this, true);
    node.on('mouse-wheel', this._onWheel, this, true);
    for (const event of TOUCHES) {
      node.on(event, this._keepOwn, this);
    }
    this._joinContent();
  }

  override onDisable(): void {
    const { node } = this;
    node.off('touch-start', this._onTouchStart, this);
    node.off('touch-move', this._onTouchMove, this);
    node.off('touch-end', this._onTouchEnd, this);
    node.off('touch-cancel', this._onTouchEnd, this);
    node.off('mouse-wheel', this._onWheel, this);
    for (const event of TOUCHES) {
      node.off(event, this._keepOwn, this);
    }
    this._leaveContent();
    this._touch = null;
    if (node.isValid) {
      this.stopScroll();
    }
  }

  override update(seconds: number): void {
    if (this._state === 'held') {
      this.across.feel(seconds);
      this.down.feel(seconds);
    } else if (this._state === 'running') {
      const movesAcross = this.across.advance(seconds, this.bounces);
      const movesDown = this.down.advance(seconds, this.bounces);
      this._place();
      if (!movesAcross && !movesDown) {
        this._rest();
      }
    }
  }

  // Scrolling by code, at once or over some seconds

  /** Distance of the content from its start: x falls from 0 to the left, y rises from 0 upwards. */
  get offset(): Point {
    this._measure();
    return { x: 0 - this.across.at, y: this.down.at };
  }

  /** The greatest distances it can be scrolled, both positive. */
  get maxOffset(): Point {
    this._settle();
    return { x: this.across.limit, y: this.down.limit };
  }

  get isScrolling(): boolean {
    return this._state !== 'resting';
  }

  /** A finger is moving it. */
  get isHeld(): boolean {
    return this._state === 'held';
  }

  scrollToTop(seconds = 0): void {
    this._scrollTo(null, 0, seconds);
  }

  scrollToBottom(seconds = 0): void {
    this._scrollTo(null, Infinity, seconds);
  }

  scrollToLeft(seconds = 0): void {
    this._scrollTo(0, null, seconds);
  }

  /** Scrolls to distances from the upper left corner, both positive. */
  scrollToOffset({ x, y }: Partial<Point>, seconds = 0): void {
    this._scrollTo(x ?? null, y ?? null, seconds);
  }

  /**
   * Scrolls to a share of the way: x 0 is the left end and 1 the right one, y 0 the bottom and 1
   * the top.
   */
  scrollToFraction({ x, y }: Partial<Point>, seconds = 0): void {
    const max = this.maxOffset;
    this._scrollTo(
      x === undefined ? null : x * max.x,
      y === undefined ? null : (1 - y) * max.y,
      seconds,
    );
  }

  /** Stays where it is, whatever moved it. */
  stopScroll(): void {
    this.across.stop();
    this.down.stop();
    this._rest();
  }

  /** For subclasses: runs with every movement, before it is announced. */
  protected onScroll(): void {}

  /** For subclasses: everything has come to rest. */
  protected onRest(): void {}

  /** For subclasses: the finger has let go. */
  protected onRelease(): void {
    if (!this.inertia) {
      this.across.stop();
      this.down.stop();
    }
  }

  /** Scrolls by a turn of the wheel, positive towards the end. */
  protected onWheel(turn: number): void {
    const axis = this._wheelAxis;
    this._measure();
    axis.goTo(axis.goal + turn, WHEEL_SECONDS);
    this._begin('running');
  }

  private _scrollTo(x: number | null, y: number | null, seconds: number): void {
    this._settle();
    this._measure();
    const time = this.isRunning ? seconds : 0;
    if (x !== null) {
      this.across.goTo(x, time);
    }
    if (y !== null) {
      this.down.goTo(y, time);
    }
    if (time > 0) {
      this._begin('running');
    } else {
      this._place();
    }
  }

  // Fingers and wheel

  private _onTouchStart(event: PointerInput): void {
    if (event.sham || this._state === 'held') {
      return;
    }
    this._touch = event.touch.id;
    this._touchStart = this._touchLast = this.node.toLocal(event.location);
    const speed = Math.hypot(this.across.speed, this.down.speed);
    if (speed < TAP_SPEED && !this.across.isBeyond && !this.down.isBeyond) {
      this.stopScroll();
      return;
    }
    this.across.stop();
    this.down.stop();
    event.stopPropagation();
    this._grab(event);
  }

  private _onTouchMove(event: PointerInput): void {
    if (event.sham || event.touch.id !== this._touch) {
      return;
    }
    const place = this.node.toLocal(event.location);
    if (this._state !== 'held') {
      if (distance(place, this._touchStart) >= Math.max(SLOP, event.touch.finger * FINGER_SLOP)) {
        this._decide(event, place);
      }
      return;
    }
    const last = this._touchLast;
    this._touchLast = place;
    if (this.horizontal) {
      this.across.pull(last.x - place.x, this.bounces);
    }
    if (this.vertical) {
      this.down.pull(place.y - last.y, this.bounces);
    }
    this._place();
  }

  private _onTouchEnd(event: PointerInput): void {
    if (event.sham || event.simulate || event.touch.id !== this._touch) {
      return;
    }
    this._touch = null;
    if (this._state === 'held') {
      this._state = 'running';
      this.onRelease();
    }
  }

  private _onWheel(event: PointerInput): void {
    const turn = -event.wheel;
    const taker = this._findAbove(event.target, (view) => (view._wheelAxis.hasRoom(turn) ? 2 : 0));
    if (taker === this) {
      event.stopPropagation();
      this.onWheel(turn);
    }
  }

  /** The finger has decided on a direction, and with it on the list that scrolls, if any. */
  private _decide(event: PointerInput, place: Point): void {
    const way = { x: place.x - this._touchStart.x, y: place.y - this._touchStart.y };
    const taker = this._findAbove(event.target, (view) => view._suits(way));
    if (taker === this && !event.touch.owner) {
      this._touchLast = place;
      this._grab(event);
    } else {
      this._touch = null;
    }
  }

  private _grab(event: PointerInput): void {
    screen.input.takeOver(event.touch.id, this.node);
    this._measure();
    this._begin('held');
  }

  /** The innermost view round a node that suits best. */
  private _findAbove(start: Node, rate: (view: ScrollView) => Fitness): ScrollView | null {
    let found: ScrollView | null = null;
    for (let node: Node | null = start; node; node = node.parent) {
      const view = node.getComponent(ScrollView);
      const fitness = view?.isRunning ? rate(view) : 0;
      if (fitness === 2) {
        return view;
      }
      found ??= fitness === 1 ? view : null;
    }
    return found;
  }

  private _suits(way: Point): Fitness {
    const isAcross = Math.abs(way.x) > Math.abs(way.y);
    const axis = isAcross ? this.across : this.down;
    const [along, aside] = isAcross ? [way.x, way.y] : [way.y, way.x];
    const isStraight = Math.abs(along) >= Math.abs(aside) * this.straightness;
    if (axis.limit === 0 || !isStraight || !(isAcross ? this.horizontal : this.vertical)) {
      return 0;
    }
    return axis.hasRoom(isAcross ? -way.x : way.y) ? 2 : 1;
  }

  private get _wheelAxis(): ScrollAxis {
    return this.vertical ? this.down : this.across;
  }

  /** Ancestors do not hear of touches that belong to the list itself. */
  private _keepOwn(event: PointerInput): void {
    if (event.target === this.node) {
      event.stopPropagation();
    }
  }

  private _begin(state: 'held' | 'running'): void {
    const wasResting = this._state === 'resting';
    this._state = state;
    if (wasResting) {
      this.node.emit('scroll-began', this);
    }
  }

  private _rest(): void {
    if (this._state !== 'resting') {
      this._state = 'resting';
      this.across.settle();
      this.down.settle();
      this._moveContent();
      this.onRest();
      this.node.emit('scroll-ended', this);
    }
  }

  // The place of the content

  private _joinContent(): void {
    const { content } = this;
    if (content?.parent) {
      const window = content.parent;
      content.view.onRender = () => hideUnseen(content, window);
      content.on('resized', this._refit, this);
      content.parent.on('resized', this._refit, this);
      this._isFitted = false;
      this._refit();
    }
  }

  private _leaveContent(): void {
    if (this._content) {
      this._content.view.onRender = null;
    }
    this._content?.off('resized', this._refit, this);
    this._content?.parent?.off('resized', this._refit, this);
  }

  /** Keeps the same part in view after a change of size, if there is still enough content. */
  private _refit(): void {
    const { content } = this;
    const view = content?.parent;
    if (!content || !view || view.width * view.height === 0) {
      return;
    }
    if (this._isFitted) {
      this._measure();
    }
    this._contentCorner = cornerOf(content, content.scaleX, content.scaleY);
    this._viewCorner = cornerOf(view);
    if (!this._isFitted) {
      this._isFitted = true;
      this._measure();
    }
    this.across.limit = Math.max(0, content.box.width - view.width);
    this.down.limit = Math.max(0, content.box.height - view.height);
    if (this._state === 'resting') {
      this.across.stayWithin();
      this.down.stayWithin();
    }
    this._moveContent();
  }

  /** Reads the place from the content itself, since code may have moved it. */
  private _measure(): void {
    if (this._content) {
      const { x, y } = this._content;
      this.across.at = this._viewCorner.x - this._contentCorner.x - x;
      this.down.at = this._contentCorner.y - this._viewCorner.y + y;
    }
  }

  private _place(): void {
    this._moveContent();
    this.onScroll();
    this.node.emit('scrolling', this);
    this._reach('scroll-to-left', this.across.at <= 0);
    this._reach('scroll-to-right', this.across.limit > 0 && this.across.at >= this.across.limit);
    this._reach('scroll-to-top', this.down.at <= 0);
    this._reach('scroll-to-bottom', this.down.limit > 0 && this.down.at >= this.down.limit);
  }

  private _moveContent(): void {
    this._content?.setPosition(
      this._viewCorner.x - this._contentCorner.x - this.across.at,
      this._viewCorner.y - this._contentCorner.y + this.down.at,
    );
  }

  /** Announces an end when it comes into view. */
  private _reach(end: EndEvent, isThere: boolean): void {
    if (!isThere) {
      this._endsReached.delete(end);
    } else if (!this._endsReached.has(end)) {
      this._endsReached.add(end);
      this.node.emit(end, this);
    }
  }

  /** Rows that were added a moment ago count as well. */
  private _settle(): void {
    this.content?.getComponent(Layout)?.settle();
  }
}

/** Vector from a node's anchor to its upper left corner. */
function cornerOf({ width, height, anchorX, anchorY }: Node, scaleX = 1, scaleY = 1): Point {
  return { x: -width * anchorX * scaleX, y: height * (1 - anchorY) * scaleY };
}
