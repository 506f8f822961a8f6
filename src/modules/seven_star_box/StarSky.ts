import { pop } from '@/core/common/pop';
import { UIItem } from '@/core/common/UIItem';
import { AudioMgr } from '@/core/manager/AudioMgr';
import { ease, Node, ref, stopTweens, tween } from '@/engine';

/** Seconds between two twinkling stars, and between two flashes during a draw. */
const TWINKLE = 1.4;
const STEP = 0.04;
const FLASH = 0.22;
const KEY = 0.25;
/** Seconds of the spark's flight. */
const SPARK = 0.2;

/** Dipper over the box: its stars twinkle, and flash towards the prize during a draw. */
export class StarSky extends UIItem {
  private _stars = ref(Node, 'sky/stars');
  private _spark = ref(Node, 'sky/spark');
  private _key = ref(Node, 'sky/key');
  private _lock = ref(Node, 'sky/lock');
  private _box = ref(Node, 'boxNode/box');

  private _next = 0;

  override onEnable(): void {
    this.schedule(this._twinkle, TWINKLE);
  }

  override onDisable(): void {
    this.unschedule(this._twinkle);
    for (const node of [this._spark, this._key]) {
      stopTweens(node);
      node.opacity = 0;
    }
  }

  /** Flies a key from a place on the screen into the lock, and turns it. */
  insertKey(from: Node): void {
    const { _key: key } = this;
    const { x, y } = this._lock.position;
    void AudioMgr.instance.playSfx('29-Choose');
    stopTweens(key);
    Object.assign(key, { angle: 0, opacity: 255, position: this.node.toLocal(from.toWorld()) });
    tween(key)
      .to(KEY, { x, y }, ease.sineOut)
      .to(0.12, { angle: -90 })
      .to(0.1, { opacity: 0 })
      .start();
    stopTweens(this._box);
    tween(this._box).to(0.08, { scale: 0.96 }).to(0.2, { scale: 1 }, ease.backOut).start();
  }

  /**
   * Flashes the stars one after another, then sends a spark to the prize. A quick draw shows only
   * the spark.
   */
  lead(prize: Node, isInHurry: boolean): void {
    const stars = this._stars.children;
    if (!isInHurry) {
      for (const [index, star] of stars.entries()) {
        flash(star, FLASH, index * STEP);
      }
    }
    const last = stars[stars.length - 1];
    const start = this.node.toLocal(last.toWorld());
    const end = this.node.toLocal(prize.toWorld());
    const bend = { x: (start.x + end.x) / 2, y: Math.max(start.y, end.y) + 40 };
    const { _spark: spark } = this;
    stopTweens(spark);
    Object.assign(spark, { opacity: 0, position: start });
    tween(spark)
      .delay(isInHurry ? 0 : stars.length * STEP)
      .to(0, { opacity: 255 })
      .bezier(SPARK, [bend, bend, end], ease.sineIn)
      .call(() => {
        spark.opacity = 0;
        pop(prize, isInHurry ? '' : undefined);
      })
      .start();
  }

  private readonly _twinkle = (): void => {
    const stars = this._stars.children;
    flash(stars[this._next], TWINKLE, 0);
    this._next = (this._next + 1) % stars.length;
  };
}

function flash(star: Node, seconds: number, delay: number): void {
  stopTweens(star);
  star.opacity = 0;
  tween(star)
    .delay(delay)
    .to(seconds / 2, { opacity: 255 }, ease.sineOut)
    .to(seconds / 2, { opacity: 0 }, ease.sineIn)
    .start();
}
