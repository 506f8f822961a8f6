import { VexaPath } from '@/config/VexaPath';
import { Animator, BentPicture, Component, clock, type Point, ref } from '@/engine';
import type { HorseData } from '@/static_data/HorseData';
import { playPlistAsyncAni } from '@/utils/asyncPictures';

/** Joints of the horse from the middle of its picture: root of the tail, and base of the neck. */
const TAIL: Point = { x: 146, y: 34 };
const NECK: Point = { x: -88, y: 18 };
/** Offset from the neck to the eyes. */
const TO_HEAD: Point = { x: -118, y: 126 };
/** Base and size of the ears. */
const EARS = { x: -192, y: 186, width: 60, height: 40 };
/** Height of the belly: parts below it stand still, parts above the back rise with every breath. */
const BELLY = -90;
const BACK = 40;

const BREATH = { height: 4, seconds: 2.6 };
const SWING = { degrees: 6, seconds: 3 };
const NOD = { degrees: 1.4, seconds: 5.3 };
/** Now and then an ear twitches. */
const TWITCH = { degrees: 12, seconds: 0.18, every: 4.6 };

/** Frames per second, for horses of more than one picture. */
const SAMPLE = 6;
/** The dusk in which horses stand that the player does not have. */
const DIM = 0x6e6258;

/** A movement of the head: degrees downwards, and how long it takes. */
const TOSS = { degrees: -7, seconds: 0.7 };
const BITE = { degrees: 12, seconds: 1 };

/** A horse that breathes and swings its tail, tosses its head under the whip and lowers it to the trough. */
export class LivingHorse extends Component {
  private _picture = ref(BentPicture, '');
  private _animator = ref(Animator, '');

  private _act = TOSS;
  private _acted = Infinity;
  private _lift = 0;
  private _tail = 0;
  private _head = 0;
  private _ears = 0;

  override onLoad(): void {
    this._picture.bend = (point) => this._bend(point);
  }

  /** Calls back as soon as the horse is seen. */
  show(horse: HorseData, onShown = () => {}): void {
    const atlas = VexaPath.IMAGES_UI + horse.icon;
    const onPlay = () => {
      this.node.color = horse.isShowLock() ? DIM : 0xffffff;
      onShown();
    };
    playPlistAsyncAni(this._animator, atlas, onPlay, { speed: 1, sample: SAMPLE });
  }

  toss(): void {
    this._begin(TOSS);
  }

  eat(): void {
    this._begin(BITE);
  }

  override update(seconds: number): void {
    this._acted += seconds / this._act.seconds;
    const act = this._acted < 1 ? this._act.degrees * Math.sin(Math.PI * this._acted) : 0;
    this._lift = BREATH.height * wave(BREATH.seconds);
    this._tail = SWING.degrees * wave(SWING.seconds);
    this._head = NOD.degrees * wave(NOD.seconds) + act;
    const twitch = Math.min(1, ((clock.now / 1000) % TWITCH.every) / TWITCH.seconds);
    this._ears = TWITCH.degrees * Math.sin(Math.PI * twitch);
  }

  private _begin(act: typeof TOSS): void {
    this._act = act;
    this._acted = 0;
  }

  private _bend(point: Point): void {
    const fromNeck = { x: point.x - NECK.x, y: point.y - NECK.y };
    const alongNeck = (fromNeck.x * TO_HEAD.x + fromNeck.y * TO_HEAD.y) / lengthSquared(TO_HEAD);
    const intoTail = (point.x - TAIL.x) / 50;
    const upEar = (point.y - EARS.y) / EARS.height;
    const besideEar = 1 - Math.abs(point.x - EARS.x) / EARS.width;
    turn(point, EARS, this._ears * ease(upEar) * ease(besideEar));
    turn(point, NECK, this._head * ease(alongNeck));
    turn(point, TAIL, this._tail * ease(intoTail));
    point.y += this._lift * ease((point.y - BELLY) / (BACK - BELLY));
  }
}

const lengthSquared = ({ x, y }: Point) => x * x + y * y;

/** Swings between -1 and 1. */
const wave = (seconds: number) => Math.sin((clock.now / 1000 / seconds) * 2 * Math.PI);

/** Linear share from 0 to 1, for everything on the way. */
function ease(share: number): number {
  const way = Math.min(1, Math.max(0, share));
  return way * way * (3 - 2 * way);
}

function turn(point: Point, pivot: Point, degrees: number): void {
  // Most of the horse has nothing to do with its ends.
  if (degrees === 0) {
    return;
  }
  const angle = (degrees * Math.PI) / 180;
  const [cos, sin] = [Math.cos(angle), Math.sin(angle)];
  const x = point.x - pivot.x;
  const y = point.y - pivot.y;
  point.x = pivot.x + x * cos - y * sin;
  point.y = pivot.y + x * sin + y * cos;
}
