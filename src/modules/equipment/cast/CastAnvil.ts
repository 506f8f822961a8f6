import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import { shine } from '@/core/common/shine';
import { UIItem } from '@/core/common/UIItem';
import { AudioMgr } from '@/core/manager/AudioMgr';
import { ease, Label, Node, ref, stopTweens, tween } from '@/engine';
import { getText } from '@/utils/getText';
import { Anvil } from '../com/Anvil';
import { showName } from '../com/names';

const BLOW = '16-Strengthen1.mp3';
const BIRTH = '34-Develop';
/** Seconds from the first blow: to the others, to the new piece, and to the end. */
const BLOWS = [0, 0.3, 0.6];
const BORN = 0.95;
const END = 3.2;

/** The anvil of the cast tab. What is cast is born on it: the smithy falls dark, three blows, and there it lies. */
export class CastAnvil extends UIItem {
  private _anvil = ref(Anvil, 'anvil');
  private _shade = ref(Node, 'shade');
  private _light = ref(Node, 'light');
  private _caption = ref(Node, 'caption');
  private _name = ref(Label, 'caption/name');
  private _gain = ref(Label, 'caption/gain');

  /** Item on the anvil after the animation. */
  private _item: EquipmentData | null = null;
  private _isForging = false;

  show(item: EquipmentData | null): void {
    this._item = item;
    if (!this._isForging) {
      this._anvil.show(item);
    }
  }

  /** Makes the piece on the anvil another one, before the player's eyes. */
  forge(former: EquipmentData, item: EquipmentData): void {
    this.finish();
    this._anvil.show(former);
    this._isForging = true;
    this._shade.active = true;
    this._shade.opacity = 0;
    tween(this._shade).to(0.2, { opacity: 255 }).start();
    for (const second of BLOWS) {
      this.scheduleOnce(() => this._strike(), second);
    }
    this.scheduleOnce(() => this._bear(former, item), BORN);
    this.scheduleOnce(() => this.finish(), END);
  }

  /** Ends the animation, also after a tap. */
  finish(): void {
    this.unscheduleAll();
    stopTweens(this._shade);
    this._shade.active = false;
    this._light.active = false;
    this._caption.active = false;
    this._isForging = false;
    this._anvil.show(this._item);
  }

  private _strike(): void {
    void AudioMgr.instance.playSfx(BLOW);
    this._anvil.strike();
  }

  private _bear(former: EquipmentData, item: EquipmentData): void {
    this._anvil.show(item);
    shine(this._anvil.node, BIRTH);
    showName(this._name, item);
    this._gain.text = getText('cast.born', former.name);
    this._light.active = true;
    this._caption.active = true;
    this._caption.scale = 0.6;
    tween(this._caption).to(0.3, { scale: 1 }, ease.backOut).start();
  }
}
