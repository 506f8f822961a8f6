import { BentPicture, Component, clock, Node, type Point, ref, Sprite } from '@/engine';
import type { ConfidantData } from '@/static_data/ConfidantData';
import { clearAsyncImage, showAsyncImage } from '@/utils/asyncPictures';
import { fileOf } from '../ladyPictures';

const FACES = 'ui/scenes/confidant/face/';

/** Face, pivot of the head and size of the moving part, from the middle of the picture. */
const FACE: Point = { x: 0, y: 86 };
const NECK: Point = { x: 11, y: 20 };
const CHIN = 40;
const SHOULDERS = -40;

/** Growth of a breath, and the seconds between two of them. */
const BREATH = { by: 0.0025, every: 3 } as const;
const NOD = { degrees: 1.1, every: 5.3 } as const;
/** Seconds between two blinks, and seconds of a blink. */
const BLINK = { every: 3.7, seconds: 0.13 } as const;
const JOY = 1.5;

/** Animates a lady's picture: she breathes, looks round, blinks and smiles. */
export class LivingLady extends Component {
  private _picture = ref(BentPicture, '');
  private _face = ref(Node, 'face');
  private _blink = ref(Sprite, 'face/blink');
  private _joy = ref(Sprite, 'face/joy');

  private _angle = 0;
  private _lift = 0;
  private _joySeconds = 0;
  private _shift: Point = { x: 0, y: 0 };

  override onLoad(): void {
    this._picture.bend = (point) => this._bend(point);
  }

  /** @param shift Offset of the lady from the middle of her picture. */
  show(record: ConfidantData, shift: Point = { x: 0, y: 0 }): void {
    this._joySeconds = 0;
    this._shift = shift;
    for (const [mood, sprite] of [
      ['blink', this._blink],
      ['joy', this._joy],
    ] as const) {
      clearAsyncImage(sprite);
      showAsyncImage(sprite, `${FACES}${fileOf(record)}/${mood}`);
    }
  }

  smile(): void {
    this._joySeconds = JOY;
  }

  override update(seconds: number): void {
    const time = clock.now / 1000;
    this._joySeconds -= seconds;
    this._angle = NOD.degrees * (wave(time, NOD.every) + 0.5 * wave(time, 2.3 * NOD.every));
    this._lift = BREATH.by * (1 + wave(time, BREATH.every));
    const isJoyful = this._joySeconds > 0;
    this._joy.node.active = isJoyful;
    this._blink.node.active = !isJoyful && time % BLINK.every < BLINK.seconds;
    const place = { x: FACE.x + this._shift.x, y: FACE.y + this._shift.y };
    this._bend(place);
    this._face.setPosition(place.x, place.y);
    this._face.angle = this._angle;
  }

  private _bend(point: Point): void {
    const { x: across, y: up } = this._shift;
    const share = Math.min(1, Math.max(0, (point.y - up - SHOULDERS) / (CHIN - SHOULDERS)));
    const angle = (this._angle * share * share * (3 - 2 * share) * Math.PI) / 180;
    const neck = { x: NECK.x + across, y: NECK.y + up };
    const [x, y] = [point.x - neck.x, point.y - neck.y];
    point.x = neck.x + x * Math.cos(angle) - y * Math.sin(angle);
    point.y = neck.y + x * Math.sin(angle) + y * Math.cos(angle);
    point.y += (point.y + this.node.height / 2) * this._lift;
  }
}

const wave = (time: number, every: number): number => Math.sin((time / every) * 2 * Math.PI);
