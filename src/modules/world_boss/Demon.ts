import { UIItem } from '@/core/common/UIItem';
import { AudioMgr } from '@/core/manager/AudioMgr';
import { ease, Node, refs, stopTweens, tween } from '@/engine';

/** Movement of a limb in a blow, in degrees: back first, then down. */
export interface Swing {
  readonly limb: string;
  readonly back: number;
  readonly blow: number;
}

const START = 'start';
const WOUND_TAG = 'suffering';
/** Seconds from one wound to the next. */
const BETWEEN_WOUNDS = 0.45;

/** A demon who strikes, starts when he is hit, and bears what the player has done to him. */
export class Demon extends UIItem {
  /** Horizontal offset of his face from his middle. */
  _face = 0;
  /** Swings by the name of the blow. */
  _blows: Readonly<Record<string, readonly Swing[]>> = {};
  /** The first one that a lord can give him comes first. */
  _wounds = refs(Node);

  strike(name: string): void {
    for (const { limb, back, blow } of this._blows[name] ?? []) {
      const node = this.node.find(limb);
      if (node) {
        tween(node)
          .by(0.3, { angle: back }, ease.sineOut)
          .by(0.12, { angle: blow - back }, ease.sineIn)
          .delay(0.12)
          .by(0.4, { angle: -blow }, ease.sineInOut)
          .start();
      }
    }
  }

  /** Plays a hit that throws him back. */
  flinch(by: number): void {
    const { node } = this;
    stopTweens(node, START);
    node.x = 0;
    tween(node)
      .to(0.05, { x: by })
      .to(0.07, { x: -by * 0.7 })
      .to(0.07, { x: by * 0.4 })
      .to(0.06, { x: 0 })
      .tag(START)
      .start();
  }

  /** Shows a number of old wounds. */
  bear(count: number): void {
    for (const [index, wound] of this._wounds.entries()) {
      stopTweens(wound, WOUND_TAG);
      wound.active = index < count;
      wound.scale = 1;
    }
  }

  /** Adds wounds one after another, up to a number. */
  suffer(count: number): void {
    const fresh = this._wounds.slice(0, count).filter(({ active }) => !active);
    for (const [index, wound] of fresh.entries()) {
      wound.active = true;
      wound.scale = 0;
      tween(wound)
        .delay(index * BETWEEN_WOUNDS)
        .call(() => {
          this.flinch(6);
          void AudioMgr.instance.playSfx('42-Pop');
        })
        .to(0.2, { scale: 1 }, ease.backOut)
        .tag(WOUND_TAG)
        .start();
    }
  }
}
