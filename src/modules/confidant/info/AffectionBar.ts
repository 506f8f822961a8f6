import { UIItem } from '@/core/common/UIItem';
import { Animator, ease, Label, Node, ProgressBar, ref, tween, withCommas } from '@/engine';
import type { ConfidantData } from '@/static_data/ConfidantData';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { beat } from './beat';

/** Seconds between two steps of the animation, each a hundredth of a level. */
const STEP = 0.016;

/** Progress of a lady towards the next friendship level, with animated gains. */
export class AffectionBar extends UIItem {
  private _bar = ref(ProgressBar, 'bar');
  private _expLb = ref(Label, 'expLb');
  private _heart = ref(Node, 'heart');
  private _lvUpAni = ref(Animator, 'lvUpAni');

  private _record: ConfidantData | null = null;
  /** Shown experience and its maximum, which is 0 at the highest level. */
  private _cur = 0;
  private _max = 0;
  private _passed = 0;
  private _isRunning = false;

  /** Called for each new level that the animation reaches. */
  onLevel: () => void = () => {};

  override onLoad(): void {
    super.onLoad();
    this._lvUpAni.node.active = false;
    this._lvUpAni.node.on('animation-finished', () => {
      this._lvUpAni.node.active = false;
    });
  }

  /** Shows a lady's progress at once, and drops the last lady's animation. */
  load(record: ConfidantData): void {
    this.clear();
    this._record = record;
    const isFull = record.dearLv >= StaticData.instance.womanLevelJson.getWomanMaxLv();
    this._cur = isFull ? 0 : record.dearExp;
    this._max = isFull ? 0 : limitOf(record, record.dearLv + 1);
    this._draw();
  }

  /** Animates the bar to a lady's present progress. */
  run(record: ConfidantData): void {
    if (this._max > 0 && (record.expAdd > 0 || record.upData.length > 0)) {
      this._record = record;
      this._isRunning = true;
      this._passed = 0;
    } else {
      this.load(record);
    }
  }

  /** Stops the animation and drops its rest. */
  clear(): void {
    this._isRunning = false;
    if (this._record) {
      Object.assign(this._record, { expAdd: 0, upData: [] });
    }
  }

  /** Plays the loss of a level. */
  sink(): void {
    const { _heart: heart } = this;
    tween(heart)
      .to(0.3, { y: heart.y - 14, angle: 24, opacity: 90 }, ease.sineIn)
      .delay(1.2)
      .to(0.5, { y: heart.y, angle: 0, opacity: 255 }, ease.backOut)
      .start();
  }

  override update(seconds: number): void {
    this._passed += seconds;
    while (this._isRunning && this._record && this._passed >= STEP) {
      this._passed -= STEP;
      this._step(this._record);
    }
  }

  private _step(record: ConfidantData): void {
    const { upData } = record;
    const hundredth = Math.ceil(this._max / 100);
    if (upData.length > 0) {
      this._cur = Math.min(this._max, this._cur + hundredth * (upData.length + 1));
      if (this._cur >= this._max) {
        this._rise(record, upData.shift() ?? record.dearLv);
      }
    } else {
      this._cur = Math.min(record.dearExp, this._cur + hundredth);
      if (this._cur === record.dearExp) {
        this.clear();
      }
    }
    this._draw();
  }

  private _rise(record: ConfidantData, level: number): void {
    this._lvUpAni.node.active = true;
    this._lvUpAni.play();
    beat(this._heart);
    this.onLevel();
    this._cur = 0;
    this._max = limitOf(record, level + 1);
    if (level >= StaticData.instance.womanLevelJson.getWomanMaxLv()) {
      this.load(record);
    }
  }

  private _draw(): void {
    const { _cur: cur, _max: max } = this;
    this._bar.progress = max > 0 ? cur / max : 1;
    this._expLb.text =
      max > 0
        ? `${withCommas(Math.floor(cur))}/${withCommas(max)}`
        : getText('wifeandson.arrive100');
  }
}

const limitOf = ({ iconType }: ConfidantData, level: number): number =>
  Math.max(0, StaticData.instance.womanLevelJson.getExpLimit(level, iconType));
