/*
 * Shows one soul over the altar: its name and level, whether it sleeps, and whether experience
 * flows into it. The setters take effect at once, while levelUp runs two tweens side by side, one
 * for the word and one for the beast. Both wait for ARRIVAL first, so they stay in step.
 */
import { shine } from '@/core/common/shine';
import { UIItem } from '@/core/common/UIItem';
import { ease, Label, Node, RichText, ref, stopTweens, tween } from '@/engine';
import { ARRIVAL } from './pourSouls';

const ASLEEP = { color: 0x64809c, opacity: 150 };
const AWAKE = { color: 0xffffff, opacity: 255 };
const SOUND = '34-Develop';
const REARING = 'rearing';

/** A soul over the altar. It sleeps until its first level. */
export class SoulBeast extends UIItem {
  _name = ref(RichText);

  private _level = ref(Label, 'lv');
  private _beast = ref(Node, 'beast');
  private _halo = ref(Node, 'halo');
  private _effLvUp = ref(Node, 'eff_lv_up');
  private _effExp = ref(Node, 'eff_exp');

  set title(name: string) {
    this._name.text = name;
  }

  set level(level: number) {
    this._level.text = level;
    this._halo.active = level > 0;
    Object.assign(this._beast, level > 0 ? AWAKE : ASLEEP);
  }

  /** Whether experience flows into it. */
  set isGaining(isGaining: boolean) {
    this._effExp.active = isGaining;
  }

  /** Plays a new level, after the sparks have arrived. */
  levelUp(): void {
    const word = this._effLvUp;
    // A level reached during the last celebration starts it over. Without the stop, two runs would
    // pull at the same scale and opacity. On the beast just the tagged tween is dropped.
    stopTweens(word);
    stopTweens(this._beast, REARING);
    Object.assign(word, { active: true, opacity: 0, scale: 0.5, y: 0 });
    tween(word)
      .delay(ARRIVAL)
      .call(() => shine(this._level.node, SOUND))
      .to(0, { opacity: 255 })
      .to(0.25, { scale: 1 }, ease.backOut)
      .delay(0.5)
      .to(0.4, { y: 50, opacity: 0 })
      .call(() => {
        word.active = false;
      })
      .start();
    tween(this._beast)
      .tag(REARING)
      .delay(ARRIVAL)
      .to(0.2, { scale: 1.25 }, ease.sineOut)
      .to(0.5, { scale: 1 }, ease.sineInOut)
      .start();
  }
}
