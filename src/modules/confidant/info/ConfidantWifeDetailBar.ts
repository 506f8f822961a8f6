/*
 * Fills a side board with one bonus value per attribute, for a lady's present level and for the
 * level after it. The static tables supply the numbers, and the lock controls come from the base
 * class, which reads the record stored here. That record therefore has to be set before the lock
 * is refreshed. Later lock events refresh only the texts and the countdown, while the bonuses wait
 * for the next call with a record.
 */
import { Account } from '@/cache/account/Account';
import { writeText } from '@/core/common/writeText';
import { EventEnum } from '@/core/enum/EventEnum';
import { Label, Node, ref } from '@/engine';
import type { ConfidantData } from '@/static_data/ConfidantData';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { inShort } from '@/utils/inShort';
import { beat } from './beat';
import { LockedBar } from './LockedBar';

/** Board with the wife's bonuses for the whole army, now and at the next level. */
export class ConfidantWifeDetailBar extends LockedBar {
  private _heart = ref(Node, 'heart');
  private _dearLvLb = ref(Label, 'heart/dearLvLb');
  private _rank = ref(Label, 'rank');
  private _curLayout = ref(Node, 'curLayout');
  private _nextLayout = ref(Node, 'nextLayout');
  private _nextMaxNode = ref(Node, 'nextMaxNode');

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.CONFIDANT_LOCKSTATUS_UPDATE, this.updateLockTime);
  }

  initData(record: ConfidantData): void {
    this._record = record;
    const { womanLevelJson, wifeEffectJson, types } = StaticData.instance;
    const { dearLv, iconType } = record;
    const isFull = dearLv >= womanLevelJson.getWomanMaxLv();
    // The table holds tenths of a percent: an entry of 125 becomes 12.5 before it is written.
    const bonusOf = (level: number) => percent(wifeEffectJson.getEffectVal(level, iconType) / 10);
    const now = bonusOf(dearLv);
    const next = isFull ? getText('wifeandson.arrive100') : bonusOf(dearLv + 1);
    this._open();
    // Attributes count from 1, as do the label names. The children of the current layout set the
    // count for both layouts, so the next layout needs the same labels.
    for (let attribute = 1; attribute <= this._curLayout.children.length; attribute++) {
      const name = types.getEffectTypeDisplay(attribute);
      for (const [layout, value] of [
        [this._curLayout, now],
        [this._nextLayout, next],
      ] as const) {
        writeText(layout, `stateLb${attribute}`, name);
        writeText(layout, `stateLb${attribute}/value`, value);
      }
    }
    this._dearLvLb.text = dearLv;
    this._rank.text = Account.get().role.confidant.getDearTypeName(record);
    this.updateLockTime();
    this.checkShowLock();
    this._nextLayout.active = !isFull;
    this._nextMaxNode.active = isFull;
  }

  beat(): void {
    beat(this._heart);
  }
}

/** Percentage rounded against floating-point errors. */
function percent(value: number): string {
  const written = inShort(Math.round(value * 100) / 100);
  // Zero also gets a plus. A negative number gets no sign here, as it brings its own.
  return `${value < 0 ? '' : '+'}${written}%`;
}
