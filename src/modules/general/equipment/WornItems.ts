import { GeneralFigure } from '@/core/common/GeneralFigure';
import { HEAD_MODULE_TYPE } from '@/core/enum/ItemEnum';
import { Component, Label, ref, refs } from '@/engine';
import type { GeneralData } from '@/static_data/GeneralData';
import { QUALITY_INK } from '@/theme';
import { GeneralEquipDressItem } from './GeneralEquipDressItem';

/** A general beside others, with his name and all that he wears. */
export class WornItems extends Component {
  _slots = refs(GeneralEquipDressItem);

  private _figure = ref(GeneralFigure, 'figureNode');
  private _name = ref(Label, 'lbName');

  override onLoad(): void {
    // A tap on them chooses nothing on the tab behind.
    for (const slot of this._slots) {
      slot.moduleType = HEAD_MODULE_TYPE.NONE;
    }
  }

  show(general: GeneralData): void {
    this._figure.show(general.generalIconFile);
    this._name.text = general.name;
    this._name.node.color = QUALITY_INK[general.general_json?.qualityType ?? 0];
    for (const slot of this._slots) {
      slot.showWornBy(general.id);
    }
  }
}
