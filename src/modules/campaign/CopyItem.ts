import { UIItem } from '@/core/common/UIItem';
import { InteractionStateEnum } from '@/core/enum/GameEnum';
import { Label, Node, ref, Sprite } from '@/engine';
import type { CampaignRow } from '@/static_data/CampaignRow';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';

/** How dim a tablet without a chapter is. */
const EMPTY = 110;

/** A chapter in the selection: the war on the first line, the place on the second. Some tablets stay empty. */
export class CopyItem extends UIItem {
  /** The plain tablet, and the marked one. */
  _iconAry: readonly string[] = [];

  private _tablet = ref(Sprite, '');
  private _icon = ref(Node, 'icon');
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

  override start(): void {
    this._isStarted = true;
    this._showName();
    this._showState();
  }

  private _showName(): void {
    if (!this._isStarted) {
      return;
    }
    const [war = '', place = ''] = this._campaignInfo?.name.split('-') ?? [];
    this._icon.active = this._campaignInfo !== null;
    this.node.opacity = this._campaignInfo ? 255 : EMPTY;
    this._war.text = war;
    this._place.text = place;
  }

  private _showState(): void {
    if (this._isStarted) {
      const isMarked = this._state === InteractionStateEnum.ENABLE;
      showAsyncImage(this._tablet, this._iconAry[isMarked ? 1 : 0] ?? '');
    }
  }
}
