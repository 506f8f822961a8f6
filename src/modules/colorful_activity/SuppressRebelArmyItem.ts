import { VexaPath } from '@/config/VexaPath';
import { UIView } from '@/core/common/UIView';
import { AudioMgr } from '@/core/manager/AudioMgr';
import { Animator, ease, Label, Node, Picture, ref, tween } from '@/engine';
import { playPlistAsyncAni } from '@/utils/asyncPictures';

/** Seconds that a camp holds out. */
const FIGHT = 2;

/** A camp of the rebels, or the flag that the player has put up in its place. */
export class SuppressRebelArmyItem extends UIView {
  override isStopEvent = false;

  /** Theirs and the player's own, as the camps and the letters on the flags. */
  _flagFrames: readonly string[] = [];
  _campFrames: readonly string[] = [];
  _letters = '';

  private _camp = ref(Picture, 'camp');
  private _flag = ref(Picture, 'banner/flag');
  private _letter = ref(Label, 'banner/letter');
  private _banner = ref(Node, 'banner');
  private _fightAni = ref(Animator, 'fightAni');

  private _hasToken = false;

  /** Whether the player's flag flies there. */
  get hasToken(): boolean {
    return this._hasToken;
  }

  initData(hasFlag: boolean): void {
    const side = hasFlag ? 1 : 0;
    this._hasToken = hasFlag;
    this._flag.path = this._flagFrames[side];
    this._camp.path = this._campFrames[side];
    this._letter.text = this._letters[side];
  }

  /** Lets the player's men storm the camp, and calls back when it has fallen. */
  showFightAni(onEnd: () => void): void {
    void AudioMgr.instance.playSfx('33-Attack1');
    const clash = `${VexaPath.EFFECT_SUPPRESS_REBEL}slt_zd`;
    this._fightAni.node.active = true;
    playPlistAsyncAni(this._fightAni, clash);
    this.scheduleOnce(() => {
      this._fightAni.stop();
      this._fightAni.node.active = false;
      this.initData(true);
      this._banner.scale = 1.8;
      tween(this._banner).to(0.2, { scale: 1 }, ease.sineIn).start();
      onEnd();
    }, FIGHT);
  }
}
