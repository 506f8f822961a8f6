import { View } from '@/core/common/View';
import { CommonConfig } from '@/core/config/CommonConfig';
import { Node, Picture, ref } from '@/engine';
import { showRemotePicture } from './showRemotePicture';

/** Introduces the butler who looks after players that pay much: a picture of the resource server. */
export class VipButlerView extends View {
  private _bg = ref(Node);
  private _icon = ref(Picture);

  /** @param os the system, whose pictures lie in a folder of their own */
  override init(file: string, os: string): void {
    showRemotePicture(this._icon, `${CommonConfig.RES_URL}${os}/UI/${file}`);
  }

  override start(): void {
    this._bg.on('touch-start', this.disposeSelf, this);
  }
}
