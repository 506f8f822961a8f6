/*
 * Draws one stair of the insight path, with its food and the amount against the cost. `init` fills
 * in the content and `settle` fits the parts to the place, so a reused stair needs both.
 */
import { UIItem } from '@/core/common/UIItem';
import { Label, Node, ProgressBar, ref, Sprite } from '@/engine';
import type { InsightFood } from '@/static_data/InsightConfig';
import { picturePath } from '@/static_data/picturePath';
import { INK } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { inShort } from '@/utils/inShort';
import type { StairPlace } from './stairPlaces';

/** The contour of a stair's picture lies outside of its width. */
const PICTURE = 94.6 / 80;
const WIDEST_PLATE = 90;
const GOLD = 0xf4c65a;
const GREY = 0x6a6458;

/** A stair on the way up: a food, how much of it the player has, and how much it takes. */
export class GeneralInsightCostCountItem extends UIItem {
  private _stair = ref(Sprite, 'stair');
  private _rim = ref(Node, 'rim');
  private _icon = ref(Sprite, 'icon');
  private _plate = ref(Node, 'plate');
  private _count = ref(Label, 'plate/count');
  private _pb = ref(ProgressBar, 'plate/pb');

  /**
   * The bar stops at full: 30 of 120 gives 0.25, and 200 of 120 gives 1 while the label still
   * tells the larger amount.
   */
  override init(food: InsightFood, amount: number): void {
    const { cost, icon } = food;
    const isEnough = amount >= cost;
    showAsyncImage(this._icon, picturePath(icon));
    this._count.text = `${inShort(amount, 0)}\n/${cost}`;
    this._count.node.color = isEnough ? INK.cream : INK.loss;
    this._pb.progress = Math.min(1, amount / cost);
    this._rim.color = isEnough ? GOLD : GREY;
    const stair = isEnough ? 'stair' : 'dullStair';
    showAsyncImage(this._stair, `ui/scenes/insight/${stair}`);
  }

  /**
   * A stair 80 wide gets a picture of 94.6, a plate of 78 and a bar of 68. The bar is scaled and
   * its own width left alone, so settling it again does not add up.
   */
  settle({ x, y, width }: StairPlace): void {
    this.node.setPosition(x, y);
    this._stair.node.width = width * PICTURE;
    this._rim.width = width;
    this._plate.width = Math.min(WIDEST_PLATE, width - 2);
    this._pb.node.scaleX = (this._plate.width - 10) / this._pb.node.width;
  }
}
