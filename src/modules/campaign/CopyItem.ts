/*
 * Draws one place of a chapter list and can be refilled at any time. A new id looks up its row and
 * redraws names, painting and signs, while a new state redraws just the frame, the size and the
 * signs. Before the item has started, both setters merely store their value, and the start then
 * draws whatever has been stored.
 */
import { Account } from '@/cache/account/Account';
import { UIItem } from '@/core/common/UIItem';
import { InteractionStateEnum } from '@/core/enum/GameEnum';
import { Label, Node, ref, Sprite } from '@/engine';
import type { CampaignRow } from '@/static_data/CampaignRow';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { partsOf } from './chapterName';
import { passedOf } from './passedOf';
import { Unfold } from './Unfold';

const VIEWS = 'ui/scenes/chapters/view/';
/** The chapter in which the war goes on stands out. */
const MARKED = 1.1;

/** A chapter in the selection: a painting of its land, the war on the first line, the place on the second. */
export class CopyItem extends UIItem {
  /** The plain frame, and the marked one. */
  _iconAry: readonly string[] = [];

  private _leaf = ref(Unfold, '');
  private _frame = ref(Sprite, 'frame');
  private _land = ref(Sprite, 'land');
  private _icon = ref(Node, 'icon');
  private _passed = ref(Node, 'passed');
  private _progress = ref(Node, 'progress');
  private _count = ref(Label, 'progress/label');
  private _war = ref(Label, 'copy_name_1');
  private _place = ref(Label, 'copy_name_2');

  private _campaignId = 0;
  private _campaignInfo: CampaignRow | null = null;
  private _state = InteractionStateEnum.NONE;
  private _isStarted = false;

  get campaignId(): number {
    return this._campaignId;
  }
  set campaignId(id: number) {
    this._campaignId = id;
    // The row is replaced even by null, so a refilled item does not keep the names of its former
    // chapter.
    this._campaignInfo = StaticData.instance.campaign.getById(id);
    this._showName();
  }

  get campaignInfo(): CampaignRow | null {
    return this._campaignInfo;
  }

  set state(value: InteractionStateEnum) {
    this._state = value;
    this._showState();
  }

  unfold(after: number): void {
    this._leaf.play(after);
  }

  override start(): void {
    this._isStarted = true;
    this._showName();
    this._showState();
  }

  private _showName(): void {
    if (!this._isStarted) {
      return;
    }
    const [war = '', place = ''] = this._campaignInfo ? partsOf(this._campaignInfo) : [];
    this._war.text = war;
    this._place.text = place;
    this._showLand();
    // The signs depend on the id as well as on the state, so a new chapter needs them redrawn too.
    this._showState();
  }

  /** Places without a chapter are bare silk. */
  private _showLand(): void {
    const view = StaticData.instance.campaign.viewOf(this._campaignId);
    this._land.node.active = view !== '';
    // Without a view the sprite keeps its former picture, which the inactive node hides.
    if (view) {
      showAsyncImage(this._land, VIEWS + view);
    }
  }

  private _showState(): void {
    if (!this._isStarted) {
      return;
    }
    const { campaign } = Account.get().role;
    const isMarked = this._state === InteractionStateEnum.ENABLE;
    const hasChapter = this._campaignInfo !== null;
    showAsyncImage(this._frame, this._iconAry[isMarked ? 1 : 0] ?? '');
    this.node.scale = isMarked ? MARKED : 1;
    this._icon.active = hasChapter && isMarked;
    // A marked chapter shows the icon instead of this sign, even if it has been passed.
    this._passed.active = hasChapter && !isMarked && campaign.isPassInstance(this._campaignId);
    // Being marked is not enough for the progress: another chapter that has just been tapped gets
    // the larger frame and the icon, but no count.
    const isHere = isMarked && this._campaignId === campaign.curCampaignId;
    this._count.text = isHere && this._campaignInfo ? passedOf(this._campaignInfo) : '';
    // The text decides, so an empty result hides the whole progress sign.
    this._progress.active = this._count.text !== '';
  }
}
