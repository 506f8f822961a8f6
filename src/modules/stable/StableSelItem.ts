/*
 * Shows one horse with its marks and, when tapped, sends it out as an event and hides the panel
 * that was handed over with it. updateInfo sets every mark anew, so the same item can be updated
 * again and again, as StableSelPanel does.
 */
import { Account } from '@/cache/account/Account';
import { EventCenter } from '@/cache/EventCenter';
import { UIItem } from '@/core/common/UIItem';
import { EventEnum } from '@/core/enum/EventEnum';
import { Label, Node, ref } from '@/engine';
import type { HorseData } from '@/static_data/HorseData';
import { QUALITY_INK } from '@/theme';
import { HorseHead } from './HorseHead';

/** A horse that can be chosen; a tap leads it into the stall. */
export class StableSelItem extends UIItem {
  private _head = ref(HorseHead, 'head');
  private _name = ref(Label, 'name');
  private _check = ref(Node, 'check');
  private _lock = ref(Node, 'lock');
  private _max = ref(Node, 'max');

  private _horse: HorseData | null = null;
  private _panel: Node | null = null;

  updateInfo(horse: HorseData, panel: Node): void {
    this._horse = horse;
    this._panel = panel;
    this._head.show(horse);
    this._name.text = horse.name;
    const blood = Account.get().role.stable.getBloodData(horse.blood);
    this._name.node.color = QUALITY_INK[blood?.qualityType ?? 0];
    this._check.active = horse.isTrain;
    this._lock.active = horse.isShowLock();
    // Full stars alone do not earn this mark: a horse with hasNext set goes without it.
    this._max.active = horse.isMaxStar && !horse.hasNext;
  }

  onTap(): void {
    // Both are set together by updateInfo, so a tap before that does nothing.
    if (this._horse && this._panel) {
      EventCenter.instance.emit(EventEnum.STABEL_ON_SEL_HORSE, this._horse);
      this._panel.active = false;
    }
  }
}
