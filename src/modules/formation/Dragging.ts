import { Component, distance, Node, type Point, type PointerInput, ref, Sprite } from '@/engine';
import { clearAsyncImage, showAsyncImage } from '@/utils/asyncPictures';

/** Place on which a dragged figure can be dropped. */
export interface DropPlace {
  isUnder(world: Point): boolean;
  /** Shows that somebody can be dropped there, or that he would be now. */
  offer(state: 'nothing' | 'place' | 'here'): void;
}

interface Origin {
  fade(isFaded: boolean): void;
}

export interface Drag<Place extends DropPlace> {
  /** The picture that follows the finger. */
  readonly picture: string;
  /** Present place of the dragged person, who is dimmed there. */
  readonly origin?: Origin | null | undefined;
  /** Asked at every step: the answer to an earlier drop may have come meanwhile. */
  places(): readonly Place[];
  drop(place: Place | undefined, world: Point): void;
}

/** A touch that has moved so far is neither a tap nor the scrolling of a list. */
const SLOP = 18;

/**
 * Lets the player carry people over a screen. Heads and places announce on the event bus that they are touched, and
 * the screen says by `begin` what may come of it. Released where the touch began, nothing does.
 */
export class Dragging extends Component {
  /** The size of the picture over a place, and elsewhere. */
  overScale = 0.8;
  freeScale = 1.2;

  private _moveSp = ref(Node, 'moveSp');
  private _picture = ref(Sprite, 'moveSp/sp');

  /** The finger that is on this screen. What others announce is none of its business. */
  private _touch: number | null = null;
  private _drag: Drag<DropPlace> | null = null;
  private _isCarrying = false;
  private _offering: readonly DropPlace[] = [];

  // Buttons keep their touches from the screen above them, but not from those who hear first.
  override onEnable(): void {
    this.node.on('touch-start', this._startEvent, this, true);
    this.node.on('touch-move', this._moveEvent, this, true);
    this.node.on('touch-end', this._endEvent, this, true);
    this.node.on('touch-cancel', this._cancelEvent, this, true);
  }

  override onDisable(): void {
    this.node.off('touch-start', this._startEvent, this);
    this.node.off('touch-move', this._moveEvent, this);
    this.node.off('touch-end', this._endEvent, this);
    this.node.off('touch-cancel', this._cancelEvent, this);
    this._end();
  }

  begin<Place extends DropPlace>(drag: Drag<Place>): void {
    if (this._touch !== null && !this._isCarrying) {
      this._drag = drag;
    }
  }

  private _startEvent({ touch }: PointerInput): void {
    if (!this._isCarrying) {
      this._touch = touch.id;
      this._drag = null;
    }
  }

  private _moveEvent(event: PointerInput): void {
    if (event.touch.id === this._touch && this._drag) {
      this._follow(this._drag, event);
    }
  }

  private _endEvent({ touch }: PointerInput): void {
    if (touch.id === this._touch) {
      this._end();
    }
  }

  private _cancelEvent(event: PointerInput): void {
    if (event.touch.id !== this._touch) {
      return;
    }
    const drag = this._drag;
    // A list that begins to scroll takes the touch away.
    const isDrop = drag && !event.simulate && this._follow(drag, event);
    const place = isDrop ? this._containNode(drag, event.location) : undefined;
    this._end();
    if (isDrop) {
      drag.drop(place, event.location);
    }
  }

  /** Brings the picture to the finger. Gives whether the touch is a drag at all. */
  private _follow(drag: Drag<DropPlace>, { location, start }: PointerInput): boolean {
    if (!this._isCarrying && distance(location, start) < SLOP) {
      return false;
    }
    if (!this._isCarrying) {
      this._showMoveSp(drag);
    }
    const { _moveSp: node } = this;
    node.position = this.node.toLocal(location);
    const place = this._containNode(drag, location);
    node.scale = place ? this.overScale : this.freeScale;
    this._offer(drag.places(), place);
    return true;
  }

  private _showMoveSp(drag: Drag<DropPlace>): void {
    this._isCarrying = true;
    this._moveSp.active = true;
    showAsyncImage(this._picture, drag.picture);
    drag.origin?.fade(true);
  }

  private _containNode(drag: Drag<DropPlace>, world: Point): DropPlace | undefined {
    return drag.places().find((place) => place.isUnder(world));
  }

  private _offer(places: readonly DropPlace[], chosen?: DropPlace): void {
    for (const place of this._offering) {
      if (!places.includes(place)) {
        place.offer('nothing');
      }
    }
    for (const place of places) {
      place.offer(place === chosen ? 'here' : 'place');
    }
    this._offering = places;
  }

  private _end(): void {
    if (this._isCarrying) {
      this._isCarrying = false;
      this._offer([]);
      clearAsyncImage(this._picture);
      this._moveSp.active = false;
      this._drag?.origin?.fade(false);
    }
    this._drag = null;
    this._touch = null;
  }
}
