import { UIItem } from '@/core/common/UIItem';
import { ease, Label, ref, stopTweens, tween } from '@/engine';
import { BattleSounds } from '@/modules/battle/BattleSounds';

/** Seconds in which the brush stroke is drawn, stays, and fades. */
const DRAWN = 0.22;
const SHOWN_TIME = 2.6;
const FADES = 0.4;

/** Large letters across the battlefield for a conquest or the end of the war. */
export class WarNews extends UIItem {
  private _title = ref(Label, 'title');
  private _line = ref(Label, 'line');

  private readonly _sounds = new BattleSounds();

  override onDestroy(): void {
    this._sounds.silence();
  }

  tell(title: string, line: string, isGood: boolean, ended: () => void = () => {}): void {
    const { node } = this;
    this._title.text = title;
    this._line.text = line;
    this._sounds.play(isGood ? 'victory' : 'drum');
    stopTweens(node);
    Object.assign(node, { active: true, opacity: 255, scaleX: 0.2, scaleY: 1 });
    tween(node)
      .to(DRAWN, { scaleX: 1 }, ease.backOut)
      .delay(SHOWN_TIME)
      .to(FADES, { opacity: 0 })
      .call(() => {
        node.active = false;
        ended();
      })
      .start();
  }
}
