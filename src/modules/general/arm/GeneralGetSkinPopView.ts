import { VexaPath } from '@/config/VexaPath';
import { UIView } from '@/core/common/UIView';
import { WonStage } from '@/core/common/WonStage';
import { Animator, ref, Sprite } from '@/engine';
import type { SoldierRow } from '@/static_data/SoldierJson';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';

const QUALITY = 5;

/** Soldiers have won a skin: it appears in light, and a tap closes the screen once it is there. */
export class GeneralGetSkinPopView extends UIView {
  private _ac1 = ref(Animator, 'ac1');
  private _ac2 = ref(Animator, 'ac2');
  private _stage = ref(WonStage, 'bgSp');
  private _title = ref(Sprite, 'bgSp/writing/title');

  private _skin!: SoldierRow;

  override init(skin: SoldierRow): void {
    this._skin = skin;
  }

  override start(): void {
    super.start();
    this._ac1.node.on('animation-finished', this._reveal, this);
    this._ac1.play('get_skin');
  }

  private _reveal(): void {
    this._ac2.node.active = true;
    this._ac2.play('get_skin_bg');
    this._stage.node.active = true;
    const { name, file, Content } = this._skin;
    // Both pictures have the same name except for the first two characters.
    const fileName = file.slice(2);
    const path = VexaPath.IMAGES_SOLDIER_ICON;
    showAsyncImage(this._title, `${path}mz${fileName}`);
    this._stage.present(
      {
        title: getText('won.soldier'),
        name,
        quality: QUALITY,
        picture: `${path}yt${fileName}`,
        saying: Content?.[0]?.content,
      },
      () => this.disposeSelf(),
    );
  }
}
