import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { VexaPath } from '@/config/VexaPath';
import { UIItem } from '@/core/common/UIItem';
import { EventEnum } from '@/core/enum/EventEnum';
import { Label, Node, ref, Sprite } from '@/engine';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import type { FormationRecord } from './FormationScreen';

/** The sign of a formation in a list; a tap chooses it, and a finger on it explains it. */
export class GeneralFormationItem extends UIItem {
  itemData: FormationRecord | null = null;

  private _sp = ref(Sprite, 'sp');
  private _lbName = ref(Label, 'lbName');
  private _spSelected = ref(Node, 'spSelected');

  override onLoad(): void {
    super.onLoad();
    const { node } = this._sp;
    node.on('touch-start', () => this._announce(EventEnum.GENERAL_FORMATION_ITEM_SELECT_START));
    node.on('touch-end', this.selectItem, this);
  }

  initItem(formation: FormationRecord, select: boolean): void {
    const { formation_id: id } = formation;
    this.itemData = formation;
    if (select) {
      this.selectItem();
    }
    this._lbName.text = StaticData.instance.types.getFormationById(id)?.name ?? '';
    showAsyncImage(this._sp, `${VexaPath.GENERAL_ICON}ui_front_${id}`);
  }

  selectItem(): void {
    if (this.itemData) {
      Account.get().role.formation.selectId = this.itemData.formation_id;
      this._announce(EventEnum.GENERAL_FORMATION_ITEM_SELECT);
      this.selectStatus(true);
    }
  }

  selectStatus(isSelected: boolean): void {
    this._spSelected.active = isSelected;
  }

  private _announce(
    event: EventEnum.GENERAL_FORMATION_ITEM_SELECT | EventEnum.GENERAL_FORMATION_ITEM_SELECT_START,
  ): void {
    EventCenter.instance.emit(event, { select_com: this });
  }
}
