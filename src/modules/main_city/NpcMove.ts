import type { SingleEffectNode } from '@/core/common/SingleEffectNode';
import { UIItem } from '@/core/common/UIItem';
import { distance, Label, Node, type Point, type PointerInput, ref } from '@/engine';

export enum NpcDirect {
  UP = 0,
  DOWN = 1,
  LEFT = 2,
  RIGHT = 3,
}

/** Pixels in a second. */
const SPEED = 24;
/** Seconds with and without words, by turns. */
const TALK_TIME = 4;
const TALK_PAUSE = 7;
const SIZE = 0.8;
/** Distance of the feet below an animation's middle. */
const FEET = 22 * SIZE;

/** Someone who walks along a path over the map, to its end and back again. */
export class NpcMove extends UIItem {
  /** Runs on a tap. */
  callback: (() => void) | null = null;
  /** Gives what he says from time to time. */
  tipsCallback: (() => string) | null = null;
  /** Gives the names on the map that his words must not lie over. */
  findNames: () => readonly Node[] = () => [];

  private _bubble = ref(Node, 'bubble');
  private _words = ref(Label, 'bubble/label');

  private readonly _anims = new Map<NpcDirect, Node>();
  private readonly _path: Point[] = [];
  private _next = 0;
  private _step = 1;
  private _isWalking = false;
  /** Seconds until he begins or ends to speak. */
  private _talkTime = 0;

  addAnim(direct: NpcDirect, anim: SingleEffectNode): void {
    const holder = new Node(NpcDirect[direct]);
    holder.active = this._anims.size === 0;
    anim.scale = SIZE;
    anim.y = FEET;
    holder.addChild(anim);
    this.node.addChild(holder, -1);
    this._anims.set(direct, holder);
  }

  addPath(point: Point): void {
    this._path.push(point);
  }

  /** Sets off for the next point of the path; at an end he turns round. */
  toNextPoint(): void {
    if (!this._isWalking) {
      this._isWalking = true;
      this.node.position = this._path[0] ?? this.node.position;
    }
    if (this._path.length < 2) {
      return;
    }
    const isAtEnd = !this._path[this._next + this._step];
    this._step = isAtEnd ? -this._step : this._step;
    this._next += this._step;
    this._face(this._path[this._next]);
  }

  override onLoad(): void {
    super.onLoad();
    this._bubble.active = false;
    this.node.on('touch-end', this._onTap, this);
  }

  override update(seconds: number): void {
    this._talk(seconds);
    if (this._isWalking && this._path.length > 1) {
      this._walk(SPEED * seconds);
    }
  }

  private _walk(way: number): void {
    const place = this._placeAfter(way);
    this.node.position = place;
    if (place === this._path[this._next]) {
      this.toNextPoint();
    }
  }

  /** Position after a part of the way, at most the next point. */
  private _placeAfter(way: number): Point {
    const { x, y } = this.node;
    const target = this._path[this._next];
    const left = distance({ x, y }, target);
    const share = way / left;
    return left > way ? { x: x + (target.x - x) * share, y: y + (target.y - y) * share } : target;
  }

  private _face({ x, y }: Point): void {
    const [across, up] = [x - this.node.x, y - this.node.y];
    const aside = across < 0 ? NpcDirect.LEFT : NpcDirect.RIGHT;
    const ahead = up > 0 ? NpcDirect.UP : NpcDirect.DOWN;
    const isAside = Math.abs(across) > Math.abs(up) && this._anims.has(aside);
    const shown = this._anims.get(isAside ? aside : ahead);
    for (const holder of this._anims.values()) {
      holder.active = holder === shown;
    }
  }

  private _talk(seconds: number): void {
    if (!this.tipsCallback) {
      return;
    }
    this._talkTime -= seconds;
    const isTalking = !this._bubble.active;
    if (this._talkTime > 0 || (isTalking && !this._hasRoomToTalk())) {
      return;
    }
    this._words.text = this.tipsCallback();
    this._bubble.active = isTalking;
    this._talkTime = isTalking ? TALK_TIME : TALK_PAUSE;
  }

  /** Whether his words lie clear of all names, from here to where he falls silent: before he turns. */
  private _hasRoomToTalk(): boolean {
    const { x, y, width, height } = this._bubble;
    const end = this._placeAfter(SPEED * TALK_TIME);
    const places = [this.node.position, end];
    const covers = (name: Node) =>
      places.some(
        (place) =>
          Math.abs(place.x + x - name.x) < (width + name.width * name.scale) / 2 &&
          Math.abs(place.y + y - name.y) < (height + name.height * name.scale) / 2,
      );
    return end !== this._path[this._next] && !this.findNames().some(covers);
  }

  private _onTap(_event: PointerInput): void {
    this.callback?.();
  }
}
