/*
 * Shows one horse with its head, name and lock, and sends that horse out as an event when tapped.
 * initData fills the whole item, after which doSel alone is enough to change the ground, as
 * StableHorseUI does when the selection moves.
 */
import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { UIItem } from '@/core/common/UIItem';
import { EventEnum } from '@/core/enum/EventEnum';
import { Button, Label, Node, ref } from '@/engine';
import type { HorseData } from '@/static_data/HorseData';
import { KitSprite, QUALITY_INK } from '@/theme';
import type { KitPath } from '@/theme/kit';
import { HorseHead } from './HorseHead';

/** A horse in the book of horses. */
export class StableHorseItem extends UIItem {
  /** The ground of a resting entry, and of the selected one. */
  _bgFrame: readonly KitPath[] = [];

  private _bg = ref(KitSprite, '');
  private _button = ref(Button, '');
  private _head = ref(HorseHead, 'head');
  private _name = ref(Label, 'name');
  private _lock = ref(Node, 'lock');

  private _horse: HorseData | null = null;

  get horse(): HorseData | null {
    return this._horse;
  }

  initData(horse: HorseData, selected = false): void {
    this._horse = horse;
    this._head.show(horse);
    this._name.text = horse.name;
    const blood = Account.get().role.stable.getBloodData(horse.blood);
    // Without blood data the name takes the ink of quality 0.
    this._name.node.color = QUALITY_INK[blood?.qualityType ?? 0];
    this._lock.active = horse.isShowLock();
    this._button.interactable = !horse.isShowLock();
    this.doSel(selected);
  }

  doSel(selected: boolean): void {
    // An index that _bgFrame does not hold gives null, so no part is set.
    this._bg.part = this._bgFrame[selected ? 1 : 0] ?? null;
  }

  onTap(): void {
    // Before initData there is no horse, and a tap does nothing.
    if (this._horse) {
      EventCenter.instance.emit(EventEnum.STABLE_SEL_HORSE_INFO, this._horse);
    }
  }
}
