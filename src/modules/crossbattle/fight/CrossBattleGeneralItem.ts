import { CrossBattle } from '@/cache/crossbattle/CrossBattle';
import { UIItem } from '@/core/common/UIItem';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Label, Node, ref, Sprite } from '@/engine';
import type { CrossBattlePlayer } from '@/network/protocol/ProtocolCrossBattle';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { KitSprite, QUALITY_INK } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { ListGeneralDrag } from './ListGeneralDrag';

/** The general whom a member leads into the raid, at the foot of the screen; from here he is dragged to his place. */
export class CrossBattleGeneralItem extends UIItem {
  private _frame = ref(KitSprite, 'quality');
  private _icon = ref(Sprite, 'icon');
  private _drag = ref(ListGeneralDrag, 'icon');
  private _name = ref(Label, 'name');
  private _placed = ref(Node, 'placed');

  private _member: CrossBattlePlayer | null = null;

  override onLoad(): void {
    super.onLoad();
    // A drag ends with a touch as well, but keeps it for itself.
    this.node.on('touch-end', this._onTap, this);
  }

  updateData(member: CrossBattlePlayer): void {
    this._member = member;
    this._drag.data = member;
    const { generalId, formationPos } = member.general;
    const row = StaticData.instance.general.getGeneralById(generalId);
    const isSelf = CrossBattle.instance.isSelfMember(member);
    this._icon.node.active = row !== null;
    this._placed.active = formationPos > 0;
    this._frame.part = row ? `ui/kit/cells/${row.qualityType}` : EMPTY[isSelf ? 'own' : 'others'];
    this._name.text = row?.name ?? getText(isSelf ? 'crossBattle.choose' : 'crossBattle.choosing');
    this._name.node.color = QUALITY_INK[row?.qualityType ?? 0];
    if (row) {
      showAsyncImage(this._icon, picturePath(row.icon));
    }
  }

  /** Tells of the general, or lets the player choose his own. */
  private _onTap(): void {
    const { _member: member } = this;
    if (member?.general.generalId) {
      UIManager.instance.open(ViewModule.CROSSBATTLE_GENERAL_DETAIL_VIEW, member.general);
    } else if (member && CrossBattle.instance.isSelfMember(member)) {
      UIManager.instance.open(ViewModule.CROSSBATTLE_SELECT_GENERAL_VIEW);
    }
  }
}

const EMPTY = { own: 'ui/kit/cellPlus', others: 'ui/kit/cellEmpty' } as const;
