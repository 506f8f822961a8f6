import { prizeQuality } from '@/core/common/prizeQuality';
import { UIItem } from '@/core/common/UIItem';
import { ease, Label, Node, Picture, ref, Sprite, tween } from '@/engine';
import type { CostInfoData } from '@/static_data/CostInfoData';
import { showAsyncImage } from '@/utils/asyncPictures';

/** Growth of the rarest card, and of the second picture on it. */
const GROWTH = 1.26;
const PICTURE_GROWTH = 1.2;
const GROWTH_SECONDS = 0.25;
const FLASH_SECONDS = 0.08;

/** The card of something that a draw has given. Each draw fills it from its own records, in `init`. */
export abstract class PrizeCard extends UIItem {
  /** Visible part of the card, which grows while the node keeps its size for the layout. */
  readonly face = ref(Node);

  private _ground = ref(Picture, 'face/ground');
  private _icon = ref(Sprite, 'face/icon');
  private _itemName = ref(Label, 'face/itemName');
  private _flash = ref(Node, 'face/flash');

  private _quality = 0;

  get quality(): number {
    return this._quality;
  }

  /** Plays the light when the card has stopped. */
  flash(): void {
    this._flash.opacity = 255;
    tween(this._flash).to(FLASH_SECONDS, { opacity: 0 }).start();
  }

  /** Enlarges the card. */
  grow(): void {
    tween(this.face).to(GROWTH_SECONDS, { scale: GROWTH }, ease.backOut).start();
    tween(this._icon.node).to(GROWTH_SECONDS, { scale: PICTURE_GROWTH }, ease.backOut).start();
  }

  protected show(goods: CostInfoData, count: number): void {
    this._quality = prizeQuality(goods);
    this._ground.path = `ui/scenes/draw/card/${this._quality}`;
    this._itemName.text = `${goods.name}*${count}`;
    this._itemName.node.color = goods.color;
    showAsyncImage(this._icon, goods.icon);
  }
}
