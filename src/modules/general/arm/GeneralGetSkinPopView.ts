import { VexaPath } from '@/config/VexaPath';
import { UIView } from '@/core/common/UIView';
import { Animator, Node, ref, Sprite } from '@/engine';
import type { SoldierRow } from '@/static_data/SoldierJson';
import { showAsyncImage } from '@/utils/asyncPictures';

/** Soldiers have won a skin: it appears in light, and a tap closes the screen once it is there. */
export class GeneralGetSkinPopView extends UIView {
  private _ac1 = ref(Animator, 'ac1');
  private _ac2 = ref(Animator, 'ac2');
  private _mask = ref(Node, 'mask');
  private _bgSp = ref(Node, 'bgSp');
  private _sp = ref(Sprite, 'bgSp/sp');
  private _title = ref(Sprite, 'bgSp/title');

  /** What the names of both pictures end with. */
  private _fileName = '';

  override init({ file }: SoldierRow): void {
    this._fileName = file.slice(2);
  }

  override start(): void {
    super.start();
    this._ac1.node.on('animation-finished', this._reveal, this);
    this._ac1.play('get_skin');
  }

  private _reveal(): void {
    this._ac2.node.active = true;
    this._ac2.play('get_skin_bg');
    this._mask.on('touch-end', this.disposeSelf, this);
    this._bgSp.active = true;
    const path = VexaPath.IMAGES_SOLDIER_ICON;
    showAsyncImage(this._sp, `${path}yt${this._fileName}`);
    showAsyncImage(this._title, `${path}mz${this._fileName}`);
  }
}
