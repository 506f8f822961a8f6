import { SuperListItem } from '@/core/common/SuperListItem';
import { Label, ref } from '@/engine';
import type { CampaignRow } from '@/static_data/CampaignRow';
import { StaticData } from '@/static_data/StaticData';
import { KitSprite } from '@/theme';

const CHOSEN = 0xfeffaa;
const OTHER = 0xc9dfdb;

/** A chapter in the list of an achievement tab. */
export class AchievementCopyItem extends SuperListItem {
  private _bg = ref(KitSprite, 'bg');
  private _name = ref(Label, 'copy_name_txt');

  private _copyInfo: CampaignRow | null = null;

  get copyInfo(): CampaignRow | null {
    return this._copyInfo;
  }

  override setData(id: number): void {
    this._copyInfo = StaticData.instance.campaign.getById(id);
    this._name.text = this._copyInfo?.name ?? '';
  }

  set isChosen(isChosen: boolean) {
    this._bg.part = isChosen ? 'ui/kit/listRowSelected' : 'ui/kit/listRow';
    this._name.node.color = isChosen ? CHOSEN : OTHER;
  }
}
