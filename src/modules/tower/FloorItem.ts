import { EventCenter } from '@/cache/EventCenter';
import { UIItem } from '@/core/common/UIItem';
import { EventEnum } from '@/core/enum/EventEnum';
import { Button, Label, ref } from '@/engine';
import { getText } from '@/utils/getText';

/** A floor of the trials tower in a list, to be chosen by a tap. */
export class FloorItem extends UIItem {
  private _name = ref(Label, 'name');

  override onLoad(): void {
    super.onLoad();
    this.node.on('click', this._onFloorItemClick, this);
  }

  /** @param index from 0, for floor 1 */
  initItem(index: number): void {
    const floor = index + 1;
    this._name.text = `${getText('tower.str1')}${floor}${getText('tower.str2')}`;
    this.node.name = String(floor);
  }

  _onFloorItemClick(): void {
    if (this.getComponent(Button)?.interactable) {
      EventCenter.instance.emit(EventEnum.TOWER_FLOOR_ITEM_CLICK, { node: this.node });
    }
  }
}
