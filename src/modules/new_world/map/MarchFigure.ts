/*
 * Draws one army on the map. `MarchFigures` dresses a figure for a country, lets it follow a road,
 * and puts it to rest for a later army of the same country. Place and animation run apart:
 * `advance` is called from there for a part of the figures in each frame, while `update` changes
 * the pictures and the player's countdown by itself.
 */
import { countryOf } from '@/config/CountryConfig';
import { VexaPath } from '@/config/VexaPath';
import { loadFor } from '@/core/manager/loadFor';
import {
  Component,
  clock,
  Label,
  Node,
  PageText,
  ref,
  Sprite,
  SpriteAtlas,
  type SpriteFrame,
  stopTweens,
  tween,
} from '@/engine';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { getText } from '@/utils/getText';
import type { PlayerPathItem } from './PlayerPathItem';

/** Pictures of the animation a second. */
const RATE = 11;
const [SIZE, OWN_SIZE] = [1, 1.35];
const FADE = 0.3;

/** Riders with their flag, which mark an army on the map. */
export class MarchFigure extends Component {
  private _foot = ref(Sprite, 'foot');
  private _hourse = ref(Sprite, 'hourse');
  private _character = ref(Sprite, 'character');
  private _ship = ref(Sprite, 'ship');
  private _flagLeft = ref(Sprite, 'flag_left');
  private _flagRight = ref(Sprite, 'flag_right');
  private _number = ref(PageText, 'number');
  private _time = ref(Node, 'time');
  private _timeLabel = ref(Label, 'time/label');

  /** Country whose clothes the figure wears; it stays while the figure is unused. */
  countryId = 0;

  private _road: PlayerPathItem | null = null;
  private readonly _loops = new Map<Sprite, readonly SpriteFrame[]>();
  private _step = -1;
  /**
   * Lies below every time left, which is at least 0, so the first call writes the label.
   */
  private _second = -1;

  dress(countryId: number): void {
    const { name } = countryOf(countryId, 'qun');
    // The flags of `qun` go by name and the others by id, so country 2 takes `country_2_l` and
    // `country_2_r`.
    const flag = name === 'qun' ? name : `country_${countryId}`;
    this.countryId = countryId;
    this._play(this._foot, 'xsj_foot_ring');
    this._play(this._hourse, 'horse', name);
    this._play(this._character, 'xjqb01', name);
    this._play(this._ship, 'ship', name);
    this._play(this._flagLeft, `${flag}_l`);
    this._play(this._flagRight, `${flag}_r`);
  }

  /** Attaches the figure to the army on a road. */
  follow(road: PlayerPathItem): void {
    // Must come first, since `refresh` and `advance` read the road.
    this._road = road;
    this.node.active = true;
    this._fadeTo(255);
    this.refresh();
    this.advance();
  }

  /**
   * Without a road `advance` does nothing, so the figure fades out where it stands.
   */
  rest(): void {
    this._road = null;
    this._fadeTo(0);
  }

  /** Updates the number of riders, and whether the army is the player's. */
  refresh(): void {
    const { isOwn = false, moveInfo = null } = this._road ?? {};
    this.node.scale = isOwn ? OWN_SIZE : SIZE;
    this._foot.node.active = isOwn;
    this._time.active = isOwn;
    this._number.node.active = !isOwn;
    this._number.text = getText('newWorld.march.men', moveInfo?.info.member_num ?? 0);
  }

  /** Moves the figure to the army's present place. */
  advance(): void {
    const place = this._road?.place;
    if (!place) {
      return;
    }
    const { x, y, looksLeft, isAfloat } = place;
    this.node.setPosition(x, y);
    this._turn(looksLeft);
    this._ship.node.active = isAfloat;
    this._hourse.node.active = !isAfloat;
    this._character.node.active = !isAfloat;
    this._flagLeft.node.active = looksLeft && !isAfloat;
    this._flagRight.node.active = !looksLeft && !isAfloat;
  }

  /**
   * Mirrors these three pictures only. The flags have a picture for each side, and the number
   * would become unreadable.
   */
  private _turn(looksLeft: boolean): void {
    const side = looksLeft ? -1 : 1;
    for (const { node } of [this._hourse, this._character, this._ship]) {
      if (node.scaleX !== side) {
        node.scaleX = side;
      }
    }
  }

  override update(): void {
    // Each figure has its own phase.
    const step = Math.floor((clock.now / 1000) * RATE + this.node.zIndex * 0.37);
    // At 2000 ms the figure with `zIndex` 0 is at step 22 and the one with 3 at 23, from 23.11.
    // Frames within the same step change nothing.
    if (step !== this._step) {
      this._step = step;
      for (const [sprite, frames] of this._loops) {
        if (sprite.node.active) {
          sprite.spriteFrame = frames[step % frames.length];
        }
      }
    }
    if (this._road?.isOwn) {
      this._tellTime(this._road);
    }
  }

  private _fadeTo(opacity: number): void {
    const { node } = this;
    // Otherwise the end of an earlier fade-out would hide a figure that has a new road by now.
    stopTweens(node);
    tween(node)
      .to(FADE, { opacity })
      .call(() => {
        node.active = opacity > 0;
      })
      .start();
  }

  private _tellTime({ moveInfo }: PlayerPathItem): void {
    // Rounds up, so 0.4 seconds show as 1, and an army that is overdue stays at 0.
    const left = Math.max(0, Math.ceil(moveInfo?.secondsLeft ?? 0));
    if (left !== this._second) {
      this._second = left;
      this._timeLabel.text = DateTimeUtil.downTime(left);
    }
  }

  private _play(sprite: Sprite, name: string, look = ''): void {
    loadFor(this, `${VexaPath.EFFECT}new_world/${name}`, SpriteAtlas, ({ frames }) => {
      // One atlas can hold the pictures of several countries, told apart by the beginning of their
      // names.
      const own = frames.filter((frame) => frame.name.startsWith(look));
      this._loops.set(sprite, own);
      sprite.spriteFrame = own[0];
    });
  }
}
