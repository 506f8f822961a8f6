import { countTo } from '@/core/common/countTo';
import { Speaker } from '@/core/common/Speaker';
import { UIItem } from '@/core/common/UIItem';
import { AudioMgr } from '@/core/manager/AudioMgr';
import { ease, Label, ref, refs, stopTweens, tween, withCommas } from '@/engine';
import { StrikeMark } from '@/modules/knight_tower/StrikeMark';
import type { WorldBossRow } from '@/static_data/WorldBossJson';
import { anyOf } from '@/utils/anyOf';
import { DemonFigure } from './DemonFigure';

/** Probability that he comments on a blow. */
const COMMENT_CHANCE = 0.4;
/** Area in which other players' blows hit him, from his middle. */
const TARGET = { x: 0, y: -90, across: 150, down: 60 };

/** The demon of the day in the middle of the scene: what he does and says, and what is done to him. */
export class DemonStage extends UIItem {
  _marks = refs(StrikeMark);

  private _figure = ref(DemonFigure, 'figure');
  private _speech = ref(Speaker, 'speech');
  private _ownHurt = ref(Label, 'own_hurt');

  private _row: WorldBossRow | null = null;

  show(row: WorldBossRow | null): void {
    this._row = row;
    this._figure.show(row?.ident);
  }

  /** Shows earlier wounds without an animation. */
  bear(wounds: number): void {
    this._figure.bear(wounds);
  }

  /** Shows the player's damage; new wounds are animated. */
  suffer(hurt: number, wounds: number, isNew: boolean): void {
    this._figure.demon?.flinch(16);
    this._figure.suffer(wounds);
    void AudioMgr.instance.playSfx('41-Bomb');
    this._showOwnHurt(hurt);
    const remark = isNew ? this._row?.Wound[wounds - 1]?.content : undefined;
    this._speech.say(remark ?? this._lineOf('Struck'), true);
  }

  /** Shows a blow of another player. */
  hit(hurt: number): void {
    const [mark] = this._marks;
    // The one that has been seen longest shows the next blow.
    this._marks.push(...this._marks.splice(0, 1));
    const near = (place: number, reach: number) => place + (2 * Math.random() - 1) * reach;
    mark.show({ x: near(TARGET.x, TARGET.across), y: near(TARGET.y, TARGET.down) }, hurt);
    this._figure.demon?.flinch(6);
    this._remark('Struck');
  }

  strike(clip: string): void {
    this._figure.demon?.strike(clip);
    this._remark('Strike');
  }

  talk(): void {
    this._speech.say(this._lineOf('Talk'));
  }

  /** Lets him bend down to the player. */
  loom(): void {
    const { node: figure } = this._figure;
    stopTweens(figure);
    tween(figure)
      .to(0.25, { scale: 1.15 }, ease.sineOut)
      .delay(0.6)
      .to(0.3, { scale: 1 }, ease.sineInOut)
      .start();
  }

  private _showOwnHurt(hurt: number): void {
    const { node } = this._ownHurt;
    stopTweens(node);
    node.active = true;
    node.opacity = 255;
    node.scale = 0.4;
    countTo(this._ownHurt, hurt, (value) => `-${withCommas(value)}`, 0);
    tween(node)
      .to(0.25, { scale: 1 }, ease.backOut)
      .delay(1.9)
      .to(0.4, { opacity: 0, scale: 1.15 })
      .call(() => {
        node.active = false;
      })
      .start();
  }

  private _remark(kind: 'Struck' | 'Strike'): void {
    if (Math.random() < COMMENT_CHANCE) {
      this._speech.say(this._lineOf(kind));
    }
  }

  private _lineOf(kind: 'Talk' | 'Struck' | 'Strike'): string {
    return anyOf(this._row?.[kind] ?? [])?.content ?? '';
  }
}
