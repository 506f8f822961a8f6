import { VexaPath } from '@/config/VexaPath';
import { fillCell } from '@/core/common/fillCell';
import { pop } from '@/core/common/pop';
import { UIItem } from '@/core/common/UIItem';
import { Animator, Label, Node, ref, Sprite, WrapMode } from '@/engine';
import { KitSprite } from '@/theme';
import { playPlistAsyncAni } from '@/utils/asyncPictures';
import type { SuppressRewardItemData } from './SuppressRewardItemData';

const TAKEN = 110;
/** Speed at which only the last picture is seen. */
const AT_ONCE = 1000;

type OnTap = (data: SuppressRewardItemData, cell: Node) => void;

/** Booty of the rebels, with a tick once the player has won it back. */
export class SuppressRebelItem extends UIItem {
  private _goods = ref(Node, 'goods');
  private _quality = ref(KitSprite, 'goods/quality');
  private _spr = ref(Sprite, 'goods/spr');
  private _num = ref(Label, 'goods/num');
  private _getNode = ref(Node, 'getNode');
  private _frameAni = ref(Animator, 'getNode/frameAni');
  private _getFrameAni = ref(Animator, 'getNode/getFrameAni');
  private _getGouAni = ref(Animator, 'getNode/getGouAni');

  private _data!: SuppressRewardItemData;
  private _onTap: OnTap = () => {};

  get data(): SuppressRewardItemData {
    return this._data;
  }

  initData(data: SuppressRewardItemData, onTap: OnTap): void {
    this._data = data;
    this._onTap = onTap;
    fillCell(this._quality, this._spr, this._num, data.info);
    this._getNode.active = data.isWon;
    this._goods.opacity = data.isWon ? TAKEN : 255;
    if (data.isWon) {
      this._tickOff(AT_ONCE);
    }
  }

  /** The player has just won it: light runs round it until he wins something else. */
  showGetAni(): void {
    this._getNode.active = true;
    this._goods.opacity = TAKEN;
    pop(this.node);
    play(this._frameAni, 'QT094', WrapMode.Loop);
    play(this._getFrameAni, 'slt_zd', WrapMode.Normal);
    this._tickOff(1);
  }

  /** Removes the light, as something else has been won since. */
  rest(): void {
    this._frameAni.stop();
    this._frameAni.node.active = false;
  }

  onTap(): void {
    this._onTap(this._data, this.node);
  }

  private _tickOff(speed: number): void {
    play(this._getGouAni, 'QT150', WrapMode.Normal, speed);
  }
}

function play(animator: Animator, clip: string, wrapMode: WrapMode, speed = 1): void {
  animator.node.active = true;
  const path = VexaPath.EFFECT_SUPPRESS_REBEL + clip;
  playPlistAsyncAni(animator, path, undefined, { wrapMode, speed });
}
