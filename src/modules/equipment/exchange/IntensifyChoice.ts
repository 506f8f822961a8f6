/*
 * Shows one worn piece with buttons to lower, raise or maximise the levels it is to gain. All
 * three end in `_choose`, which keeps the number, redraws the row and emits the choice for the
 * view that adds up the prices. The piece itself is not changed here.
 */
import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import type { EquipmentData } from '@/cache/equipment/EquipmentData';
import { UIItem } from '@/core/common/UIItem';
import { BuildEnum } from '@/core/enum/BuildEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { Label, ref, Sprite } from '@/engine';
import type { Cost } from '@/rules/smithy';
import { KitSprite } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { levelText } from '@/utils/levelText';
import { warn } from '@/utils/warn';
import { showName } from '../com/names';
import { costOfLevels } from '../com/smithing';

/** A piece that a general wears, with the levels that it is to rise. */
export class IntensifyChoice extends UIItem {
  private _quality = ref(KitSprite, 'cell/quality');
  private _icon = ref(Sprite, 'cell/icon');
  private _name = ref(Label, 'lblName');
  private _level = ref(Label, 'lblLv');
  private _next = ref(Label, 'next');
  private _count = ref(Label, 'count/value');

  private _item: EquipmentData | null = null;
  private _levels = 0;
  /** What the player has beside the price of all other choices. */
  private _leftFor: (item: EquipmentData) => Cost = () => ({ money: 0, jade: 0 });

  /**
   * Must be called before the buttons are of use: without a piece no choice is emitted.
   */
  initData(item: EquipmentData, leftFor: (item: EquipmentData) => Cost): void {
    this._item = item;
    this._leftFor = leftFor;
    this._quality.part = `ui/kit/cells/${item.qualityType}`;
    showAsyncImage(this._icon, item.icon);
    showName(this._name, item);
    this._show();
  }

  onDel(): void {
    this._choose(this._levels - 1);
  }

  onAdd(): void {
    // Only the shop's limit counts here, not the price; the view refuses a choice that is too dear
    // when it is confirmed.
    if (this._levels >= this._highest) {
      warn('dialog.intensify.error5');
    } else {
      this._choose(this._levels + 1);
    }
  }

  /** Selects the highest level that the shop allows and the player can pay beside the other choices. */
  onMax(): void {
    const item = this._item;
    if (!item) {
      return;
    }
    const left = this._leftFor(item);
    let levels = 0;
    // Tries one level more at a time, always with the full price from the present level. If 1, 2
    // and 3 levels cost 100, 250 and 450 silver and 300 is left, the third fails and 2 are chosen.
    while (levels < this._highest) {
      const cost = costOfLevels(item, levels + 1);
      if (cost.money > left.money || cost.jade > left.jade) {
        break;
      }
      levels++;
    }
    this._choose(levels);
  }

  /**
   * A piece may rise as far as the level of the shop: with the shop at 50 and the piece at 47 that
   * is 3 levels. A piece at or above it gets 0.
   */
  private get _highest(): number {
    const shop = Account.get().role.mainCity.getBuildLevelById(BuildEnum.SHOP);
    return Math.max(0, shop - (this._item?.level ?? 0));
  }

  private _choose(levels: number): void {
    const item = this._item;
    // Stops at 0, so lowering an empty choice leaves it empty.
    this._levels = Math.max(0, levels);
    this._show();
    if (item) {
      const choice = { db_id: item.dbId, lvl: this._levels };
      EventCenter.instance.emit(EventEnum.GENERAL_EQUIPMENT_INTENSIFY_COST, choice);
    }
  }

  private _show(): void {
    const level = this._item?.level ?? 0;
    this._level.text = levelText(level);
    // The level to be reached, left blank while nothing is chosen.
    this._next.text = this._levels > 0 ? levelText(level + this._levels) : '';
    this._count.text = this._levels;
  }
}
