import { VexaPath } from '@/config/VexaPath';
import {
  Component,
  clock,
  ease,
  Label,
  Node,
  ProgressBar,
  ref,
  Sprite,
  stopTweens,
  tween,
} from '@/engine';
import type { GeneralData } from '@/static_data/GeneralData';
import { pictureName } from '@/static_data/picturePath';
import { QUALITY_INK } from '@/theme';
import { clearAsyncImage, showAsyncImage } from '@/utils/asyncPictures';
import { Formula } from '@/utils/Formula';
import { bounceNumber } from './bounceNumber';
import type { FieldPlace } from './fieldPlaces';

const PICTURES = 'ui/scenes/drill/';
const PLATE_WIDTH = 136;
/** Distance that a new general walks to his place. */
const WAY = -115;

/** Seconds between two blows, and the parts of one. */
const PAUSE = 2.4;
const PAUSE_OF_CHOSEN = 1.6;
const RAISE = 0.5;
const STRIKE = 0.09;
const SWEEP = 0.18;
const SETTLE = 0.4;
/** Seconds for which the bar stays full after a new level. */
const FULL = 0.3;
/** Degrees, to the left. */
const RAISED = 20;
const STRUCK = -17;
const LEANS = -2.6;
const ROCKS = -5;

/** A place of the drill field: free, or with somebody who beats a man of straw, with his name and progress below. */
export class DrillPlace extends Component {
  private _stage = ref(Node, 'stage');
  private _floor = ref(Sprite, 'stage/floor');
  private _halo = ref(Node, 'stage/halo');
  private _aim = ref(Sprite, 'stage/aim');
  private _person = ref(Node, 'stage/person');
  private _body = ref(Sprite, 'stage/person/body');
  private _weapon = ref(Sprite, 'stage/person/weapon');
  private _hand = ref(Sprite, 'stage/person/hand');
  private _sweep = ref(Node, 'stage/person/sweep');
  private _ring = ref(Node, 'stage/ring');
  private _plate = ref(Node, 'plate');
  private _name = ref(Label, 'plate/name');
  private _level = ref(Label, 'plate/level');
  private _bar = ref(ProgressBar, 'plate/bar');

  private _general: GeneralData | null = null;
  private _path = '';
  private _isChosen = false;
  /** Whether he practises with a weapon in his hand; others shoot or teach. */
  private _strikes = false;
  /** Time up to which the bar stays full after a new level. */
  private _fullUntil = 0;

  get generalId(): number {
    return this._general?.id ?? 0;
  }

  settle({ x, y, size, step }: FieldPlace): void {
    this.node.setPosition(x, y);
    this._stage.scale = size;
    this._plate.y = -64 * size - 7;
    this._plate.scale = Math.min(1, step / PLATE_WIDTH);
  }

  show(general: GeneralData | null, isChosen: boolean): void {
    const isNew = general !== null && general !== this._general;
    this._general = general;
    this._isChosen = isChosen && general !== null;
    this._plate.active = general !== null;
    this._halo.active = this._isChosen;
    const used = this._isChosen ? 'chosen' : 'used';
    showAsyncImage(this._floor, `${PICTURES}floor/${general ? used : 'free'}`);
    if (general) {
      this._dress(general);
      this._tell(general);
    } else {
      this._clear();
    }
    if (isNew) {
      this._enter();
    }
  }

  /** The bar runs full, rings of gold rise, and the level jumps. */
  shine(): void {
    this._fullUntil = clock.now + FULL * 1000;
    this._bar.progress = 1;
    this.scheduleOnce(() => this._showProgress(), FULL);
    const { _ring: ring } = this;
    stopTweens(ring);
    Object.assign(ring, { y: 0, opacity: 255, active: true });
    tween(ring)
      .to(0.45, { y: 330, opacity: 60 }, ease.sineOut)
      .call(() => Object.assign(ring, { y: 0, opacity: 255 }))
      .to(0.45, { y: 330, opacity: 0 }, ease.sineOut)
      .call(() => {
        ring.active = false;
      })
      .start();
    bounceNumber(this._level.node);
  }

  override update(): void {
    if (!this._strikes) {
      return;
    }
    const pause = this._isChosen ? PAUSE_OF_CHOSEN : PAUSE;
    // Neighbours move with a delay.
    const time = (clock.now / 1000 + this.node.siblingIndex * 0.37) % pause;
    const sinceBlow = time - RAISE - STRIKE;
    this._weapon.node.angle = angleAt(time);
    this._person.angle = time < RAISE ? 0 : LEANS;
    this._sweep.active = sinceBlow >= 0 && sinceBlow < SWEEP;
    const rock = Math.max(0, 1 - sinceBlow / SETTLE);
    this._aim.node.angle = sinceBlow >= 0 ? ROCKS * rock * Math.cos(sinceBlow * 20) : 0;
  }

  private _dress({ generalIconFile: head }: GeneralData): void {
    if (head === this._path) {
      return;
    }
    this._path = head;
    this._strikes = false;
    const figure = `${VexaPath.GENERAL_STANDING}${pictureName(head)}/`;
    showAsyncImage(this._body, `${figure}body`);
    showAsyncImage(this._hand, `${figure}hand`);
    showAsyncImage(this._weapon, `${figure}weapon`, () => {
      // Generals without a weapon have an empty picture.
      this._strikes = (this._weapon.spriteFrame?.trimmedSize.height ?? 0) > 1;
      this._rest();
    });
  }

  private _clear(): void {
    this._path = '';
    this._strikes = false;
    for (const layer of [this._body, this._hand, this._weapon]) {
      clearAsyncImage(layer);
    }
    this._rest();
  }

  private _rest(): void {
    this._sweep.active = false;
    this._person.angle = 0;
    this._aim.node.angle = 0;
    const aim = this._strikes || !this._general ? 'straw' : 'target';
    showAsyncImage(this._aim, `${PICTURES}aim/${aim}`);
  }

  private _tell({ name, general_json, level }: GeneralData): void {
    this._name.text = name;
    this._name.node.color = QUALITY_INK[general_json?.qualityType ?? 0];
    this._level.text = level;
    this._showProgress();
  }

  private _showProgress(): void {
    if (this._general && clock.now >= this._fullUntil) {
      const { level, current_exp } = this._general;
      this._bar.progress = Math.min(1, current_exp / Formula.getGeneralUpgradeExp(level));
    }
  }

  private _enter(): void {
    const { _person: person } = this;
    stopTweens(person);
    const { x } = STANDS;
    Object.assign(person, { x: x + WAY, opacity: 0 });
    tween(person).to(0.3, { x, opacity: 255 }, ease.sineOut).start();
  }
}

/** Position of a general on his place, in units of his picture. */
export const STANDS = { x: -54, y: -17 } as const;

function angleAt(time: number): number {
  if (time < RAISE) {
    return STRUCK + (RAISED - STRUCK) * ease.sineInOut(time / RAISE);
  }
  return RAISED + (STRUCK - RAISED) * Math.min(1, (time - RAISE) / STRIKE);
}
