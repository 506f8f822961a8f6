import { Component, type Ease, ease, Mask, Node, ref, Sprite } from '@/engine';

/** When something begins, how long it takes, how it speeds up, and what is seen at each share of its way. */
type Move = readonly [from: number, seconds: number, easing: Ease, show: (share: number) => void];

const NAME_FROM = 0.74;
const SECONDS_A_LETTER = 0.07;
/** Start of the prize's movement: distance below its place, and scale. */
const STEP = { below: 40, from: 0.82 } as const;
/** Movement of the stage when the name of a rare prize appears. */
const SHAKE = { by: 4, seconds: 0.2 } as const;
/** The gold dust rises, fades and begins anew. */
const DUST = { speed: 14, seconds: 12 } as const;
/** Final position of the signature, and the distance from which it comes. */
const SIGNED = 370;
const FLIGHT = 1200;

/**
 * Animation for every new thing: light opens, a brush draws the ring and the stroke, the thing
 * steps forward, and its name is written. Afterwards only light and dust continue to move.
 */
export class WonEntrance extends Component {
  private _ground = ref(Node, 'ground');
  private _light = ref(Node, 'light');
  private _rays = ref(Node, 'rays');
  private _ring = ref(Sprite, 'ring');
  private _thing = ref(Node, 'thing');
  private _dust = ref(Node, 'dust');
  private _stroke = ref(Sprite, 'stroke');
  private _deed = ref(Node, 'deed');
  private _writing = ref(Mask, 'writing');
  private _signature = ref(Node, 'signature');
  private _beside = ref(Node, 'beside');
  private _foot = ref(Node, 'foot');

  private _moves: readonly Move[] = [];
  private _passed = 0;
  private _end = 0;

  get isOver(): boolean {
    return this._passed >= this._end;
  }

  /** Starts the animation for the length of a name, with a rarity and a strength of the light. */
  begin(letters: number, isRare: boolean, strength: number): void {
    const written = NAME_FROM + letters * SECONDS_A_LETTER;
    const { linear, quintOut, backOut } = ease;
    this._moves = [
      [0, 0.15, linear, (share) => fade(this._ground, share)],
      [0.05, 0.25, quintOut, (share) => open(this._light, share, strength)],
      [0.1, 0.3, quintOut, (share) => open(this._rays, share, 0.4)],
      [0.15, 0.3, linear, (share) => fill(this._ring, share)],
      [0.3, 0.26, backOut, (share) => this._stepForward(share)],
      [0.54, 0.2, linear, (share) => fill(this._stroke, share)],
      [0.64, 0.1, linear, (share) => fade(this._deed, share)],
      [NAME_FROM, written - NAME_FROM, linear, (share) => this._write(share)],
      [written, SHAKE.seconds, linear, (share) => this._shake(isRare ? 1 - share : 0)],
      [written, 0.14, linear, (share) => this._sign(share)],
      [written + 0.14, 0.2, linear, (share) => tremble(this._signature, 1 - share)],
      [written, SHAKE.seconds, linear, (share) => this._tellMore(share)],
    ];
    this._end = written + 0.34;
    this._passed = 0;
    this._draw();
  }

  finish(): void {
    this._passed = Math.max(this._passed, this._end);
    this._draw();
  }

  override update(seconds: number): void {
    if (!this.isOver) {
      this._passed += seconds;
      this._draw();
    }
    this._drift(seconds);
  }

  private _draw(): void {
    for (const [from, seconds, easing, show] of this._moves) {
      show(easing(Math.min(1, Math.max(0, (this._passed - from) / seconds))));
    }
  }

  private _stepForward(share: number): void {
    const { _thing: thing } = this;
    fade(thing, Math.min(1, share * 2));
    thing.scale = STEP.from + (1 - STEP.from) * share;
    thing.y = (share - 1) * STEP.below;
  }

  /** The mask opens over the name from its first letter to its last. */
  private _write(share: number): void {
    const { node } = this._writing;
    const [word] = node.children;
    node.width = word.x + (share - 0.5) * (word.width + 40);
  }

  private _sign(share: number): void {
    this._signature.x = SIGNED + (share - 1) * FLIGHT;
    fade(this._signature, share > 0 ? 1 : 0);
  }

  private _tellMore(share: number): void {
    fade(this._beside, share);
    fade(this._foot, share);
  }

  private _shake(strength: number): void {
    this.node.x = strength > 0 ? SHAKE.by * strength * Math.sin(this._passed * 90) : 0;
  }

  private _drift(seconds: number): void {
    const { _dust: dust } = this;
    dust.y = (dust.y + DUST.speed * seconds) % (DUST.speed * DUST.seconds);
    dust.opacity = 255 * Math.sin((dust.y / DUST.speed / DUST.seconds) * Math.PI);
  }
}

function fade(node: Node, share: number): void {
  node.opacity = 255 * share;
}

function open(light: Node, share: number, strength = 1): void {
  light.scale = 0.3 + 0.7 * share;
  fade(light, share * strength);
}

function tremble(node: Node, strength: number): void {
  node.angle = 3 * strength * Math.sin(strength * 40);
}

function fill(sprite: Sprite, share: number): void {
  sprite.fill = share;
}
