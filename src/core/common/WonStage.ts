import { AudioMgr } from '@/core/manager/AudioMgr';
import {
  Component,
  Label,
  Node,
  optionalRef,
  Picture,
  type Point,
  RichText,
  ref,
  Sprite,
} from '@/engine';
import { showAsyncImage } from '@/utils/asyncPictures';
import { onScreen } from './onScreen';
import { WonEntrance } from './WonEntrance';
import { WonPerson } from './WonPerson';

/** Prize of the player. */
export interface Prize {
  /** Title in four letters. */
  title: string;
  name: string;
  /** 1 to 7. */
  quality: number;
  picture?: string;
  /** Size and place of the picture; by default those of a thing. */
  shape?: keyof typeof SHAPES;
  /** Words of a person, and his skill. */
  words?: string;
  skillId?: number;
  /** Object that flies along the stroke and sticks at its end. */
  signature?: 'arrow' | 'blade' | 'feathers' | 'page' | 'print';
  /** A sentence about it; it may have markup. */
  saying?: string;
  /** Leads to where it lies now. */
  onGo?: () => void;
}

interface Shape {
  size: readonly [width: number, height: number];
  place: Point;
}

const SHAPES = {
  thing: { size: [380, 380], place: onScreen(640, 286) },
  sign: { size: [250, 250], place: onScreen(640, 290) },
  /** Half figure from `ui/scenes/figure`. */
  person: { size: [516, 675], place: onScreen(670, 272) },
  lady: { size: [460, 660], place: onScreen(640, 350) },
  building: { size: [560, 440], place: onScreen(640, 300) },
} satisfies Record<string, Shape>;

/** Size and distance of the large letters, by the smallest length of a name. */
const LETTERS = [
  [6, 64, 4],
  [4, 84, 12],
  [0, 108, 30],
] as const;

/**
 * Middle of a name on the stroke, and the left limit of a long one, which leaves room for the
 * title.
 */
const NAME = { middle: 360, left: 130 } as const;

/** Up to here there is no dust, and less light; from there on more of it, and the stage shakes. */
const PLAIN = 3;
const DIMMED = 0.7;
const RARE = 6;

/** Shows what has been won, one prize after another. A tap brings the end of an entrance forward, the next one goes on. */
export class WonStage extends Component {
  /** Every tap goes on, also in the middle of an entrance. */
  isHasty = false;

  picture = ref(Sprite, 'thing/picture');
  word = optionalRef(Label, 'writing/word');
  saying = ref(RichText, 'foot/saying');
  go = ref(Node, 'foot/go');
  private _entrance = ref(WonEntrance, '');
  private _person = ref(WonPerson, 'beside');
  private _deed = ref(Label, 'deed');
  private _light = ref(Picture, 'light');
  private _signature = ref(Picture, 'signature');
  private _rays = ref(Picture, 'rays');
  private _dust = ref(Node, 'dust');

  private _prizes: readonly Prize[] = [];
  private _onEnd = (): void => {};

  /** The rarest comes last. After it, or on the way to where a prize lies, this calls back. */
  present(prizes: Prize | readonly Prize[], onEnd: () => void): void {
    this._prizes = [prizes].flat().sort((one, other) => one.quality - other.quality);
    this._onEnd = onEnd;
    this._show();
  }

  onTap(): void {
    if (!this.isHasty && !this._entrance.isOver) {
      this._entrance.finish();
      return;
    }
    this._prizes = this._prizes.slice(1);
    this._show();
  }

  onGo(): void {
    const [prize] = this._prizes;
    this._onEnd();
    prize?.onGo?.();
  }

  private _show(): void {
    const [prize] = this._prizes;
    if (!prize) {
      this._onEnd();
      return;
    }
    const { title, name, quality, picture = '', shape = 'thing', saying = '', onGo } = prize;
    this._deed.text = title;
    this._write(name);
    this._person.show(name, prize.words ?? '', prize.skillId ?? 0);
    this.saying.text = saying;
    this.go.active = onGo !== undefined;
    showAsyncImage(this.picture, picture, () => this._place(SHAPES[shape]));
    // The button that leads on takes the signature's place.
    const signature = onGo ? undefined : prize.signature;
    this._signature.path = signature ? `ui/scenes/won/signature/${signature}` : '';
    this._glow(quality);
    this._entrance.begin(name.length, quality >= RARE, quality > PLAIN ? 1 : DIMMED);
    void AudioMgr.instance.playSfx('44-Triumph');
  }

  private _write(name: string): void {
    const [, size, spacing] = LETTERS.find(([from]) => name.length >= from) ?? LETTERS[0];
    if (this.word) {
      Object.assign(this.word, { fontSize: size, letterSpacing: spacing, text: name });
      const { node } = this.word;
      node.x = Math.max(NAME.middle, NAME.left + node.width / 2);
    }
  }

  /** Makes the picture as large as its shape allows. */
  private _place({ size, place }: Shape): void {
    const { node, spriteFrame } = this.picture;
    const { width, height } = spriteFrame?.originalSize ?? node;
    const scale = Math.min(size[0] / width, size[1] / height);
    node.setSize(width * scale, height * scale);
    node.position = place;
  }

  private _glow(quality: number): void {
    const light = `ui/scenes/won/light/${quality}`;
    this._light.path = light;
    this._rays.path = quality < RARE ? '' : light;
    this._dust.active = quality > PLAIN;
  }
}
