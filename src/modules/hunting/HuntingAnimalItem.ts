import { VexaPath } from '@/config/VexaPath';
import { loadFor } from '@/core/manager/loadFor';
import {
  AnimationClip,
  Animator,
  Component,
  distance,
  ease,
  Label,
  type Node,
  type Point,
  ProgressBar,
  ref,
  Sprite,
  SpriteAtlas,
  type SpriteFrame,
  stopTweens,
  type Tween,
  tween,
  WrapMode,
} from '@/engine';
import type { HuntingAnimalData } from '@/static_data/HuntingAnimalData';
import { laneFor } from './lanes';

/** Movements of an animal, by the names of their pictures. */
export enum ANIMAL_ANI_STATE {
  RUN = 'move',
  HURT = 'hit',
  DEAD = 'dead',
  LEAP = 'leap',
}
const { RUN, HURT, DEAD, LEAP } = ANIMAL_ANI_STATE;

/** Animal that has left the field. */
export interface GoneAnimal {
  readonly isKill: boolean;
  readonly data: HuntingAnimalData;
  readonly node: Node;
}

/** Receiver of an animal's events. */
export interface HuntingField {
  onAnimalDown(animal: HuntingAnimalItem): void;
  /** Called when an animal starts its leap at the hunter, and when it lands. */
  onAnimalLeap(animal: HuntingAnimalItem): void;
  onAnimalStrike(): void;
  _onAnimalDisappear(gone: GoneAnimal): void;
}

/** Pictures of an animation a second. */
const SAMPLE = 12.5;
/** Longest step of the animation in seconds; a longer pause, such as a hidden page, is skipped. */
const LONGEST_STEP = 0.05;
/** Seconds for which an animal runs, and for which it then stands. */
const RUN_TIME = 1.5;
const REST_TIME = 0.7;
/** Seconds of the leap at the hunter, and its end point. */
const LEAP_TIME = 1.5;
const BEFORE_HUNTER = { x: 0.2, y: -60, scale: 1.7 } as const;
const FIRST_LEAP_SCALE = 0.45;
const LEAP_REACH = 150;
const FEET = 0.2;
const ABOVE = 14;

/** Animal of the hunt. It crosses the field, and each arrow costs it some strength. */
export class HuntingAnimalItem extends Component {
  field: HuntingField | null = null;
  /** Factor of the animal's speed. */
  pace = 1;

  private _anim = ref(Animator, 'anim');
  private _sprite = ref(Sprite, 'anim');
  private _hpBar = ref(ProgressBar, 'hpBar');
  private _hpVal = ref(Label, 'hpVal');

  private _data: HuntingAnimalData | null = null;
  private _blood = 0;
  private _state = RUN;
  /** Direction: 1 to the right, -1 to the left. */
  private _way = 1;
  private _size = 1;
  private _body = { width: 0, height: 0 };
  private _fallen: SpriteFrame | null = null;
  private _isLeaping = false;
  private _passed = 0;
  private _from: Point = { x: 0, y: 0 };
  private _dropArt: (() => void) | null = null;

  get data(): HuntingAnimalData | null {
    return this._data;
  }

  /** Whether the animal leaps at the hunter, or has been killed in the leap. */
  get isLeaping(): boolean {
    return this._isLeaping;
  }

  override onLoad(): void {
    this._anim.motions = { [DEAD]: (node) => this._fall(node) };
    this._anim.node.on('animation-finished', this._onPlayed, this);
  }

  /** Starts the animal at one side of the field. */
  initData(data: HuntingAnimalData): void {
    this._data = data;
    this._blood = data.blood;
    this._state = RUN;
    this._isLeaping = false;
    this._passed = Math.random() * RUN_TIME;
    const { y, size } = laneFor(data);
    this._size = size;
    this._way = Math.random() < 0.5 ? 1 : -1;
    this.node.setPosition(-this._way * this._edge, y);
    const { node } = this._anim;
    stopTweens(node);
    Object.assign(node, { x: 0, y: 0, angle: 0, opacity: 255, scaleX: this._way * size });
    node.scaleY = size;
    node.setAnchor(0.5, FEET);
    this._showBlood();
    this._dropArt?.();
    const path = VexaPath.EFFECT_HUNTING + data.icon;
    this._dropArt = loadFor(this, path, SpriteAtlas, (atlas) => this._dress(atlas));
  }

  override update(seconds: number): void {
    const step = Math.min(seconds, LONGEST_STEP);
    if (this._state === LEAP) {
      this._leap(step);
    } else if (this._state !== DEAD) {
      this._run(step * this.pace);
    }
  }

  /** Whether an arrow at this place, within a tolerance, hits the animal. */
  isAt(place: Point, near: number): boolean {
    if (this._state === LEAP) {
      return distance(place, this.node.position) < LEAP_REACH * this._anim.node.scaleY + near;
    }
    const across = Math.abs(place.x - this.node.x);
    const up = place.y - this.node.y;
    const { width, height } = this._body;
    return (
      this._state !== DEAD &&
      across < (width / 2) * this._size + near &&
      up > -near &&
      up < height * this._size + near
    );
  }

  /** Takes an arrow; during the leap any arrow kills. */
  takeArrow(): void {
    this._blood = this._isLeaping ? 0 : this._blood - 1;
    this._showBlood();
    if (this._blood <= 0) {
      this._state = DEAD;
      this.field?.onAnimalDown(this);
      this._anim.play(DEAD);
      if (!this._isLeaping) {
        this._sprite.spriteFrame = this._fallen;
      }
    } else {
      this._state = HURT;
      this._anim.play(HURT);
    }
  }

  private get _edge(): number {
    return (this.node.parent?.width ?? 0) / 2 + 150 * this._size;
  }

  private _dress(atlas: SpriteAtlas): void {
    const steps = atlas.frames.filter(({ name }) => name.startsWith(RUN));
    this._fallen = atlas.getSpriteFrame(DEAD);
    this._body = steps[0]?.trimmedSize ?? this._body;
    this._anim.addClip(new AnimationClip(RUN, steps, SAMPLE));
    for (const name of [HURT, LEAP]) {
      this._anim.addClip(new AnimationClip(name, [atlas.getSpriteFrame(name)], SAMPLE));
    }
    const head = (this._body.height + ABOVE) * this._size;
    this._hpBar.node.y = head;
    this._hpVal.node.y = head;
    this._anim.play(RUN, WrapMode.Loop);
  }

  private _run(step: number): void {
    const { speed = 0, rests, flies } = this._data ?? {};
    this._passed += step;
    const isResting =
      rests === 1 && this.pace <= 1 && this._passed % (RUN_TIME + REST_TIME) > RUN_TIME;
    this._anim.speed = isResting ? 0 : this.pace;
    if (isResting) {
      return;
    }
    this.node.x += this._way * speed * this._size * step;
    if (flies) {
      this.node.y += 70 * Math.cos(this._passed * 3) * step;
    }
    if (this._way * this.node.x > this._edge) {
      this._leave(false);
    }
  }

  private _showBlood(): void {
    const { blood = 1 } = this._data ?? {};
    const isShown = this._blood > 0 && this._state !== LEAP;
    this._hpBar.node.active = isShown;
    this._hpVal.node.active = isShown;
    this._hpBar.progress = this._blood / blood;
    this._hpVal.text = `${this._blood}/${blood}`;
  }

  private _onPlayed(): void {
    if (this._state === DEAD) {
      this._leave(true);
    } else if (this._state === HURT) {
      this._state = RUN;
      if (this._data?.fierce && this._blood === 1 && this.pace === 1) {
        this._turn();
      } else {
        this._anim.play(RUN, WrapMode.Loop);
      }
    }
  }

  // The leap at the hunter

  private _turn(): void {
    this._state = LEAP;
    this._isLeaping = true;
    this._passed = 0;
    this._from = this.node.position;
    this._anim.speed = 1;
    this._anim.node.setAnchor(0.5, 0.5);
    this._anim.node.scale = FIRST_LEAP_SCALE * this._size;
    this._anim.play(LEAP);
    this._showBlood();
    this.field?.onAnimalLeap(this);
  }

  private _leap(step: number): void {
    this._passed += step;
    const share = Math.min(1, this._passed / LEAP_TIME);
    const near = share ** 2.4;
    const { x, y, scale } = BEFORE_HUNTER;
    const first = FIRST_LEAP_SCALE * this._size;
    this._anim.node.scale = first + (scale - first) * near;
    // Arc of the leap.
    const arc = 130 * Math.sin(share * Math.PI);
    this.node.setPosition(
      this._from.x * (1 - (1 - x) * near),
      this._from.y + (y - this._from.y) * near + arc,
    );
    if (share === 1) {
      this.field?.onAnimalStrike();
      this._leave(false);
    }
  }

  /** Falls out of the leap, or slides to a stop on the ground. */
  private _fall(node: Node): Tween {
    if (this._isLeaping) {
      return tween(node)
        .to(0.12, { angle: 14, scale: node.scale * 0.94 })
        .to(0.4, { y: -520, angle: 50 }, ease.sineIn);
    }
    if (this._data?.flies) {
      return tween(node)
        .to(0.5, { y: -this.node.y - 60, angle: -this._way * 200 }, ease.sineIn)
        .to(0.2, { opacity: 0 });
    }
    const [way, size] = [this._way, this._size];
    return tween(node)
      .to(0.1, { y: 44 * size, x: way * 18, angle: -way * 14 })
      .to(0.12, { y: 0, x: way * 40, angle: 0 }, ease.sineIn)
      .to(0.08, { y: 9 * size, x: way * 50 })
      .to(0.08, { y: 0, x: way * 56 })
      .delay(0.3)
      .to(0.2, { opacity: 0 });
  }

  private _leave(isKill: boolean): void {
    if (this._data) {
      this.field?._onAnimalDisappear({ isKill, data: this._data, node: this.node });
    }
  }
}
